namespace Cellora.Playing;

/// <summary>What a game does in one life, and when it is killed: some time, or some saves, after a moment.</summary>
/// <param name="Saves">
/// Unless 0, the game stands still after so many saves until it is killed. No timer would hit between two saves of one frame.
/// </param>
/// <param name="Delay">Otherwise, from 0 to 1: how far on the way to the next moment.</param>
/// <param name="UsesCloud">The player connects first if he has not yet, so that every start syncs and every win is sent.</param>
sealed record Fate(Deed Deed, Moment Moment, int Saves, double Delay, bool UsesCloud)
{
    /// <summary>The player watches the video that doubles a reward.</summary>
    public bool WantsDouble { get; init; }

    /// <summary>The last life of a player does nothing but look whether all is there.</summary>
    public bool IsSpared => Moment == Moment.End;

    public static Fate Spared { get; } = new(default, Moment.End, 0, 0, false);

    public static Fate Draw(Random luck, Deed deed, bool usesCloud)
    {
        var (moment, mostSaves) = luck.Next(100) switch
        {
            < 12 => (Moment.Start, 0),
            < 20 => (Moment.Start, 12),
            < 30 => (Moment.Title, 0),
            < 42 => (Moment.Act, 0),
            < 72 => (Moment.Act, 4),
            _ => (Moment.Shown, 0),
        };
        var saves = mostSaves == 0 ? 0 : luck.Next(mostSaves) + 1;
        return new(deed, moment, saves, luck.NextDouble(), usesCloud) { WantsDouble = luck.Next(2) == 0 };
    }

    /// <summary>Most kills come very soon after an act or its picture.</summary>
    /// <param name="start">How long a start takes on this machine.</param>
    public TimeSpan Wait(TimeSpan start) => start * (Moment >= Moment.Act ? Math.Pow(Delay, 3) / 4 : Delay);
}
