/*
 * Checks R7NTime, which gives the main thread one time per frame and other threads the live time,
 * and the profiling warning built on it. Step moves the clock and begins a frame, while
 * Time.Advance moves only the clock.
 */
namespace Cellora.Game.Tests;

public sealed class R7NTimeTests : GameTest
{
    [Fact]
    public void The_main_thread_reads_one_time_per_frame_and_others_read_live()
    {
        Step(1);
        var before = R7NTime.UnscaledTime;
        Time.Advance(5);
        Assert.Equal(before, R7NTime.UnscaledTime);
        Assert.Equal(before + 5, OnOtherThread(() => R7NTime.UnscaledTime));
        Step(1);
        Assert.Equal(before + 6, R7NTime.UnscaledTime);
    }

    [Fact]
    public void The_clock_stands_still_while_the_game_is_paused()
    {
        Step(1);
        R7NTime.UpdateStopwatch(true);
        Step(30);
        Assert.Equal(1, R7NTime.UnscaledTime);
        R7NTime.UpdateStopwatch(false);
        Step(2);
        // The 30 paused seconds are not made up for: 1 + 2 = 3.
        Assert.Equal(3, R7NTime.UnscaledTime);
    }

    [Fact]
    public void Slow_calls_are_reported_with_their_length()
    {
        Step(12.5f);
        // 12.5 - 2.5 is exactly the limit of 10 and stays unreported; from 0 it is 12.5.
        R7NLogger.LogProfiling(2.5f, "exactly ten seconds");
        R7NLogger.LogProfiling(0, "Serialize");
        Assert.Equal("M|1|[WARNING]_[Profiler]Serialize took 12.5s exceeded (10s)\n", Assert.Single(Console).Text);
    }
}
