using System.Diagnostics;
using Cellora.Levels;

namespace Cellora.Bench;

/// <summary>How fast the levels of the game are made, and whether more cores help.</summary>
static class LevelSpeed
{
    const int Cores = 8;

    public static void Run()
    {
        var sheet = new CatalogueSheet(Repository.Find("resources/levels"));
        var some = sheet.Packages.Take(60).Where((_, i) => i % 5 == 4).ToArray();
        new CatalogueMaker(some[..1], sheet.Boards).Make(Cores); // warms up
        var one = LevelsPerSecond(some, sheet.Boards, 1);
        var all = LevelsPerSecond(some, sheet.Boards, Cores);
        Measure.Print("Levels made on one core", one, "a second");
        Measure.Print($"Levels made on {Cores} cores", all, "a second");
        Measure.AtLeast(6, $"{Cores} cores against one", all / one, "times as many levels");
        Measure.AtMost(60, "The whole catalogue at this speed", sheet.Packages.Sum(static plan => plan.Levels) / all, "s");
    }

    static double LevelsPerSecond(PackagePlan[] plans, BoardBook boards, int cores)
    {
        var start = Stopwatch.GetTimestamp();
        var levels = new CatalogueMaker(plans, boards).Make(cores).Sum(package => package.Length);
        return levels / Stopwatch.GetElapsedTime(start).TotalSeconds;
    }
}
