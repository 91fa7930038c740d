using System.Diagnostics;
using System.Numerics;
using Cellora.Gallery;
using Cellora.Leaderboard;
using Cellora.Net;
using Cellora.Play;

namespace Cellora.Bench;

/// <summary>
/// A hundred tours through every screen, in the real window: after the last one the game holds no more than after the tenth,
/// and is as quick and as quiet. Needs a display and some minutes.
/// </summary>
static class TourCost
{
    const int EarlyTour = 10;
    const int Tours = 100;
    const int StillSeconds = 5;
    const double Megabyte = 1 << 20;

    /// <summary>Each tour is a new day, whose puzzles and counters the player keeps. And no two heaps lie quite alike.</summary>
    const double Leeway = 1.05;

    /// <summary>The heap has 9 MB, of which the runtime keeps up to 0.6 as buffers for texts, or has just let go of them.</summary>
    const double HeapLeeway = 1.15;

    /// <summary>Seconds of a frame that is not drawn.</summary>
    const float Stride = 0.2f;

    static bool isLooking;

    public static void Run()
    {
        var figures = Anew.RunAsPlayer(nameof(TourCost), nameof(Walk));
        var (early, late) = (figures[..(figures.Length / 2)], figures[(figures.Length / 2)..]);
        if (early is not [var earlyResident, var earlyManaged, var earlyDragging, _, _, .. var earlyCounts]
            || late is not [var resident, var managed, var dragging, var drawn, var allocated, .. var counts])
        {
            Measure.Skip("a hundred tours", "there is no display or a tour broke off");
            return;
        }
        Measure.Print($"memory after {EarlyTour} tours, at rest", earlyResident, "MB");
        NoGrowth("memory", Leeway, resident / earlyResident);
        Measure.Print($"objects that outlive a collection after {EarlyTour} tours", earlyManaged, "MB");
        NoGrowth("objects that outlive a collection", HeapLeeway, managed / earlyManaged);
        string[] kinds = ["threads beside the runtime's", "open files and sockets", .. Census.Kinds];
        foreach (var (kind, before, after) in kinds.Zip(earlyCounts, counts))
            Measure.AtMost(before, $"{kind} after {Tours} tours", after, "in all");
        Measure.Print($"a frame with a dragged block after {EarlyTour} tours", earlyDragging, "ms");
        Measure.Print($"the same after {Tours}", dragging, "ms");
        Measure.AtMost(0, $"a still board after {Tours} tours, drawn in {StillSeconds} s", drawn, "times");
        Measure.AtMost(0, "memory of one of its frames", allocated, "bytes");
    }

    /// <summary>Starts the game on the tour's day, and hands over to the script once the player is ready to go.</summary>
    public static int OnTour(Func<Tour, Task> script)
    {
        var time = new TestTime();
        time.Set(Tour.Departure);
        time.LetRun();
        Clock.Wall = time;
        return TimedGame.Run(async () =>
        {
            Log.ToConsole = false;
            await Frames.Next();
            await Tour.SetOut();
            await script(new(time));
        });
    }

    public static int Walk() => OnTour(static async tour =>
    {
        tour.Arrived += static _ => isLooking = true;
        await TakeStock(tour, 1); // the counting has caches of its own, which shall be in both figures
        var holdings = new Census().Holdings;
        var early = await TakeStock(tour, EarlyTour - 1);
        var late = await TakeStock(tour, Tours - EarlyTour);
        Anew.Tell([.. early, .. late]);
        Console.Error.WriteLine($"Since the first tour:\n{new Census().GrowthSince(holdings)}");
    });

    static void NoGrowth(string what, double leeway, double factor) => Measure.AtMost(leeway,
        $"{what} after {Tours} tours (no growth is wanted; {100 * (leeway - 1):0} % are allowed for new days' records and noise)",
        factor, $"times as much as after {EarlyTour}");

    static async Task<double[]> TakeStock(Tour tour, int rounds)
    {
        TimedGame.BeforeFrame = Hurry;
        await Tour.BackToTitle();
        for (var round = 0; round < rounds; round++)
        {
            await tour.Round();
            TimedGame.FrameTimes.Clear();
        }
        TimedGame.BeforeFrame = null;

        await Tour.SitDown();
        var dragging = await Drag();
        await Frames.DelayUnscaled(StillSeconds);
        var (drawn, allocated) = await SitStill();
        var (resident, managed) = (Environment.WorkingSet / Megabyte, GC.GetTotalMemory(forceFullCollection: true) / Megabyte);
        using var process = Process.GetCurrentProcess();
        return [resident, managed, dragging, drawn, allocated, Threads(process), OpenFiles(process), .. new Census().Counts.Values];
    }

    /// <summary>Without the runtime's own, which come and go: for compiling busy methods again, collecting, the pool.</summary>
    static int Threads(Process process) => OperatingSystem.IsLinux()
        ? Directory.GetDirectories("/proc/self/task")
            .Count(static thread => !File.ReadAllText($"{thread}/comm").StartsWith(".NET", StringComparison.Ordinal))
        : process.Threads.Count - ThreadPool.ThreadCount;

    /// <summary>Without assemblies: the runtime may load one late, when it compiles a busy method a second time.</summary>
    static int OpenFiles(Process process) => OperatingSystem.IsLinux()
        ? new DirectoryInfo("/proc/self/fd").EnumerateFileSystemInfos()
            .Count(static file => Path.GetExtension(file.LinkTarget) != ".dll")
        : process.HandleCount;

    /// <summary>Milliseconds of the main thread for the median frame.</summary>
    static async Task<double> Drag()
    {
        const int frames = 120;
        var board = PlaySceneHandler.Instance!.Board;
        Input.Press(PlayHarness.Grip(board, board.boxRootWidgets[0]));
        for (var frame = 0; frame < frames; frame++)
        {
            await Frames.Next();
            Input.Move(Screen.Size * new Vector2(0.5f, 0.7f * frame / frames));
        }
        Input.Move(Vector2.One);
        await Frames.Next();
        Input.Release(Input.Pointer);
        return TimedGame.FrameTimes.TakeLast(frames).Order().ElementAt(frames / 2);
    }

    /// <summary>Pictures in all, and the bytes of the median frame: now and then a timer is due.</summary>
    public static async Task<(int Drawn, long Bytes)> SitStill()
    {
        var (pictures, marks) = (TimedGame.Pictures, new List<long>(1000));
        TimedGame.BeforeFrame = () => marks.Add(GC.GetAllocatedBytesForCurrentThread());
        await Frames.DelayUnscaled(StillSeconds);
        TimedGame.BeforeFrame = null;
        var bytes = marks.Skip(1).Zip(marks, static (after, before) => after - before).Order().ElementAt(marks.Count / 2);
        return (TimedGame.Pictures - pictures, bytes);
    }

    /// <summary>
    /// Runs the frames between two screens without drawing them. Where the server has to answer, that would be its time-out.
    /// </summary>
    static void Hurry()
    {
        const int mostFrames = 30;
        var (target, frames) = (Renderer.Target, Scenes.Find<SocialSceneHandler>() is null ? mostFrames : 1);
        Renderer.Target = null;
        for (isLooking = false; frames > 0 && !isLooking && SocketTransport.Instance.Open.Count == 0; frames--)
            App.Step(Stride);
        Renderer.Target = target;
    }
}
