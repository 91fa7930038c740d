using System.Collections.Concurrent;
using static System.FormattableString;

namespace Cellora.Playing;

/// <summary>
/// A hundred thousand random events in the real window, with the player and the checks of the wild test. A few stretches are
/// played side by side. Time is stepped, since they would fill a whole day; so the same seed plays the same again.
/// </summary>
static class Wild
{
    public const int EventsEach = 100_000 / Stretches;

    /// <summary>They come on top, at the end of each stretch.</summary>
    public const int RealEventsEach = 60;

    // Room for every size that the player gives the window.
    public const int DisplayWidth = 2600;
    public const int DisplayHeight = 1600;

    const int Stretches = 4;

    /// <summary>A player who gets stuck early finds nothing, and that must not pass.</summary>
    const int FewestScreens = 40;

    public static async Task<int> Run(Leg leg, bool isWatched)
    {
        using var data = new PlayerFolder(); // of them all; each has its own place in it
        var reports = new ConcurrentBag<WildReport>();
        var lanes = new ParallelOptions { MaxDegreeOfParallelism = isWatched ? 1 : Environment.ProcessorCount };
        await Parallel.ForAsync(0, Stretches, lanes, async (number, _) =>
        {
            var stretch = leg with { Stretch = 1000 * Leg.Seed + number };
            using var screen = isWatched ? null : await VirtualScreen.Open(Invariant($"{DisplayWidth}x{DisplayHeight}"));
            var folder = Path.Combine(Device.DataFolder, Invariant($"{number}"));
            using var game = stretch.Start([(PlayerFolder.Variable, folder), .. VirtualScreen.VariablesFor(screen)]);
            if (await Trip.Holds(game))
                reports.Add(WildReport.Of(stretch));
        });

        var screens = new SortedSet<string>(reports.SelectMany(static report => report.Screens), StringComparer.Ordinal);
        var (events, presses) = (reports.Sum(static one => one.Events), reports.Sum(static one => one.RealPresses));
        var pictures = reports.Sum(static one => one.Pictures);
        Console.WriteLine(AllTrips.Report
            + Invariant($"Seed {Leg.Seed}: {events} events, {presses} presses of the real mouse, {pictures} pictures drawn."));
        Console.WriteLine(AllTrips.Report + Invariant($"{screens.Count} screens: {string.Join(' ', screens)}"));
        return reports.Count == Stretches && screens.Count >= FewestScreens ? 0 : 1;
    }
}
