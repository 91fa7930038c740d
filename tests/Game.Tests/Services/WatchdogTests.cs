/*
 * Tests the watchdog that notices when the game stops drawing frames and leaves a report for the
 * next start. The desktop version is tested with a real stall and also by calling Look by hand. On
 * Android a scripted plugin stands for the one that watches there, and its calls are compared.
 */
using Cellora.Services;

namespace Cellora.Game.Tests;

public sealed class WatchdogTests : GameTest
{
    static string ReportFile => Path.Combine(Device.DataFolder, "not-responding.txt");

    [Fact]
    public void A_stalled_loop_leaves_a_report_that_the_next_start_passes_on_once()
    {
        StartSetups();
        Step();
        Assert.Equal(9, Watchdog.Timeout);
        Watchdog.Timeout = 0.05f;
        // No frame is stepped while this waits in real time, so the game has stalled as far as the
        // watchdog can tell.
        Assert.True(SpinWait.SpinUntil(() => File.Exists(ReportFile), RealWait.Longest));
        Assert.Contains("did not respond for 0.05 s in frame 1", File.ReadAllText(new CrashFile(Device.DataFolder).FilePath));

        // The long time-out comes back first, so that the second half of the test does not count
        // as another stall.
        Watchdog.Timeout = 9;
        Scenes.Keep(new SceneObject("Next start") { new SendStacktrace() });
        Step();
        ExpectError("Watchdog Exit");
        Assert.False(Watchdog.TryGetStacktrace(out _));
    }

    [Fact]
    public void Only_a_whole_time_out_without_a_frame_is_a_stall()
    {
        StartSetups();
        var watchdog = new DesktopWatchdog(Device.DataFolder);
        // Each round begins with a frame, which starts the count anew. Five looks are too few,
        // even three times in a row, and the sixth look without a frame writes the report.
        foreach (var looks in (int[])[5, 5, 5, 6])
        {
            Assert.False(File.Exists(ReportFile));
            Step();
            for (var i = 0; i < looks; i++)
                watchdog.Look();
        }
        Assert.True(File.Exists(ReportFile));
    }

    [Fact]
    public void On_a_phone_the_plugin_watches()
    {
        var phone = ScriptedAndroid.Use();
        Watchdog.Start();
        Watchdog.Timeout = 9.005f;
        Watchdog.Timeout = 9.5f;
        Watchdog.Start();
        // The plugin gets milliseconds. Going from 9 to 9.005 seconds sends nothing, going to 9.5
        // sends 9500, and the second Start adds no call.
        Assert.Equal(["setContext games.cellora", "startWatchdog 9000", "setTimeout 9500"], phone.Calls);

        Assert.False(Watchdog.TryGetStacktrace(out _));
        phone.Stacktrace = "at Board.Think";
        Assert.Equal((true, "at Board.Think"), (Watchdog.TryGetStacktrace(out var stacktrace), stacktrace));
    }

    [Fact]
    public void Without_its_plugin_the_phone_plays_on_unwatched()
    {
        ExpectError("no such class");
        ScriptedAndroid.Use().Failure = new TypeLoadException("no such class");
        Watchdog.Start();
        Watchdog.Timeout = 5;
        // With no plugin the time-out can't be changed: the 5 is ignored and 9 stays.
        Assert.Equal((9f, false), (Watchdog.Timeout, Watchdog.TryGetStacktrace(out _)));
    }
}
