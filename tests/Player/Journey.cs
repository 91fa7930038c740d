using System.Diagnostics;
using System.Globalization;
using System.Reflection;

namespace Cellora.Playing;

/// <summary>
/// Something that a player does, as a script that runs inside the real game. Each heir is found by its name. It holds when it
/// comes to its end and the game has logged no error that it did not expect.
/// </summary>
/// <remarks>Each start of the game is a process of its own, a leg: fields don't last from one to the next, notes do.</remarks>
abstract partial class Journey
{
    public const string FirstLeg = nameof(Play);

    static readonly Dictionary<string, Type> journeys =
        typeof(Journey).Assembly.GetTypes().Where(static type => type.IsSubclassOf(typeof(Journey)) && !type.IsAbstract)
            .ToDictionary(static type => type.Name);

    readonly ShiftedTime time = new();
    readonly List<(Process Game, Task End)> others = [];
    Leg leg = null!;

    public static IEnumerable<string> Names => journeys.Keys.Append(nameof(Wild)).Order(StringComparer.Ordinal);

    public FailureRecord FailureRecord { get; } = new();

    /// <summary>The script waits for nothing but the game's end, and so will never come to its own.</summary>
    public bool IsQuitting { get; private set; }

    /// <summary>The command line of the game.</summary>
    public virtual string[] Arguments => [];

    /// <summary>What this game's clock is ahead of the real one.</summary>
    protected TimeSpan Ahead
    {
        get => time.Ahead;
        set => time.Ahead = value;
    }

    protected Fate? Fate => leg.Fate;

    public static Journey Begin(Leg leg)
    {
        var journey = (Journey)Activator.CreateInstance(journeys[leg.Journey])!;
        (journey.leg, journey.time.Ahead, Clock.Wall) = (leg, leg.Ahead, journey.time);
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.InvariantCulture;
        var seed = Leg.Seed + leg.Method.Sum(static letter => letter); // two players shall not draw the same name
        (Chance.Source, Chance.ForLooks) = (new(seed), new(seed));
        return journey;
    }

    /// <summary>Right before the first scene.</summary>
    public void SetOut()
    {
        Arrange();
        if (leg.IsFirst)
            Prepare();
    }

    public async Task<bool> PlayLeg()
    {
        try
        {
            window = await Tool.FindWindow();
            Mouse = MouseFor(window);
            await MethodOf(leg.Method).CreateDelegate<Func<Task>>(this)();
            await Task.WhenAll(others.Select(static other => other.End));
            return true;
        }
        catch (Exception failure)
        {
            IsQuitting = false;
            Console.Error.WriteLine($"{leg.Journey}.{leg.Method} gave up: {failure}\n{Sight.Describe()}");
            others.ForEach(static other => other.Game.Kill(entireProcessTree: true));
            if (window.Length > 0)
                await Photograph("failure");
            return false;
        }
    }

    /// <summary>Runs a frame of the window. A journey that is in a hurry lets more time pass in it.</summary>
    public virtual void RunFrame(float seconds) => App.Step(seconds);

    protected virtual Mouse MouseFor(string window) => new(window);

    /// <summary>At every start, before the first scene: what the game does not store, such as other levels.</summary>
    protected virtual void Arrange() { }

    /// <summary>Once for each player, before the first scene of the first start: the progress that he brings along.</summary>
    protected virtual void Prepare() { }

    protected abstract Task Play();

    /// <summary>At least one error of this leg has to contain the text.</summary>
    protected void ExpectError(string part) => FailureRecord.Expect(part);

    /// <summary>Moves the calendar of the game and its server on, for this leg and all later ones.</summary>
    protected void MoveDays(double days) => time.Ahead += TimeSpan.FromDays(days);

    /// <summary>A leg's last line: the game ends as it does for a player, and starts again on the same data folder.</summary>
    /// <param name="next">A method of the journey.</param>
    protected void RestartInto(Func<Task> next, double daysLater = 0) =>
        (leg with { Method = NameOf(next), IsFirst = false, Ahead = time.Ahead + TimeSpan.FromDays(daysLater) }).KeepAsNext();

    /// <summary>
    /// Starts a second game with its own data folder, screen and mouse. The task ends when that has held; this leg waits for it
    /// at its own end in any case.
    /// </summary>
    /// <param name="play">A method of the journey.</param>
    /// <param name="variables">For its environment.</param>
    protected Task StartSecondGame(Func<Task> play, params (string Name, string? Value)[] variables)
    {
        var game = (leg with { Method = NameOf(play), IsWholeTrip = true, IsFirst = true, Ahead = time.Ahead }).Start(variables);
        others.Add((game, Holds(game)));
        return others[^1].End;
    }

    /// <summary>Leaves a note for a later leg or for the other game.</summary>
    protected void Tell(string subject, string text = "") =>
        WholeFile.Write(NoteOn(subject), System.Text.Encoding.UTF8.GetBytes(text));

    /// <summary>Waits for such a note.</summary>
    protected async Task<string> Hear(string subject)
    {
        await WaitUntil(() => File.Exists(NoteOn(subject)), $"a note on '{subject}'");
        return File.ReadAllText(NoteOn(subject));
    }

    string NoteOn(string subject) => Path.Combine(leg.Folder, "notes", subject);

    static async Task Holds(Process game)
    {
        await game.WaitForExitAsync();
        if (game.ExitCode != 0)
            throw new InvalidOperationException("The second game has failed.");
    }

    string NameOf(Func<Task> method) => MethodOf(method.Method.Name).Name;

    MethodInfo MethodOf(string name) =>
        !name.StartsWith('<')
            && GetType().GetMethod(name, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic) is { } method
            ? method
            : throw new ArgumentException($"Another process can only play a method of {GetType().Name}, not '{name}'.");
}
