using Cellora.Flow;

namespace Cellora.Game.Tests;

public sealed class ProgressTimerTests : GameTest
{
    [Fact]
    public void A_pause_moves_the_end_of_game_time_but_not_that_of_the_wall_clock()
    {
        var (game, wall) = (CBGenericTimer.Create(45), CBRealtimeTimer.Create(45));
        var (seconds, gameEnd, wallEnd) = (0f, 0f, 0f);
        game.SetOnFinished(() => gameEnd = seconds).Begin(45);
        wall.SetOnFinished(() => wallEnd = seconds).Begin(45);
        while ((seconds += 0.25f) < 60)
        {
            Step(0.25f);
            _ = (game.Update(), wall.Update());
            if (seconds == 5)
                Assert.True(game.Pause() && wall.Pause());
            if (seconds == 15)
                Assert.True(game.Resume() && wall.Resume());
        }

        Assert.Equal((55, 45, 1), (gameEnd, wallEnd, game.Progress));
        Assert.Equal(0.78, wall.Progress, 2);
    }

    /// <summary>Some players never close the game. In single precision the frames of a second week are too short to count.</summary>
    [Fact]
    public void Seconds_are_as_long_after_a_week_as_on_the_first_day()
    {
        Clock.Scale = 7 * 24 * 3600 / Clock.LongestFrame;
        Step(Clock.LongestFrame);
        Clock.Scale = 1;
        var (timer, frames) = (CBGenericTimer.Create(45), 0);
        timer.Begin(45);
        for (; timer.Status == TimerStatus.RUNNING && frames < 60 * 60; frames++)
        {
            Step(1 / 60f);
            timer.Update();
        }
        Assert.InRange(frames / 60f, 44.9, 45.1);
    }

    [Fact]
    public void A_timer_refuses_what_its_state_does_not_allow()
    {
        var (timer, ends) = (CBGenericTimer.Create(0), 0);
        Assert.Equal((false, TimerStatus.READY), (timer.Resume(), timer.Status));
        timer.SetOnFinished(() => ends++).Begin(0);
        Assert.Equal((true, false, false), (timer.Update(), timer.Update(), timer.Pause()));
        Assert.Equal((1, 0, TimerStatus.FINISH), (ends, timer.Progress, timer.Status));

        timer.Reset();
        timer.Begin(0);
        timer.Update();
        Assert.Equal(1, ends);
    }
}
