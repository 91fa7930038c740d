/*
 * Checks the traces a play leaves outside the board: analytics lines, stored preferences, cloud
 * uploads, quests, ranks and notices. A test first prepares records or starts to listen, then
 * plays through the page, and finally reads what was written. That order matters, since the
 * listeners only collect what happens after they are set.
 */
using Cellora.Analytics;
using Cellora.CloudSave;
using Cellora.Flow;
using Cellora.Leaderboard;
using Cellora.Services;

namespace Cellora.Game.Tests;

public sealed class PlayReportTests : PlayTest
{
    [Fact]
    public void A_stage_is_named_after_package_level_and_author_and_ends_with_its_score()
    {
        var events = RecordedEvents.Listen();
        // An empty author turns into "unknown". The stage name counts from 1, so index 2 reads 3,
        // while the playTime event keeps 2.
        PlayHarness.Package("Novice").levels[2].author = "";
        this.OpenLevel("Novice", 2);
        Assert.Equal("000_NORMAL/000_Novice/3@unknown", Preferences.GetText("LAST_LEVEL_INFO"));
        Assert.Equal("playscene_basic_novice", LedgerwickLogger.GetCurrentLevelPostfix);

        ClearUntil("ClearPopup");
        // Going on to the next level ends the stage, and its lines are read only after that.
        Click("Next");
        AwaitBoard();

        Assert.Contains("LevelQuality: 000_NORMAL/000_Novice/3@unknown|1|1|Novice", events.Lines);
        Assert.Equal(["Novice", "2"], Assert.Single(events.Of("playTime"))[..2]);
    }

    [Fact]
    public void A_clear_completes_its_quest()
    {
        this.OpenLevel("Novice", 4);
        ClearUntil("ClearPopup");

        StepUntil(() => Sight.Shows("Opening move"));
    }

    [Theory]
    [InlineData("Novice", 4, "ClearPopup")]
    [InlineData("Basic7", 19, "DailyClearPopup")]
    public void A_star_goes_to_the_cloud_and_the_ranking_also_with_a_gift(string package, int level, string popup)
    {
        List<string> uploads = [];
        // Set before the level opens and kept until the end; only the snapshot keys are collected,
        // not their contents.
        ImprintaExtern.OnUploadClientData = snapshots => uploads.AddRange(snapshots.Keys);
        this.OpenLevel(package, level);
        ClearUntil(popup);

        Assert.Contains(SnapshotKeys.UserGame, uploads);
        Assert.Contains(uploads, static key => key.StartsWith(SnapshotKeys.Package, StringComparison.Ordinal));
        Assert.Equal(1, Preferences.GetInt(LeaderboardDataHelper.StarScoreKey));
    }

    [Fact]
    public void Only_a_first_clear_counts_for_the_ranks()
    {
        this.OpenLevel();
        ClearUntil("ClearPopup");
        Click("Replay");
        AwaitBoard();
        ClearUntil("ClearPopup");

        Assert.Equal(1, GameCenterAchievementReporter.LoadClearCount());
    }

    [Fact]
    public void Each_puzzle_of_a_daily_run_goes_to_the_cloud()
    {
        var board = this.OpenDailyRun().Board;
        // Listening starts after the run has opened, so uploads made during the opening cannot
        // satisfy the check.
        List<string> uploads = [];
        ImprintaExtern.OnUploadClientData = snapshots => uploads.AddRange(snapshots.Keys);
        this.Solve(board);
        AwaitBoard();

        Assert.Contains(SnapshotKeys.UserGame, uploads);
    }

    [Fact]
    public void An_open_level_is_noted_at_a_pause_and_leaving_it_ends_the_streak()
    {
        const string streak = "GAME_STATS_CLEAR_STRAIGHT";
        UseBlankNeighbours();
        // A streak of 4 is stored first, so that the 0 at the end shows a loss and not just a
        // missing value.
        Preferences.Set(streak, 4);
        this.WasteMove(this.OpenLevel().Board);

        App.SetPaused(true);
        // Read while still paused, which proves that the pause itself writes the note. The 1 is
        // the single wasted move.
        Assert.Contains("\"leftMove\":1,", Preferences.GetText("ClearInfoMaker_SaveEndLogKey"));
        App.SetPaused(false);

        Click("back");
        AwaitPage(LevelSceneHandler.PageName);
        Assert.Equal(0, Preferences.GetInt(streak));
    }

    [Fact]
    public void What_a_finished_package_brings_is_announced()
    {
        var levels = PlayHarness.Package("Novice").levels;
        // All levels but the last are marked, so that one solved board finishes the package.
        Array.ForEach(levels[..^1], static level => level.record.isClear = true);
        this.Solve(this.OpenLevel("Novice", levels.Length - 1).Board);

        // The notices are awaited one after another, so they have to appear in this order: one
        // that came and went before its turn would be missed.
        foreach (var notice in (string[])["Package Unlocked!", "Out of the nest", "Daily puzzle unlocked!"])
            StepUntil(() => Sight.Shows(notice), what: notice);
    }

    /// <summary>
    /// The cases fit whole elapsed days: 2.1 counts as 2 and 3.9 as 3, while 1.9 and 4.1 give 1 and
    /// 4 and set neither key.
    /// </summary>
    [Theory]
    [InlineData(1.9, false, false)]
    [InlineData(2.1, true, false)]
    [InlineData(3.9, false, true)]
    [InlineData(4.1, false, false)]
    public void A_return_on_the_second_or_third_day_is_noted(double days, bool second, bool third)
    {
        Profile.InstallTime = Clock.Now.AddDays(-days);
        this.OpenLevel();

        Assert.Equal((second, third), (Preferences.Has("FB_D2"), Preferences.Has("FB_D3")));
    }

    [Fact]
    public void Each_clear_marks_one_milestone_at_most()
    {
        // Repeat puts the same object into all 60 places, so whichever level opens has the number
        // 40. One clear then sets only the first of the two flags.
        var package = PlayHarness.Package("Basic5");
        package.levels[0].num = 40;
        package.levels = [.. Enumerable.Repeat(package.levels[0], 60)];
        this.Solve(this.OpenLevel("Basic5").Board);

        Assert.Equal((true, false), (Director.IsPlayerOver16, Director.IsPlayerOver36));
    }
}
