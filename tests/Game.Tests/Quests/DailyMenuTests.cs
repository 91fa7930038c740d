/*
 * These tests drive the daily puzzle menu as a player does: they open DailyPuzzlePopup, click a
 * mode and check whether a hint appears or a run starts. They also check how DailyMode.Review
 * derives the progress from a stored finishing date and a count. The clock stands at noon on 12
 * May 2027, and dates in the tests are meant relative to that day.
 */
using Cellora.Flow;
using Cellora.Play;
using Cellora.Quests;

namespace Cellora.Game.Tests;

public sealed class DailyMenuTests : GameTest
{
    public DailyMenuTests()
    {
        Time.Set(new(2027, 5, 12, 12, 0, 0, TimeSpan.Zero));
        this.StartForPlay();
    }

    [Theory]
    [InlineData("Easy", 20, "Daily1", "easy")]
    [InlineData("Normal", 50, "Daily4", "normal")]
    [InlineData("Hard", 80, "Daily2", "hard")]
    [InlineData("Time attack", 100, "multiround1", "timeattack")]
    public void A_mode_opens_with_its_stars(string mode, int stars, string package, string logWord)
    {
        // One star short gives the hint, and exactly the number opens the mode, so the limit is
        // inclusive.
        DailySamples.WinStars(stars - 1);
        Choose(mode);
        StepUntil(() => Sight.Shows(FormattableString.Invariant($"Collect {stars} stars")));
        // OK leaves the hint and close leaves the menu, so that Choose can open it afresh.
        Click("OK");
        Click("close");
        Pass(0.5f);

        DailySamples.WinStars(stars);
        Choose(mode);
        StepUntil(static () => PageManager.CurrentPage is PlaySceneHandler);
        Assert.Equal((package, logWord), (DataContainer.Data.currentPackage!.name, DailyClearPopupHandler.clearDailyPuzzleZone));
    }

    /// <summary>
    /// Today's date means finished, whatever the count says: a count of 1 shows as 3. Yesterday's
    /// date leaves the count in force, as does an empty one. A later or unreadable date must not
    /// finish the mode.
    /// </summary>
    [Theory]
    [InlineData("2027-05-11", 1, 1)]
    [InlineData("2027-05-12", 1, 3)]
    [InlineData("2027-05-13", 0, 0)] // the computer's clock was ahead
    [InlineData("", 3, 3)]
    [InlineData("no day", 0, 0)]
    public void A_mode_is_finished_by_its_date_or_by_its_count(string finished, int count, int shown)
    {
        Preferences.Set("Daily5", finished);
        Director.SetTodayDailyAheadCount("timeattack", count);
        Assert.Equal(shown, DailyMode.TimeAttack.Review().Solved);
    }

    [Fact]
    public void A_run_goes_on_in_the_same_levels_and_the_day_after_its_end_brings_others()
    {
        var levels = DailyMode.Easy.Start()!.Run.levelList!;
        Director.SetTodayDailyAheadCount("Daily1", 1);
        // A look at the progress between two puzzles must not draw a new set.
        DailyMode.Easy.Review();
        // With one puzzle solved, the run goes on at index 1 of the same list.
        Assert.Equal(levels[1], DailyMode.Easy.Start()!.First);

        // The finishing date is the day that has just passed, so the next day starts from 0 with
        // other levels.
        Preferences.Set("Daily1", "2027-05-12");
        Time.Advance(TimeSpan.SecondsPerDay);
        Assert.Equal(0, DailyMode.Easy.Review().Solved);
        Assert.NotEqual(levels, DailyMode.Easy.Start()!.Run.levelList!);
    }

    [Fact]
    public void A_finished_brain_run_is_explained()
    {
        Director.TodayBrainAheadCount = 3;
        Choose("Brain");
        StepUntil(() => Sight.Shows("Solved!"));
        // Opening the menu notes the day under this key.
        Assert.Equal("2027-05-12", Preferences.GetText("DailyNotiBadge"));
    }

    [Fact]
    public void The_tip_of_a_hexagon_is_not_its_neighbour_s_corner()
    {
        PopupManager.Show("DailyPuzzlePopup");
        Pass(0.5f);
        // The point is given in Easy's own coordinates, near its edge. If buttons were hit by
        // their rectangles, a neighbour could take the click; the hint for 20 stars proves that
        // Easy got it.
        Click(Scenes.FindAll<DailyButton>().Single(button => button.Name == "Easy").ToScreen(new(80, 20)));
        StepUntil(() => Sight.Shows("Collect 20 stars"));
    }

    [Fact]
    public void Without_levels_the_menu_stays_open()
    {
        // Without these packages the brain mode has nothing to draw from, so starting it must end
        // in a message, not in an empty board.
        DataContainer.Data.packages = Array.FindAll(DataContainer.Data.packages, package => !package.name.Contains("Brain"));
        Choose("Brain");
        Pass(1);
        Assert.True(Sight.Shows("no puzzles"));
        Assert.IsType<DailyPuzzlePopupHandler>(PopupManager.CurrentPopup);
    }

    void Choose(string mode)
    {
        PopupManager.Show("DailyPuzzlePopup");
        Click(mode);
    }
}
