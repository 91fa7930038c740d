using System.Diagnostics;
using System.Globalization;

namespace Cellora.Bench;

/// <summary>
/// How long the platform's start keeps the frame loop busy while no service can be reached. A start is cold, so every round is a process
/// of its own.
/// </summary>
static class PlatformStart
{
    const int Rounds = 5;

    public static void Run() => Measure.AtMost(100, "start of the platform",
        Enumerable.Range(0, Rounds).Min(static _ => Anew.Run(nameof(PlatformStart), nameof(Start))[0]), "ms");

    /// <summary>One start of the game without its first scene.</summary>
    public static void Start()
    {
        Log.ToConsole = false;
        Preferences.UseMemory();
        App.Start(new EmptyGame());
        App.Step(0);
        Resources.Has(""); // the first scene has had its pictures from there

        var start = Stopwatch.GetTimestamp();
        Platform.InitAsync().Forget();
        while (!Platform.IsInitialized)
            App.Step(0);
        Console.WriteLine(Stopwatch.GetElapsedTime(start).TotalMilliseconds.ToString(CultureInfo.InvariantCulture));
    }
}
