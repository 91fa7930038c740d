/*
 * These tests cover the gift of 15 coins at the end of a run or for other achievements, from
 * winning it to its payment. DailyReward.Won creates a gift that is owed, Take pays it once or
 * doubled, and PayOwed settles what is still waiting. The popup does this for the player, and Open
 * shows it for a given zone. The central rule is that a gift is paid exactly once, whether the
 * player clicks, escapes, watches a video or the game stops midway.
 */
using Cellora.Analytics;
using Cellora.CloudSave;
using Cellora.Quests;
using Cellora.Store;
using static Cellora.Quests.DailyClearPopupHandler;

namespace Cellora.Game.Tests;

public sealed class DailyGiftTests : QuestTest
{
    /// <summary>
    /// The zone decides two things separately: CLEAR_20TIMES offers the video but finishes no mode,
    /// and STORE_REWARD does neither.
    /// </summary>
    [Theory]
    [InlineData(Zone.DAILY_PUZZLE, true, true)]
    [InlineData(Zone.TIMEATTACK_4, true, true)]
    [InlineData(Zone.CLEAR_20TIMES, false, true)]
    [InlineData(Zone.STORE_REWARD, false, false)]
    internal void Only_the_end_of_a_run_finishes_a_mode(Zone zone, bool finishes, bool canDouble)
    {
        this.StartAds();
        var quest = UseQuests("daliyclear 1")[0];
        List<string> uploads = [];
        // The handler gathers the names of uploaded snapshots, and it must be attached before the
        // popup opens to catch what the opening sends.
        ImprintaExtern.OnUploadClientData += snapshots => uploads.AddRange(snapshots.Keys);
        Open(zone, seconds: 3);

        Assert.Equal(finishes, uploads.Contains("usergamedata"));
        Assert.Equal(canDouble, Sight.Shows("x2"));
        Assert.Equal((finishes, finishes), (DailyMode.Easy.Review().IsCleared, quest.record.isClear));
        // No save marker may be left behind once the popup is up.
        Assert.False(Preferences.Has(SaveMarker.Key));
    }

    /// <summary>
    /// Half a second falls early in the popup's appearance, three seconds later on. The last row
    /// adds two clicks before the back key, three attempts to be paid in all.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 0)]
    [InlineData(3, 0)]
    [InlineData(3, 2)]
    public void The_back_key_and_double_clicks_pay_once_at_any_moment(float seconds, int clicks)
    {
        // A popup underneath shows whether the clicks and the back key close more than the gift.
        PopupManager.Show("InstantMessagePopup", "below");
        Pass(0.5f);
        Open(Zone.DAILY_PUZZLE, seconds);
        for (var i = 0; i < clicks; i++)
            Click(Sight.PointOf("OK"));
        PressEscape();
        Pass(4);

        Assert.Equal((StartingCoins + 15, 1), (Coins, Catalogue.userdata.record.dailyClearCount));
        Assert.IsType<InstantMessagePopupHandler>(PopupManager.CurrentPopup);
    }

