/*
 * Runs the whole game up to the title page and meets ads through the shop, purchases and levels,
 * so it checks payment and peace from ads as a player has them. Start sets the date, starts the
 * game, and stores a profile with the wanted number of cleared levels. Tests then click through
 * popups and scenes and read the wallet and the event counters. Clicks and waits must follow the
 * order of the screens, since each one needs the popup before it.
 */
using Cellora.Ads;
using Cellora.Analytics;
using Cellora.Flow;
using Cellora.Quests;
using Cellora.Store;

namespace Cellora.Game.Tests;

/// <summary>Ads as the whole game asks for them, with the shipped zones, levels and shop.</summary>
public sealed class AdsInGameTests : AdTest
{
    const int Hour = 3600;

    static int Coins => Wallet.GetItemCount(ItemIds.Coin);

    /// <summary>
    /// A second reward and close after the first pair must not pay again, and a reward a full
    /// second after the close pays nothing.
    /// </summary>
    [Theory]
    [InlineData("open reward close", true)]
    [InlineData("open close reward", true)]
    [InlineData("open reward close reward close", true)]
    [InlineData("open away vanish back 3 close", true)]
    [InlineData("open close 1 reward", false)]
    [InlineData("fail", false)]
    [InlineData("11", false)]
    public void The_shop_pays_once_for_a_watched_video_and_for_no_other(string script, bool pays)
    {
        Start();
        // Keeps the ad from opening by itself, so that the script alone decides what happens.
        Network.OnShow = _ => { };
        var before = Coins;
        Click("coinBar");
        Click("Free coins");
        Play(script);
        // Only a paid video brings a dialog to confirm; waiting for one in the other rows would
        // find nothing to click.
        if (pays)
            Click("OK");
        StepUntil(static () => PopupManager.CurrentPopup?.GetName() == "StorePopup" && !PopupManager.IsChanging);

        Assert.Equal(before + (pays ? DailyReward.RewardCoinCount : 0), Coins);
        Assert.Equal(pays ? 1 : 0, ActionEventManager.GetActionEvent(AEO_Events.VIDEO)!.Value);
        AssertGameIsBack();
    }

    [Fact]
    public void Without_fill_the_shop_offers_no_video()
    {
        Network.Fills = false;
        Start();
        Click("coinBar");
        // Waits for another text of the shop, so that the missing offer is not just a popup that
        // has yet to appear.
        StepUntil(() => Sight.Shows("Restore"));
        Assert.DoesNotContain("Free coins", Sight.Texts);
    }

    [Fact]
    public void A_purchase_stops_the_ads_once_and_later_coins_raise_no_warning()
    {
        Start();
        var purchase = Ledgerwick.Purchase("coin120");
        // The purchase completes only after the player has answered the popup, so the click comes
        // before Finish.
        Click("Take it");
        Finish(purchase);
        Wallet.Gain(ItemIds.Coin, 10, "test");
        Step();

        Assert.False(AdManager.Instance!.Running);
        Assert.Empty(Warnings);
    }

    [Fact]
    public void A_beginner_has_peace_also_after_a_cancelled_purchase_and_up_to_the_hundredth_level()
    {
        Start(cleared: 99);
        var purchase = Ledgerwick.Purchase("coin120");
        Click("Cancel");
        Finish(purchase);
        // An hour rules out an interval as the reason; with 99 levels cleared, one is still
        // missing.
        Time.Advance(Hour);
        Assert.False(IsDue);

        // The hundredth cleared level ends the peace.
        this.Solve(this.OpenLevel("ExpertB").Board);
        StepUntil(() => IsDue);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void After_a_restart_only_who_has_never_paid_meets_ads(bool hasPaid)
    {
        var disk = Path.Combine(Device.DataFolder, "disk");
        Preferences.UseFolder(disk);
        // The first run only has a store, which is enough to put a purchase on the disk for the
        // second.
        this.StartStore(new ScriptedStore());
        if (hasPaid)
            Finish(Ledgerwick.Purchase("coin120"));
        Restart(disk);
        Start(cleared: 100);
        Time.Advance(Hour);

        this.OpenLevel("ExpertB");
        Click("back");
        // Leaves time for the short delay before an interstitial, which is asked for on the way
        // out of the level.
        Pass(2);
        Assert.Equal((!hasPaid, !hasPaid), (Network.Banner is { IsVisible: true }, Network.IsAdInGameWindow));
        // Null for a payer, who sees no ad; for others the scene changes only once the ad is
        // closed.
        Network.Shown?.Close();
        StepUntil(static () => SceneBridge.CurrentSceneName() == "LevelScene" && !SceneBridge.IsChanging);
        AssertGameIsBack();
        // False for both, but for different reasons: one has paid, the other has just seen an ad
        // and the interval runs.
        Assert.False(IsDue);
        Assert.Equal(hasPaid ? 0 : 1, ActionEventManager.GetActionEvent(AEO_Events.INTERSTITIAL)!.Value);
    }

    /// <summary>Up to the title page, for a player who has seen all tutorials.</summary>
    void Start(int cleared = 0)
    {
        Time.Set(new DateTime(2027, 9, 15)); // no season has news for the title page
        StartWholeGame();
        Platform.IsTOSAgreed = true;
        DailySamples.WinStars(cleared);
        DataContainer.Data.tutorialdata.SaveMarked("test", static shown => shown.isFirst = shown.isFirstRotate = false);
        DataContainer.Data.options.SaveMarked("test", static options => options.currentVersion = Profile.CurrentVersion);
        // Waits until the scene change is over, as a click during it could miss its target.
        StepUntil(static () => SceneBridge.CurrentSceneName() == Director.TitlePage && !SceneBridge.IsChanging);
        Pass(0.5f);
    }
}
