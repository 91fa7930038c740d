/*
 * Compares how many levels a second CatalogueMaker makes on one core and on eight. Run starts a
 * process with the tools' memory settings, which enters at Start and prints three figures; Run
 * turns them into a ratio and a time for the whole catalogue.
 */
using System.Diagnostics;
using System.Globalization;
using Cellora.Levels;

namespace Cellora.Bench;

/// <summary>How fast the levels of the game are made, and whether more cores help.</summary>
static class LevelSpeed
{
    const int Cores = 8;
    const int WarmUps = 3;
    const int Rounds = 2;

    public static void Run()
    {
        // A process that failed prints no figures, so it doesn't match and ends in the exception.
        if (Anew.RunAsTool(nameof(LevelSpeed), nameof(Start)) is not [var one, var all, var levels])
            throw new InvalidDataException("The process that makes levels printed something else.");
        Measure.Print("Levels made on one core", one, "a second");
        Measure.Print($"Levels made on {Cores} cores", all, "a second");
        Measure.AtLeast(6, $"{Cores} cores against one", all / one, "times as many levels");
        Measure.AtMost(60, "The whole catalogue at this speed", levels / all, "s");
    }

    /// <summary>Makes the levels of every third package.</summary>
    public static void Start()
    {
        var sheet = new CatalogueSheet(Repository.Find("resources/levels"));
        // Takes the packages at 2, 5, 8 and so on up to 59, a sample of at most 20.
        var maker = new CatalogueMaker([.. sheet.Packages.Take(60).Where(static (_, i) => i % 3 == 2)], sheet.Boards);
        for (var i = 0; i < WarmUps; i++)
            maker.Make(Cores);
        var (one, all) = (0.0, 0.0);
        for (var i = 0; i < Rounds; i++) // the best ones count: other programs on the machine only ever add time
            (one, all) = (Math.Max(one, LevelsPerSecond(maker, 1)), Math.Max(all, LevelsPerSecond(maker, Cores)));
        // The third figure counts the levels of the whole sheet, not of the sample, as Run divides
        // it by the speed to get the seconds for everything.
        Console.Write(string.Create(CultureInfo.InvariantCulture, $"{one} {all} {sheet.Packages.Sum(static plan => plan.Levels)}"));
    }

    static double LevelsPerSecond(CatalogueMaker maker, int cores)
    {
        var start = Stopwatch.GetTimestamp();
        var levels = maker.Make(cores).Sum(static package => package.Length);
        return levels / Stopwatch.GetElapsedTime(start).TotalSeconds;
    }
}
