/*
 * Does a deed, copies the files that are on the disk at that moment and starts the game on the
 * copy, without App.End(), so what was not yet stored is lost. KillAndRestart() does this in one
 * go through CopyDisk() and RestartOn(). Tests that then read the data directly check what the
 * disk has kept; those that call StartForPlay() also check what the next start makes up for. The
 * last test differs: it closes the game in order around the end of a video.
 */
using Cellora.Flow;
using Cellora.Play;
using Cellora.Quests;
using Cellora.Shop;
using Cellora.Store;

namespace Cellora.Game.Tests;

/// <summary>The process is killed in the very frame of a clear: only what is on the disk by then comes along.</summary>
public sealed class StoppedClearTests : GameTest
{
    /// <summary>
    /// The folder has to be chosen before the start, since CopyDisk() takes its files from there.
    /// </summary>
    public StoppedClearTests()
    {
        Preferences.UseFolder(Disk);
        this.StartForPlay();
    }

    static string Disk => Path.Combine(Device.DataFolder, "first");

    /// <summary>
    /// Like LevelQuest, looked up at each use, so that after a restart it comes from the data in
    /// force then.
    /// </summary>
    static Data.Package Novice => PlayHarness.Package("Novice");

    static Data.Quest LevelQuest => DataContainer.Data.quests.First(static quest => quest.successmethod == QuestMethod.Clear);

    [Fact]
    public void The_star_is_kept_with_all_that_it_opens()
    {
        // Leaves only the last level of the package open, so that one solve completes it and must
        // unlock the next package and the daily puzzles.
        foreach (var level in Novice.levels[..^1])
        {
            level.record.isClear = true;
            level.SaveContext();
        }
        this.Solve(this.OpenLevel("Novice", Novice.levels.Length - 1).Board);
        KillAndRestart();

        Assert.Equal(Novice.levels.Length, DataContainer.Data.StarCount());
        Assert.True(Novice.record.isClear);
        Assert.False(DataContainer.Data.packages.First(static package => package.unLockTarget == "Novice").record.isLocked);
        Assert.False(DataContainer.Data.userdata.record.isDailyLocked);
        Assert.False(Preferences.Has(SaveMarker.Key));
    }

    [Fact]
    public void The_next_level_stays_open_and_in_sight()
    {
        this.Solve(this.OpenLevel("Basic7", 19).Board);
        KillAndRestart();

        // Index 19 was solved, so 20 is the level after it, and the package must already show page
        // 1, where it counts from 0.
        var package = PlayHarness.Package("Basic7");
        Assert.Equal((false, 1), (package.levels[20].record.locked, package.record.page));
    }

    [Fact]
    public void A_paid_hint_stays()
    {
        this.OpenLevel();
        Click("hint");
        KillAndRestart();
        this.StartForPlay();

        // The player starts with 100 coins and the hint costs 25. Both the payment and the outline
        // must have reached the disk.
        Assert.Equal(75, Wallet.GetItemCount(ItemIds.Coin));
        Assert.True(this.OpenLevel().Board.boxHintRootWidgets[0].Owner.Active);
    }

    [Fact]
    public void A_hint_from_a_video_stays()
    {
        this.LoadVideo();
        this.OpenLevel();
        Watch("video");
        KillAndRestart();
        this.StartForPlay();

        Assert.True(this.OpenLevel().Board.boxHintRootWidgets[0].Owner.Active);
    }

    [Fact]
    public void A_puzzle_of_a_run_is_counted_before_its_celebration()
    {
        // No time passes between the solve and the kill, so the count must be stored in the frame
        // of the clear.
        this.Solve(this.OpenBrainRun().Board);
        KillAndRestart();

        Assert.Equal(1, Director.TodayBrainAheadCount);
    }

    [Theory]
    [InlineData("twentieth level")]
    [InlineData("daily")]
    [InlineData("brain")]
    public void A_reward_that_cannot_be_won_again_is_paid_at_the_next_start(string occasion)
    {
        var page = occasion switch
        {
            "daily" => this.OpenDailyRun(),
            "brain" => this.OpenBrainRun(),
            _ => this.OpenLevel("Basic7", 19),
        };
        // With two puzzles counted, the one on the board is the third and ends its run. The level
        // case doesn't need these counts.
        Director.TodayBrainAheadCount = 2;
        Director.SetTodayDailyAheadCount("Daily1", 2);
        var coins = Wallet.GetItemCount(ItemIds.Coin);
        this.Solve(page.Board);
        KillAndRestart();
        this.StartForPlay();

        Assert.Equal(coins + DailyReward.RewardCoinCount, Wallet.GetItemCount(ItemIds.Coin));
    }

