using Cellora.Flow;
using Cellora.Play;
using Cellora.Quests;

namespace Cellora.Game.Tests;

public class BrainBarTests : PlayTest
{
    static BrainProgressBarControl Bar => Scenes.Find<BrainProgressBarControl>()!;

    [Theory]
    [InlineData(1, new[] { 0, 0.5f, 1 })]
    [InlineData(3, new[] { 0, 0.25f, 0.5f, 1 })]
    [InlineData(9, new[] { 0, 0.125f, 0.25f, 0.375f, 0.5f, 0.75f, 1 })]
    public void Every_level_has_marks(int blocks, float[] places) => Assert.Equal(places, BrainMarks.For(blocks));

    [Fact]
    public void The_walker_follows_the_blocks_however_they_leave_the_board()
    {
        this.OpenBrainRun();
        this.Lay(Board, 0);
        this.Lay(Board, 1);
        AssertWalksTo(0.5f);

        this.WasteMove(Board, 1);
        AssertWalksTo(0.25f);

        this.Take(Board, 0);
        PopupManager.Show("PlayExitPopup");
        Input.Release(Input.Pointer);
        Click("Stay");
        AssertWalksTo(0);

        this.Lay(Board, 0);
        this.Take(Board, 0);
        Focus(false);
        AssertWalksTo(0);
        Focus(true);

        this.Lay(Board, 0);
        Click("reset"); // in the middle of his step
        AssertWalksTo(0);
    }

    [Fact]
    public void Quick_moves_are_all_walked_before_the_cheer_and_the_next_puzzle_starts_at_the_first_mark()
    {
        this.Solve(this.OpenBrainRun().Board);
        Assert.False(Bar.IsCompleteProgress);
        StepUntil(() => Sight.Shows("Brain power!"));
        Assert.True(Bar.IsCompleteProgress);
        AwaitBoard();
        AssertWalksTo(0);
    }

    [Fact]
    public void Tray_and_tools_that_made_way_for_the_cheer_stay_away_behind_the_gift()
    {
        this.OpenBrainRun();
        Director.TodayBrainAheadCount = Director.LevelsPerDay - 1;
        this.Solve(Board);
        StepUntil(() => Brightest() == 0);
        StepUntil(() => Popup == "DailyClearPopup" || Brightest() > 0);
        Assert.Equal(0, Brightest());

        float Brightest() => Scenes.FindAll<Element>().Where(static part => part.Name is "tray" or "tools").Max(static part => part.Opacity);
    }

    [Fact]
    public void A_notice_waits_until_it_no_longer_covers_the_walker()
    {
        this.OpenBrainRun();
        QuestNotice.Unlocked("Meadow");
        Pass(2);
        Assert.False(Sight.Shows("Meadow"));

        Click("back");
        StepUntil(() => Sight.Shows("Meadow"));
    }

    void AssertWalksTo(float progress)
    {
        Pass(1.6f);
        Assert.Equal(progress, Bar.Progress);
    }
}
