namespace Cellora.Game.Tests;

/// <summary>
/// A visit to one of the computers. It fits whatever came before, so that a story can also be told without some of its visits.
/// </summary>
/// <param name="Computer">If another game runs, the player leaves it first.</param>
/// <param name="Win">What they play for afterwards.</param>
/// <param name="Answer">To each question about two copies.</param>
sealed record Happening(int Computer, Deed Deed, Win Win = Win.Nothing, Answer Answer = Answer.KeepDevice)
{
    static readonly Deed[] deeds = Weighed(
        (Deed.Restart, 20), (Deed.MakeCode, 2), (Deed.EnterCode, 8), (Deed.Disconnect, 2), (Deed.RestoreFolder, 8),
        (Deed.CutPower, 6), (Deed.BreakWallet, 6), (Deed.DeleteAccount, 1), (Deed.ResetServer, 2), (Deed.PlayElsewhere, 4),
        (Deed.CopyFolder, 5), (Deed.RestoreServer, 3), (Deed.PlayInCopy, 3));

    static readonly Win[] wins = Weighed((Win.Nothing, 3), (Win.Star, 2), (Win.Coins, 5));

    static readonly Answer[] answers =
        Weighed((Answer.KeepDevice, 3), (Answer.KeepServer, 3), (Answer.PutOff, 1), (Answer.Hesitate, 1));

    static readonly string?[] calls = Weighed(
        (null, 14), ("", 3), ("/auth/Login", 1), ("/GetSocialId", 1), ("/LinkSocialId", 1), ("/LoadDataIfNotEqual", 4),
        (Computers.WholeUpload, 3), (Computers.Upload, 4), ("/UpdateDeviceId", 1));

    static readonly ServerHealth[] troubles =
        [ServerHealth.Down, ServerHealth.Refusing, ServerHealth.Unheard, ServerHealth.Silent];

    /// <summary>The one request that fails; with an empty text all do.</summary>
    public string? Call { get; init; }

    public ServerHealth Trouble { get; init; } = ServerHealth.Refusing;

    /// <summary>So many of these requests get through before.</summary>
    public int Spared { get; init; }

    /// <summary>An upload that nobody hears of arrives after so many other calls.</summary>
    public int Lateness { get; init; }

    /// <summary>The trouble is over when the game has started, and the player goes on to another page and back.</summary>
    public bool IsShort { get; init; }

    /// <summary>While the player thinks about a question, somebody plays at yet another computer.</summary>
    public bool HasRival { get; init; }

    /// <summary>The player also wins coins in the games that they have left open at the other computers.</summary>
    public bool HasOpenGames { get; init; }

    /// <summary>For smaller choices.</summary>
    public int Luck { get; init; }

    /// <summary>
    /// The player connects two computers, which every other time look alike. The rest is chance, but in every third story the network
    /// works: only there is it certain that a game has been told of another one's progress without a cause.
    /// </summary>
    public static IEnumerable<Happening> Story(int seed, int length)
    {
        var (luck, computer) = (new Random(seed), 1);
        yield return new(0, Deed.MakeCode, seed % 2 == 0 ? Win.Nothing : Win.Coins);
        yield return new(1, Deed.EnterCode, Win.Coins, Answer.KeepServer);
        for (var told = 2; told < length; told++)
        {
            computer = luck.Next(3) > 0 ? computer : luck.Next(Computers.Count);
            var next = ByChance(luck, computer, Any(luck, deeds)) with
            {
                HasRival = luck.Next(4) == 0,
                HasOpenGames = luck.Next(3) == 0,
            };
            yield return seed % 3 == 0 ? next with { Call = null, Lateness = 0 } : next;
        }
    }

    /// <summary>They have one computer, and only their network is bad.</summary>
    public static IEnumerable<Happening> StoryAlone(int seed, int length)
    {
        var luck = new Random(seed);
        yield return new(0, Deed.MakeCode, Win.Coins);
        for (var told = 1; told < length; told++)
            yield return ByChance(luck, computer: 0, Deed.Restart);
    }

    public override string ToString() => FormattableString.Invariant($"At computer {Computer}: {Deed}, {Win}, {Answer}")
        + (HasRival ? " with a rival" : "") + (HasOpenGames ? " beside open games" : "")
        + (Call is null ? "" : FormattableString.Invariant(
            $", while {(Call == "" ? "the server" : Call)} is {Trouble}{(Spared > 0 ? $" after {Spared} calls" : "")}{(IsShort ? ", at first" : "")}"))
        + (Lateness == 0 ? "" : FormattableString.Invariant($", and arrives {Lateness} calls late"));

    static Happening ByChance(Random luck, int computer, Deed deed)
    {
        var next = new Happening(computer, deed, Any(luck, wins), Any(luck, answers))
        {
            Call = Any(luck, calls), Trouble = Any(luck, troubles), Spared = luck.Next(3), Luck = luck.Next(),
            IsShort = luck.Next(2) == 0,
        };
        return next.Call is Computers.Upload or Computers.WholeUpload && luck.Next(2) == 0
            ? next with { Trouble = ServerHealth.Unheard, Lateness = luck.Next(1, 5) }
            : next;
    }

    static T[] Weighed<T>(params (T Choice, int Weight)[] choices) =>
        [.. choices.SelectMany(static one => Enumerable.Repeat(one.Choice, one.Weight))];

    static T Any<T>(Random luck, T[] choices) => choices[luck.Next(choices.Length)];
}
