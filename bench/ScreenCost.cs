using Cellora.Gallery;
using static System.FormattableString;

namespace Cellora.Bench;

/// <summary>
/// The longest frame of every page and popup, in the real window, in the first run after the installation: on a first tour through
/// all screens, and on a second. No frame is left out, and there is no best of several tries. Needs a display and some minutes.
/// </summary>
static class ScreenCost
{
    public static void Run()
    {
        var file = Path.GetTempFileName();
        Anew.RunAsPlayer(nameof(ScreenCost), nameof(Walk), file);
        var report = File.ReadAllText(file);
        File.Delete(file);
        if (report == "" || Json.Read<Dictionary<string, double>[]>(report) is not [var first, var later])
        {
            Measure.Skip("every page and popup", "there is no display or the tour broke off");
            return;
        }

        foreach (var screen in first.Keys.Union(later.Keys))
            Console.WriteLine($"  {screen}: at first {Figure(first, screen)}, later {Figure(later, screen)}");
        Judge("on the first tour", first);
        Judge("after a tour", later);
    }

    /// <param name="file">For the milliseconds of each screen's longest frame, tour by tour.</param>
    public static int Walk(string file) => TourCost.OnTour(async tour =>
    {
        TimedGame.Stride = 0.1f;
        Dictionary<string, double>[] tours = [await LongestFrames(tour), await LongestFrames(tour)];
        File.WriteAllText(file, Json.Write(tours));
        Anew.Tell(); // no figures: these have names
    });

    /// <summary>A frame counts for the screen on top, and all frames of a change count for the screen that it leads to.</summary>
    static async Task<Dictionary<string, double>> LongestFrames(Tour tour)
    {
        var (longest, unbooked) = (new Dictionary<string, double>(), 0.0);
        TimedGame.BeforeFrame = () =>
        {
            unbooked = Math.Max(unbooked, TimedGame.FrameTimes[^1]);
            if (SceneBridge.IsChanging || PopupManager.IsChanging)
                return;
            var screen = PopupManager.CurrentPopup?.GetName() ?? SceneBridge.CurrentSceneName()!;
            (longest[screen], unbooked) = (Math.Max(longest.GetValueOrDefault(screen), unbooked), 0);
        };
        await tour.Round();
        TimedGame.BeforeFrame = null;
        return longest;
    }

    static void Judge(string when, Dictionary<string, double> longest)
    {
        var worst = longest.MaxBy(static screen => screen.Value);
        var late = longest.Values.Count(static time => time > TimedGame.OneFrame);
        Measure.AtMost(0, $"screens with a frame over 16.7 ms of the main thread {when}", late, $"of {longest.Count}");
        Measure.AtMost(TimedGame.OneFrame, $"the longest frame {when}, at {worst.Key}", worst.Value, "ms");
    }

    static string Figure(Dictionary<string, double> longest, string screen) => longest.TryGetValue(screen, out var time)
        ? Invariant($"{time:0.0} ms{(time > TimedGame.OneFrame ? " (too long)" : "")}")
        : "not seen";
}