    [Theory]
    [InlineData("twentieth level")]
    [InlineData("daily")]
    [InlineData("level of a quest")]
    [InlineData("video in the shop")]
    [InlineData("video after the shop")]
    public void No_save_keeps_the_deed_without_what_it_brings(string occasion)
    {
        // A deed and its reward may be stored one after the other, so each save in between is a
        // moment at which the process could die. The deeds are lambdas because they may run only
        // after the handler below is in place.
        var quest = new QuestTarget(LevelQuest);
        static bool IsPaid() => Wallet.GetItemCount(ItemIds.Coin) == 100 + DailyReward.RewardCoinCount;
        (Action Deed, Func<bool> IsDone, Func<bool> IsRewarded) story = occasion switch
        {
            "twentieth level" => (() => this.Solve(this.OpenLevel("Basic7", 19).Board), HasStar, IsPaid),
            "daily" => (FinishDailyRun, static () => Director.GetTodayDailyAheadCount("Daily1") == 3, IsPaid),
            "level of a quest" => (() => this.Solve(this.OpenLevel(quest.PackageName, quest.LevelIndex).Board), HasStar,
                static () => LevelQuest.record.isClear),
            "video in the shop" => (WatchInShop, static () => Preferences.Has(FreeCoinsClock.Key), IsPaid),
            _ => (WatchAfterShop, static () => Preferences.GetInt("FIREBASE_REWARD_AD_COUNT") > 0, IsPaid),
        };
        var left = new List<string>();
        // Copies the disk after each save. The number is read before the list grows, so the
        // folders are 0, 1, 2 and so on.
        Preferences.Stored += () => left.Add(CopyDisk(left.Count));
        story.Deed();

        // The copies are in the order of the saves, so the first one that knows of the deed is the
        // earliest moment at which the reward could be lost. Later ones need no check.
        foreach (var folder in left)
        {
            RestartOn(folder);
            if (!story.IsDone())
                continue;
            // The next start has to bring the reward even when this key isn't there.
            Preferences.Delete(SaveMarker.Key);
            this.StartForPlay();
            Assert.True(story.IsRewarded());
            return;
        }
        // Without this the test would pass unchecked if the deed had reached no save.
        Assert.Fail("No save has kept the deed.");

        static bool HasStar() => DataContainer.Data.StarCount() == 1;
    }

    /// <param name="seconds">Of the video before the player closes the window.</param>
    /// <param name="collects">They have closed the video first.</param>
    [Theory]
    [InlineData("hint", 3, false, 0, 0)]
    [InlineData("hint", 3, true, 0, 0)]
    [InlineData("hint", 5.1f, false, 0, 1)]
    [InlineData("hint", 5.1f, true, 0, 1)]
    [InlineData("free coins", 3, false, 0, 0)]
    [InlineData("free coins", 5.1f, false, 15, 0)]
    [InlineData("free coins", 5.1f, true, 15, 0)]
    [InlineData("a doubled gift", 3, false, 15, 0)]
    [InlineData("a doubled gift", 5.1f, false, 30, 0)]
    [InlineData("a doubled gift", 5.1f, true, 30, 0)]
    public void Closing_the_game_at_the_end_of_a_video_costs_no_reward(string reward, float seconds, bool collects, int coins, int hints)
    {
        // The reward is earned after five seconds: at 3 the video offers only to leave without it,
        // at 5.1 to collect. From then on it must be paid whether or not the player still
        // collects. The gift itself is 15 coins in any case, and the full video makes it 30.
        this.LoadVideo();
        this.OpenLevel();
        if (reward == "free coins")
            PopupManager.Show("StorePopup");
        if (reward == "a doubled gift")
            PopupManager.Show(DailyClearPopupHandler.Name, DailyClearPopupHandler.Zone.CLEAR_20TIMES);
        Pass(2);
        Click(reward switch { "hint" => "video", "free coins" => "Free coins", _ => "x2" });
        Pass(seconds);
        if (collects)
            Click(seconds > 5 ? "Collect" : "Leave without it");
        App.End();

        for (var start = 0; start < 2; start++) // it is paid once
        {
            Kill(Disk);
            this.StartForPlay();
            Assert.Equal(100 + coins, Wallet.GetItemCount(ItemIds.Coin));
            Assert.Equal(hints, this.OpenLevel().Board.boxHintRootWidgets.Count(static outline => outline.usedHint));
            App.End();
        }
    }

    void FinishDailyRun()
    {
        var page = this.OpenDailyRun();
        // With two puzzles already counted, a single solve makes it three and finishes the run.
        Director.SetTodayDailyAheadCount("Daily1", 2);
        this.Solve(page.Board);
    }

    void WatchInShop()
    {
        this.LoadVideo();
        PopupManager.Show("StorePopup");
        Watch("Free coins");
    }

    void WatchAfterShop()
    {
        this.LoadVideo();
        CoinVideo.Offer(DailyClearPopupHandler.Zone.STORE_REWARD);
        Watch("Watch");
    }

    /// <summary>
    /// 5.1 seconds is just beyond the five after which "Collect" appears. The last second lets the
    /// reward arrive.
    /// </summary>
    void Watch(string button)
    {
        Click(button);
        Pass(5.1f);
        Click("Collect");
        Pass(1);
    }

    /// <summary>
    /// CopyDisk(0) can serve only once for a folder, since CopyTo throws when the file is already
    /// there.
    /// </summary>
    void KillAndRestart() => RestartOn(CopyDisk(0));

    static string CopyDisk(int number)
    {
        var left = Directory.CreateDirectory(FormattableString.Invariant($"{Disk}-left{number}")).FullName;
        // SQLite can build its -shm index again from the write-ahead log, so that file is left out
        // while the log is copied along.
        foreach (var file in new DirectoryInfo(Disk).GetFiles())
            if (!file.Name.EndsWith("-shm", StringComparison.Ordinal))
                file.CopyTo(Path.Combine(left, file.Name));
        return left;
    }

    /// <summary>
    /// Makes the stored data readable but doesn't call StartForPlay(), so a test can look at them
    /// before a start changes anything.
    /// </summary>
    void RestartOn(string left)
    {
        Kill(left);
        DataContainer.SetPostfix("MASTER");
    }
}
