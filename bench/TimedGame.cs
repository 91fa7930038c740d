using System.Diagnostics;
using System.Runtime;
using Cellora.Desktop;

namespace Cellora.Bench;

/// <summary>The game as players get it, in a process of its own that says when it has come to some moment, and ends.</summary>
sealed class TimedGame(CelloraGame game, Func<Task> untilMoment) : Setup
{
    public const string Reached = "reached";

    /// <summary>What a frame may take.</summary>
    public const double OneFrame = 16.7;

    /// <summary>What each frame has cost the main thread, in milliseconds. The graphics driver works after that.</summary>
    public static List<double> FrameTimes { get; } = [];

    /// <summary>How many frames were drawn.</summary>
    public static int Pictures { get; private set; }

    /// <summary>Seconds that each frame counts for in place of the real ones: a long evening in a short run.</summary>
    public static float? Stride { get; set; }

    /// <summary>Runs before each frame of the window, and is not timed.</summary>
    public static Action? BeforeFrame { get; set; }

    public override string Name => game.Name;

    /// <summary>What the started process does.</summary>
    public static int Run(Func<Task> untilMoment)
    {
        using var served = new ServedGame();
        return Window.Run(new TimedGame(served.Game, untilMoment));
    }

    /// <summary>Milliseconds from the start of the process to its moment; no number when it ended before.</summary>
    public static double Time(DirectoryInfo folder, string server, params string[] arguments)
    {
        var start = Stopwatch.GetTimestamp();
        using var game = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, arguments)
        {
            Environment = { ["CELLORA_SERVER"] = server, ["CELLORA_DATA"] = folder.FullName },
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        string? line;
        while ((line = game.StandardOutput.ReadLine()) is not (null or Reached)) { }
        var time = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        game.WaitForExit();
        return line == null ? double.NaN : time;
    }

    public override void Register()
    {
        End().Forget(); // first in the queue of each frame
        game.Register();
    }

    public override void AssembliesLoaded() => game.AssembliesLoaded();

    public override void BeforeFirstScene() => game.BeforeFirstScene();

    public override void OpenFirstScene() => game.OpenFirstScene();

    public override void AfterFirstScene() => game.AfterFirstScene();

    internal override void Step(float seconds)
    {
        BeforeFrame?.Invoke();
        var (compiled, paused) = (JitInfo.GetCompiledMethodCount(currentThread: true), GC.GetTotalPauseDuration());
        var start = ThreadTime.Milliseconds;
        App.Step(Stride ?? seconds);
        FrameTimes.Add(ThreadTime.Milliseconds - start);
        if (FrameTimes[^1] > OneFrame)
            Explain(JitInfo.GetCompiledMethodCount(currentThread: true) - compiled, GC.GetTotalPauseDuration() - paused);
        Pictures += Renderer.HasDrawn ? 1 : 0;
    }

    /// <summary>
    /// What may be to blame for a late frame. Where it is neither, and another frame each time, it is the machine. The first frames
    /// are always late: they build the game behind the loading screen.
    /// </summary>
    static void Explain(long compiled, TimeSpan paused) => Console.Error.WriteLine(FormattableString.Invariant($"""
        Frame {Clock.Frame} took {FrameTimes[^1]:0.0} ms: {compiled} methods compiled, {paused.TotalMilliseconds:0.0} ms collected
        """));

    async Task End()
    {
        try
        {
            await untilMoment();
            Console.WriteLine(Reached);
        }
        catch (Exception exception)
        {
            Console.Error.WriteLine(exception);
        }
        finally
        {
            Environment.Exit(0);
        }
    }
}
