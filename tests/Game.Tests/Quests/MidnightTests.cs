/*
 * These tests carry runs, the menu and the title page over midnight. The clock starts at 23:50
 * with enough stars for the modes, and advancing it by an hour leads into the next day. A run has
 * to be credited to the day on which it began, while counts and badges shown afterwards have to
 * belong to the new day.
 */
using Cellora.Flow;
using Cellora.Quests;

namespace Cellora.Game.Tests;

/// <summary>A run that is begun in the evening and finished on the next day.</summary>
public sealed class MidnightTests : PlayTest
{
    public MidnightTests()
    {
        Time.Set(new(2027, 5, 12, 23, 50, 0, TimeSpan.Zero));
        // The time attack needs 100 stars, the most of the modes used here.
        DailySamples.WinStars(100);
    }

    [Theory]
    [InlineData("Easy")]
    [InlineData("Brain")]
    [InlineData("Time attack")]
    public void A_run_belongs_to_the_day_on_which_it_began(string mode)
    {
        PopupManager.Show("DailyPuzzlePopup");
        Click(mode);
        List<Data.Level> played = [];
        for (var puzzle = 1; puzzle <= 3; puzzle++)
        {
            AwaitBoard();
            // The hour passes while the third board is open, so two puzzles are solved on the
            // first day and the last at 00:50 on the next.
            if (puzzle == 3)
                Time.Advance(TimeSpan.SecondsPerHour);
            played.Add(Catalogue.currentLevel!);
            this.Solve(Board);
        }
        Await("DailyClearPopup");
        Assert.Equal(3, played.Distinct().Count());
        Assert.Equal(1, Catalogue.userdata.record.dailyClearCount);
        // The finished run counts once in the record but must not use up the new day, so both
        // counts stand at 0.
        Assert.Equal((0, 0), (DailyMode.Easy.Review().Solved, Director.TodayBrainAheadCount));

        PressEscape();
        Await("DailyPuzzlePopup");
        Click(mode);
        AwaitBoard();
        // The same mode starts again at once, and its first level must come from the new day's
        // set.
        Assert.DoesNotContain(Catalogue.currentLevel, played);
    }

    [Fact]
    public void By_the_stricter_rules_one_puzzle_finishes_the_day()
    {
        // With this switch off, a daily mode takes one puzzle instead of three.
        Director.IsDailyEase = false;
        PopupManager.Show("DailyPuzzlePopup");
        Click("Easy");
        AwaitBoard();
        this.Solve(Board);
        Await("DailyClearPopup");
        Assert.True(DailyMode.Easy.Review().IsCleared);
    }

    [Fact]
    public void The_title_page_points_to_the_puzzles_of_the_new_day()
    {
        // The brain mode is added to the daily ids because the badge would stay on for any mode
        // that is still open.
        foreach (var id in Director.DailyIds.Append(Director.BrainPrefix))
            Director.SetTodayDailyAheadCount(id, Director.LevelsPerDay);
        this.OpenTitle();
        Assert.False(HasNews());
        Time.Advance(TimeSpan.SecondsPerHour);
        // The page isn't reopened; it has to notice the new day by itself within this time.
        Pass(1.5f);
        Assert.True(HasNews());

        static bool HasNews() => Scenes.FindAll<Badge>().Any(static badge => badge.ActiveInTree && badge.Parent is { Name: "Daily" });
    }

    /// <summary>The cloud save tells by the day of the last look to which day the counts belong.</summary>
    [Fact]
    public void A_menu_that_stayed_open_shows_the_new_day_and_starts_its_run()
    {
        Director.TodayBrainAheadCount = 3;
        Director.SetTodayDailyAheadCount("Daily1", 3);
        PopupManager.Show("DailyPuzzlePopup");
        Pass(1);
        Assert.Equal((3, 3), (Shown("Easy"), Shown("Brain")));
        // Several days pass at once, so the new day must be recognised by comparing dates, not by
        // counting a single midnight.
        Time.Advance(3 * TimeSpan.SecondsPerDay);
        Pass(0.1f);
        Assert.Equal((0, 0), (Shown("Easy"), Shown("Brain")));
        Click("Easy");
        AwaitBoard();
        this.Solve(Board);
        Pass(3);
        // Both values must be of the same day. If the day of the last look stayed behind, the one
        // solved puzzle would be assigned to an old day.
        Assert.Equal((1, DailyMode.Today), (DailyMode.Easy.Review().Solved, Preferences.GetText(DailyPuzzlePopupHandler.SeenKey)));

        // This reads the progress held by the button on screen, not a fresh Review, which would be
        // right even if the menu were stale.
        static int Shown(string mode) => Scenes.FindAll<DailyButton>().Single(button => button.Name == mode).Progress.Solved;
    }
}