    /// <summary>
    /// After one second the video is left early and the gift stays at 15; after 5.1 seconds it
    /// counts as watched and gives 30.
    /// </summary>
    [Theory]
    [InlineData(1, "Leave without it", 15)]
    [InlineData(5.1f, "Collect", 30)]
    public void Only_a_watched_video_doubles_it(float seconds, string button, int paid)
    {
        this.StartAds();
        Open(Zone.BRAIN_PUZZLE, seconds: 3);
        Click("x2");
        Pass(seconds);
        Click(button);
        Pass(1);
        Assert.Contains(FormattableString.Invariant($"{paid} NEW COINS!"), Sight.Texts);
        Click(Sight.PointOf("OK"));
        Pass(4);

        Assert.Equal(StartingCoins + paid, Coins);
        Assert.Null(PopupManager.CurrentPopup);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void It_is_there_also_when_the_analytics_service_is_not_or_fails(bool isAvailable)
    {
        IMobileAnalytics.Current = new ScriptedMobileAnalytics { IsBroken = true };
        FirebaseInitializer.FinishCheck(isAvailable);
        // Only an available service is sent events, so only then does the broken one report an
        // error.
        if (isAvailable)
            ExpectError("takes no events");
        Open(Zone.DAILY_PUZZLE, seconds: 3);
        Assert.Contains("15 NEW COINS!", Sight.Texts);
        Click("OK");
        Assert.Equal(StartingCoins + 15, Coins);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Its_halos_pulse_until_it_goes_but_not_for_players_who_prefer_less_motion(bool prefersLess)
    {
        Device.PrefersLessMotion = prefersLess;
        Open(Zone.DAILY_PUZZLE, seconds: 10);
        // After ten seconds the entrance is over, so what still moves is the halos.
        Assert.Equal(prefersLess, App.IsCalm);
        // The popup is closed but not destroyed, so the pulse has to be stopped explicitly; it
        // wouldn't end with its object.
        PopupManager.Close(destroy: false);
        Pass(3);
        Assert.True(App.IsCalm);
    }

    /// <summary>
    /// Doubling turns Earn into Earn_ad and 15 into 30. WATCH_ADS and STORE_REWARD are logged as
    /// Earn_ad even when taken once, and NORMAL leaves no record.
    /// </summary>
    [Theory]
    [InlineData(Zone.DAILY_PUZZLE, false, "Earn daily_mission 15")]
    [InlineData(Zone.BRAIN_PUZZLE, true, "Earn_ad daily_brain 30")]
    [InlineData(Zone.WATCH_ADS, false, "Earn_ad playscene 15")]
    [InlineData(Zone.STORE_REWARD, false, "Earn_ad shop 15")]
    [InlineData(Zone.NORMAL, false, null)]
    internal void The_coin_log_tells_where_a_gift_came_from(Zone zone, bool twice, string? logged)
    {
        var events = RecordedEvents.Listen();

        DailyReward.Won(zone).Take(twice);

        var records = events.Of(CommonLogConstants.LedgerwickInfoEventName);
        // SingleOrDefault gives null without a record and throws on two, so it also rules out
        // double logging.
        Assert.Equal(logged, records.Select(static record => $"{record[1]} {record[2]} {record[5]}").SingleOrDefault());
    }

    [Fact]
    public void A_gift_that_is_won_while_another_waits_takes_nothing_from_it()
    {
        // The array is built completely before the loop starts, so both gifts are waiting when the
        // first is taken.
        foreach (var gift in (DailyReward[])[DailyReward.Won(Zone.STORE_REWARD), DailyReward.Won(Zone.CLEAR_20TIMES)])
            gift.Take(twice: false);
        Assert.Equal(StartingCoins + 30, Coins);
    }

    [Fact]
    public void A_gift_that_was_paid_while_it_waited_offers_no_video_that_would_bring_nothing()
    {
        this.StartAds();
        var gift = DailyReward.Won(Zone.CLEAR_20TIMES);
        // The debt is settled before the popup opens, so the OK below must add nothing to the 15
        // coins.
        DailyReward.PayOwed();
        PopupManager.Show(Name, gift);
        Pass(3);
        Assert.False(Sight.Shows("x2"));
        Click("OK");
        Pass(2);
        Assert.Equal((null, StartingCoins + 15), (PopupManager.CurrentPopup, Coins));
    }

    [Fact]
    public void A_game_that_stops_at_any_moment_has_paid_once_after_its_next_start()
    {
        Restart(Disk, null);
        Open(Zone.DAILY_PUZZLE, seconds: 0.1f);
        // This copy is the game stopped before OK. The gift must already be noted on disk by then,
        // or the restart couldn't pay it.
        List<string> disks = [CopyDisk()];
        Wallet.ItemChangedCallback += (_, _) => disks.Add(CopyDisk());
        Click("OK");

        // Each copy is started anew, and both must come to 15: the first pays what was owed, the
        // second must not pay again. Two results also mean that the wallet changed only once.
        Assert.Equal([15, 15], disks.Select(disk =>
        {
            Restart(disk, null);
            return Coins - StartingCoins;
        }));
    }

    void Open(Zone zone, float seconds)
    {
        // The popup credits the run to the current package, so that has to be set before it is
        // shown.
        Catalogue.currentPackage = DailyChoice.FindDailyPackage("Daily1");
        PopupManager.Show(Name, zone);
        Pass(seconds);
    }
}
