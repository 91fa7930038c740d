using System.Globalization;
using Cellora.Flow;
using Pick = (Cellora.Data.Package Package, Cellora.Data.Level Level);

namespace Cellora.Quests;

/// <summary>Which levels today's modes play. Where the catalogue lacks them the answer is nothing, never half a set.</summary>
[Guarded]
static class DailyChoice
{
    public const float TimeAttackSeconds = 180;

    const int TimeAttackSeed = 4;
    const int DaysOfALeapYear = 366;

    /// <summary>A catalogue with too few levels has no set without a repetition to find.</summary>
    const int MostDraws = 100;

    /// <summary>The brain mode grows with the player's stars.</summary>
    static readonly (int Stars, int[] Sizes, bool Rotates)[] brainTiers =
        [(0, [3, 4], false), (240, [4, 5], false), (320, [5, 6], false), (400, [6], false), (560, [3, 4, 5, 6], true)];

    /// <summary>From them the brain mode draws.</summary>
    public static Data.Package[] BrainPackages =>
        Array.FindAll(DataContainer.Data.packages, static package => package.name.Contains("Brain"));

    /// <summary>The days of a year, in an order that follows from the seed alone.</summary>
    public static List<int> DayPermutation(int seed) =>
        ShuffleList(new SubtractiveRandom(seed), [.. Enumerable.Range(0, DaysOfALeapYear)]);

    /// <summary>Today's level, the same for every player.</summary>
    public static Data.Level? LevelOfToday(Data.Package package, int seed) =>
        package.levels is { Length: > 0 } levels ? levels[DayPermutation(seed)[Clock.Now.DayOfYear - 1] % levels.Length] : null;

    /// <summary>Where the catalogue has none of this name, its first package stands in.</summary>
    public static Data.Package FindDailyPackage(string id)
    {
        var package = Named(DataContainer.Data.packages, id);
        Debugger.Assert(package is not null, "Daily Puzzle package error. packName : " + id);
        return package ?? DataContainer.Data.packages[0];
    }

    /// <summary>A day's levels by chance. They all differ, unless the package has too few.</summary>
    public static List<Pick>? PickDailyLevels(Data.Package package)
    {
        var places = GetPicks(Director.LevelsPerDay, package.levels.Length);
        return places.Count == 0 ? null : Set(i => (package, package.levels[places[i % places.Count]]));
    }

    /// <summary>One level for each round.</summary>
    public static List<Pick>? PickTimeAttackLevels() => Set(static i =>
    {
        var name = FormattableString.Invariant($"multiround{i + 1}");
        var package = Named(DataContainer.Data.multipackages, name);
        Debugger.Assert(package is not null, "failed finding time attack package. package name : " + name);
        var level = package is null ? null : LevelOfToday(package, TimeAttackSeed);
        Debugger.Assert(level is not null, "failed finding time attack level.");
        return level is null ? null : (package!, level);
    });

    /// <summary>The levels of the brain mode, by chance. They all differ, unless there are too few.</summary>
    public static List<Pick>? GetLevelsByStars(int stars)
    {
        var (_, sizes, rotates) = brainTiers.Last(tier => tier.Stars <= stars);
        List<Pick>? set;
        var draws = 0;
        do
            set = Set(_ => PopLevel(OneOf(sizes), rotates));
        while (set?.Distinct().Count() < Director.LevelsPerDay && ++draws < MostDraws);
        return set;
    }

    /// <summary>Each start of the game draws others, but whoever closed it in the middle of a puzzle goes on there.</summary>
    /// <param name="solved">Puzzles of the run; it is also the place of the next one.</param>
    /// <param name="packages">From which the mode draws.</param>
    public static List<Pick>? GoOnWhereLeft(List<Pick>? drawn, int solved, params Data.Package[] packages)
    {
        if (drawn is null || UnfinishedLevels.FirstOf([.. packages.SelectMany(static package => package.levels)]) is not { } left)
            return drawn;
        var pick = (Array.Find(packages, package => package.levels.Contains(left))!, left);
        drawn.Remove(pick);
        drawn.Insert(solved, pick);
        return drawn;
    }

    static List<Pick>? Set(Func<int, Pick?> choose)
    {
        List<Pick> set = [];
        for (var i = 0; i < Director.LevelsPerDay; i++)
            if (choose(i) is { } pick)
                set.Add(pick);
        return set.Count == Director.LevelsPerDay ? set : null;
    }

    static List<int> GetPicks(int count, int range)
    {
        List<int> picks = [];
        while (picks.Count < Math.Min(count, range))
            if (Chance.Source.Next(range) is var place && !picks.Contains(place))
                picks.Add(place);
        return picks;
    }

    /// <summary>Empties the list that it is given.</summary>
    static List<T> ShuffleList<T>(SubtractiveRandom random, List<T> target)
    {
        List<T> drawn = [];
        while (target.Count > 0)
        {
            var place = random.NextInRange(0, target.Count);
            drawn.Add(target[place]);
            target.RemoveAt(place);
        }
        return drawn;
    }

    /// <param name="size">The blocks in the tray, decoys included.</param>
    /// <param name="rotate">From the package whose blocks turn.</param>
    static Pick? PopLevel(int size, bool rotate) =>
        BrainPackages.LastOrDefault(package => Fits(package.name, size, rotate)) is { } found
        && Array.FindAll(found.levels, level => level.index.Length == size) is { Length: > 0 } levels
            ? (found, OneOf(levels))
            : null;

    static bool Fits(string name, int size, bool rotate) => name.Contains("Rotate") == rotate
        && (rotate || int.TryParse(name.Replace("BrainSize", ""), CultureInfo.InvariantCulture, out var own) && own == size);

    static Data.Package? Named(Data.Package[] packages, string name) =>
        Array.Find(packages, package => package.name.Trim() == name);

    static T OneOf<T>(T[] items) => items[Chance.Source.Next(items.Length)];
}
