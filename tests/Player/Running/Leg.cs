using System.Diagnostics;
using System.Globalization;
using System.Text.Json;

namespace Cellora.Playing;

/// <summary>What one process of a journey has to do. It is handed down in the environment.</summary>
/// <param name="Method">Of the journey: what is played.</param>
/// <param name="Folder">Keeps the journey's pictures, and what its games tell each other.</param>
sealed record Leg(string Journey, string Method, string Folder)
{
    const string Variable = "CELLORA_LEG";

    /// <summary>Of all luck in the journeys: the game's own, and that of the random ones.</summary>
    public static int Seed =>
        Environment.GetEnvironmentVariable("CELLORA_SEED") is { } text ? int.Parse(text, CultureInfo.InvariantCulture) : 1;

    /// <summary>The process does not play: it gives a second game its folder and its screen, and starts that.</summary>
    public bool IsWholeTrip { get; init; }

    /// <summary>The game has not run on this data folder before.</summary>
    public bool IsFirst { get; init; } = true;

    /// <summary>How far the game's clock is ahead of the real one.</summary>
    public TimeSpan Ahead { get; init; }

    /// <summary>Only for a game that is started to be killed.</summary>
    public Fate? Fate { get; init; }

    /// <summary>Only for wild play: the seed of this part of it.</summary>
    public int? Stretch { get; init; }

    /// <summary>Where a game that wants to be started again says what comes then.</summary>
    static string NextFile => Path.Combine(Device.DataFolder, "next-leg.json");

    public static Leg? OfThisProcess() => Environment.GetEnvironmentVariable(Variable) is { } text ? Read(text) : null;

    public static ProcessStartInfo ThisProgram(params string[] arguments) =>
        new("dotnet", [typeof(Leg).Assembly.Location, .. arguments]);

    public static Leg? TakeNext()
    {
        var next = File.Exists(NextFile) ? Read(File.ReadAllText(NextFile)) : null;
        File.Delete(NextFile);
        return next;
    }

    public void KeepAsNext() => File.WriteAllText(NextFile, JsonSerializer.Serialize(this));

    /// <summary>Starts this program anew for it.</summary>
    public Process Start(params (string Name, string? Value)[] variables) => Process.Start(Command(variables))!;

    public ProcessStartInfo Command(params (string Name, string? Value)[] variables)
    {
        var start = ThisProgram();
        start.Environment[Variable] = JsonSerializer.Serialize(this);
        foreach (var (name, value) in variables)
            start.Environment[name] = value;
        return start;
    }

    static Leg? Read(string text) => JsonSerializer.Deserialize<Leg>(text);
}
