using System.Diagnostics;
using System.Globalization;

namespace Cellora.Bench;

/// <summary>
/// What the platform's start keeps the game busy with while no service can be reached: the frames that it takes part in, without
/// their waits. A start is cold, so every round is a process of its own.
/// </summary>
static class PlatformStart
{
    const int Rounds = 5;

    public static void Run() => Measure.AtMost(100, "start of the platform", Enumerable.Range(0, Rounds).Min(_ => StartAnew()), "ms");

    public static void Start()
    {
        Preferences.UseMemory();
        App.Start(new CelloraGame());
        Log.ToConsole = false;
        App.Step(0);
        var start = Stopwatch.GetTimestamp();
        while (!Platform.IsInitialized)
            App.Step(0);
        Console.WriteLine(Stopwatch.GetElapsedTime(start).TotalMilliseconds.ToString(CultureInfo.InvariantCulture));
    }

    static double StartAnew()
    {
        using var start = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [nameof(PlatformStart)]) { RedirectStandardOutput = true })!;
        return double.Parse(start.StandardOutput.ReadToEnd().TrimEnd().Split('\n')[^1], CultureInfo.InvariantCulture);
    }
}
