/*
 * Runs the time attack with Spend() as its stopwatch and reads the clock back through Seconds. The
 * tests check when the clock runs, when popups hold it, and what remains after a retry, after
 * leaving and at the reward. Three puzzles, "Easy", "Normal" and "Hard", share one clock, so a
 * test often tells by the title on the screen how far the run has come.
 */
using Cellora.CloudSave;
using Cellora.Flow;
using Cellora.Play;
using Cellora.Quests;

namespace Cellora.Game.Tests;

public class TimeAttackTests : PlayTest
{
    const string TimeUp = "TimeAttackRetryPopup";

    public TimeAttackTests() => UseBlankNeighbours();

    /// <summary>
    /// TimeSpent is a share of the period, so it is multiplied to get seconds.
    /// </summary>
    static float Seconds => Page.TimeSpent * PlaySceneHandler.TimeAttackPeriod;

    static int LitSegments => Scenes.FindAll<Plate>().Count(static plate => plate.Name == "segment");

    [Theory]
    [InlineData("settings", "SettingPopup")]
    [InlineData("hint", "StorePopup")]
    [InlineData("clockHelp", "TimeAttackTutorialPopup")]
    public void The_clock_stands_behind_a_popup_and_goes_on_afterwards(string button, string popup)
    {
        this.OpenTimeAttack();
        // Without coins the hint button leads to the store, which is the popup this case needs.
        Coins = 0;
        Click(button);
        Await(popup);
        // Read only once the popup is there, since the clock may run until then. Afterwards sixty
        // seconds must not move it at all.
        var before = Seconds;
        Spend(60);
        Assert.Equal(before, Seconds);

        PressEscape();
        AwaitBoard();
        Spend(2);
        Assert.Equal(before + 2, Seconds, 0.3);
    }

    [Fact]
    public void The_first_run_is_explained_before_its_clock_starts()
    {
        Catalogue.tutorialdata.record.isFirstTimeAttack = true;
        this.OpenTimeAttack();
        Spend(5);
        Assert.Equal(("TimeAttackTutorialPopup", 0), (Popup, Seconds));
        Click("OK");
        StepUntil(() => Seconds > 0);
    }

    [Fact]
    public void A_notice_leaves_clock_and_board_free_also_when_the_window_changes()
    {
        Screen.Resize(1400, 900);
        this.OpenTimeAttack();
        QuestNotice.Unlocked("Meadow");
        OverlayQue.Process();
        Pass(1);
        var notice = Scenes.FindAll<ListRow>().Find(static row => row.Name == "unlock notice")!;
        var clock = Scenes.Find<ClockGauge>()!;
        foreach (var (width, height) in ((int, int)[])[(1400, 900), (640, 960), (1920, 1080)])
        {
            Screen.Resize(width, height);
            Step();
            var (covered, cells, cam) = (OnScreen(notice), Board.BoardBounds(), Board.viewCamera!);
            // Checks both sides at once: a right edge that is at least the width means a left edge
            // of 0 or more. A notice 300 wide that ends at 320 begins at 20.
            Assert.InRange(covered.Right, covered.Width, Screen.Width);
            Assert.False(covered.Overlaps(OnScreen(clock)));
            // The cells lie in the world and the notice on the screen, so the camera has to
            // convert them first.
            Assert.False(covered.Overlaps(Rect.Between(cam.WorldToScreen(cells.Min), cam.WorldToScreen(cells.Max))));
        }

        static Rect OnScreen(Element element) =>
            Rect.Between(element.ToScreen(element.Rect.Min), element.ToScreen(element.Rect.Max));
    }

    [Fact]
    public void One_clock_serves_three_puzzles_and_stops_at_the_reward()
    {
        this.OpenTimeAttack();
        List<string> uploads = [];
        // Collects each upload, as only the last one has to carry the finished day.
        ImprintaExtern.OnUploadClientData += snapshots => uploads.Add(snapshots["usergamedata"]);
        foreach (var title in (string[])["Easy", "Normal", "Hard"])
        {
            AwaitBoard();
            Assert.Contains(title, Sight.Texts);
            Spend(10);
            this.Solve(Board);
        }
        Await("DailyClearPopup");
        // Three times 10 seconds were spent on the puzzles. If the clock ran on behind the reward,
        // it would show more than 60.
        Spend(30);
        Assert.Equal(("DailyClearPopup", DailyClearPopupHandler.Zone.DAILY_PUZZLE), (Popup, RewardZone));
        Assert.InRange(Seconds, 30, 40);

        var day = Preferences.GetText("Daily5");
        Assert.Equal(DailyMode.Today, day);
        Assert.Contains($"Daily5:{day}", uploads[^1]);
    }

    [Fact]
    public void A_retry_keeps_puzzle_and_blocks_and_giving_up_leaves_the_run()
    {
        this.Solve(this.OpenTimeAttack().Board);
        AwaitBoard();
        this.Lay(Board, 0);
        var covered = Board.RestCount();
        // Sets the clock to about 23 seconds, however long the first puzzle took; five of the ten
        // segments are still lit then. Another 23 seconds use up the rest.
        Spend(23 - Seconds);
        Assert.Equal(5, LitSegments);
        Spend(23);
        Assert.Equal((TimeUp, 0), (Popup, LitSegments));

        // The retry must work without a connection.
        Device.IsOnline = false;
        Click("Retry");
        StepUntil(() => Seconds < 1);
        Assert.Equal((covered, 10), (Board.RestCount(), LitSegments));
        Assert.Contains("Normal", Sight.Texts);

        Spend(46);
        Click("close");
        AwaitPage("IntroScene");
    }

    /// <summary>
    /// Leaving after one cleared puzzle keeps a count of 0, after two it keeps 2. Yet both runs
    /// begin again with "Easy".
    /// </summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(2, 2)]
    public void Leaving_forgets_a_single_puzzle_and_the_next_run_starts_anew_in_any_case(int cleared, int kept)
    {
        this.OpenTimeAttack();
        for (var puzzle = 0; puzzle < cleared; puzzle++)
        {
            this.Solve(Board);
            AwaitBoard();
        }
        PressEscape();
        AwaitPage("IntroScene");
        Assert.Equal(kept, Director.GetTodayDailyAheadCount("timeattack"));

        this.OpenTimeAttack();
        Assert.Contains("Easy", Sight.Texts);
    }

    void Spend(float seconds)
    {
        // Goes in frames of a quarter second and rounds up: 0.3 seconds take two steps, while zero
        // or less takes none.
        for (; seconds > 0; seconds -= 0.25f)
            Step(0.25f);
    }
}
