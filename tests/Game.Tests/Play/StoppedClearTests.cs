using Cellora.Flow;
using Cellora.Quests;
using Cellora.Store;

namespace Cellora.Game.Tests;

/// <summary>The process is killed in the very frame of a clear: only what is on the disk by then comes along.</summary>
public sealed class StoppedClearTests : GameTest
{
    public StoppedClearTests()
    {
        Preferences.UseFolder(Disk);
        this.StartForPlay();
    }

    static string Disk => Path.Combine(Device.DataFolder, "first");

    static Data.Package Novice => PlayHarness.Package("Novice");

    [Fact]
    public void The_star_is_kept_with_all_that_it_opens()
    {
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
    public void A_puzzle_of_a_run_is_counted_before_its_celebration()
    {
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
        Director.TodayBrainAheadCount = 2;
        Director.SetTodayDailyAheadCount("Daily1", 2);
        var coins = Wallet.GetItemCount(ItemIds.Coin);
        this.Solve(page.Board);
        KillAndRestart();
        this.StartForPlay();

        Assert.Equal(coins + DailyReward.RewardCoinCount, Wallet.GetItemCount(ItemIds.Coin));
    }

    void KillAndRestart()
    {
        var left = Directory.CreateDirectory(Disk + "-left").FullName;
        foreach (var file in new DirectoryInfo(Disk).GetFiles())
            if (!file.Name.EndsWith("-shm", StringComparison.Ordinal))
                file.CopyTo(Path.Combine(left, file.Name));
        App.Reset();
        Clock.Wall = Time;
        Preferences.UseFolder(left);
        DataContainer.SetPostfix("MASTER");
    }
}
