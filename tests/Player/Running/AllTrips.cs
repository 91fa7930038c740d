using System.Collections.Concurrent;
using System.Diagnostics;

namespace Cellora.Playing;

/// <summary>Plays every journey, a few side by side. Each gets a process: the data folder is chosen for a whole one.</summary>
static class AllTrips
{
    /// <summary>Begins a line that is shown even when its journey holds.</summary>
    public const string Report = "> ";

    /// <summary>These set out first, so that none of them is left to go on alone at the end.</summary>
    static readonly string[] longest =
        [nameof(Modes), nameof(Newcomer), nameof(Kills), nameof(Wild), nameof(Team), nameof(TwoDevices)];

    /// <summary>A game that draws without a graphics card keeps two cores busy, and some journeys have two games.</summary>
    static int SideBySide => Math.Clamp(Environment.ProcessorCount * 3 / 8, 1, 3);

    public static async Task<bool> Hold()
    {
        var (failed, watch) = (new ConcurrentQueue<string>(), Stopwatch.StartNew());
        var lanes = new ParallelOptions { MaxDegreeOfParallelism = SideBySide };
        await Parallel.ForEachAsync(longest.Union(Journey.Names), lanes, async (name, _) =>
        {
            if (!await Holds(name))
                failed.Enqueue(name);
        });
        Console.WriteLine(Verdict(failed.IsEmpty ? "All journeys" : string.Join(", ", failed), failed.IsEmpty, watch));
        return failed.IsEmpty;
    }

    public static string Verdict(string name, bool held, Stopwatch watch) =>
        FormattableString.Invariant($"{name}: {(held ? "held" : "FAILED")} after {watch.Elapsed.TotalSeconds:0} s");

    /// <summary>What its games have written is shown in one piece, and only if it fails.</summary>
    static async Task<bool> Holds(string name)
    {
        var (start, watch) = (Leg.ThisProgram(name), Stopwatch.StartNew());
        start.RedirectStandardOutput = start.RedirectStandardError = true;
        using var trip = Process.Start(start)!;
        var written = await Task.WhenAll(trip.StandardOutput.ReadToEndAsync(), trip.StandardError.ReadToEndAsync());
        await trip.WaitForExitAsync();
        var held = trip.ExitCode == 0;
        var reports = written[0].Split('\n').Where(static line => line.StartsWith(Report, StringComparison.Ordinal));
        Console.WriteLine(string.Join('\n', [.. held ? reports : written, Verdict(name, held, watch)]));
        return held;
    }
}
