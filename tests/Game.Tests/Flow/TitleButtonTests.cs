using Cellora.Account;
using Cellora.Flow;
using Cellora.Net;
using Cellora.Play;
using Cellora.Quests;
using Cellora.Settings;
using Cellora.Shop;
using Cellora.Store;

namespace Cellora.Game.Tests;

public sealed class TitleButtonTests : TitleTest
{
    [Theory]
    [InlineData("Daily", "DailyPuzzlePopup")]
    [InlineData("Rotate", "RotateUnLockPackagePopup")]
    [InlineData("Settings", "SettingPopup")]
    [InlineData("Shop", "StorePopup")]
    [InlineData("Team", "DataSyncFailPopup")]
    [InlineData("Ranking", "DataSyncFailPopup")]
    [InlineData(null, "ExitPopup")]
    public void Without_stars_and_network_each_button_still_answers(string? button, string popup)
    {
        this.StartForTitle();
        Device.IsOnline = false;
        Watch(popup);
        this.OpenTitle();
        Pass(0.7f);
        if (button is null)
            PressEscape();
        else
            Click(button);
        CloseAll();
        Assert.Equal([popup], OpenedNames);
    }

    [Theory]
    [InlineData("Play", PackageSceneHandler.PageName)]
    [InlineData("Rotate", PackageSceneHandler.PageName)]
    [InlineData("Summer", LevelSceneHandler.PageName)]
    [InlineData("Team", "SocialScene")]
    [InlineData("Ranking", "SocialScene")]
    public void A_mode_that_is_open_leads_to_its_page(string button, string page)
    {
        OpenSample("TitleInSummer");
        Wallet.Gain(ItemIds.RotateMode, 1, "test");
        MenuSamples.Progress("SummerA", 0);
        Click(button);
        StepUntil(() => SceneBridge.CurrentSceneName() == page && !SceneBridge.IsChanging);
        Assert.Equal(button != "Rotate", Catalogue.userdata.record.isFirstOpenedRotate);
    }

    [Fact]
    public void The_summers_package_is_only_entered_once_it_is_bought()
    {
        OpenSample("TitleInSummer");
        Click("Summer");
        Click("close");
        Pass(1.5f);
        Assert.Equal(Director.TitlePage, SceneBridge.CurrentSceneName());

        Click("Summer");
        Click("buy");
        Click("Take it");
        StepUntil(static () => Sight.Shows("0 of 40 solved") && !SceneBridge.IsChanging);
        PressEscape();
        StepUntil(static () => Sight.Shows("Premium"));
    }

    [Theory]
    [InlineData("Team")]
    [InlineData("Ranking")]
    public void After_a_memory_warning_the_social_page_stays_shut(string button)
    {
        OpenSample("Title");
        Device.IsOnline = true;
        App.LowMemory.Raise(MemoryUse.Now);
        Click(button);
        StepUntil(static () => Sight.Shows("Low Memory."));
        Assert.False(SceneBridge.IsChanging);
    }

    [Fact]
    public void After_a_maintenance_the_team_button_logs_in_first_and_frees_the_screen_if_that_fails()
    {
        this.StartForTitle();
        Device.IsOnline = true;
        Watch("DataSyncFailPopup");
        this.OpenTitle();
        (TaloranHelper.CurrentState, TaloranHelper.IsInitFailedByServiceUnavailable) = (LoginState.Disconnected, true);
        Click("Team");
        CloseTop();
        Assert.Equal([("DataSyncFailPopup", SYNC_MESSAGE.NO_NETWORK)], Opened);
        Assert.Equal((Director.TitlePage, false), (SceneBridge.CurrentSceneName(), ScreenLock.IsLock));
    }

    [Fact]
    public void Only_a_tester_sees_the_data_set_and_a_click_keeps_its_name()
    {
        OpenSample("Title");
        Assert.False(Sight.Shows("Data Set"));
        Profile.IsEnableCheat = true;
        ComeBack();
        Click("Data Set : MASTER");
        Assert.Equal("MASTER", Preferences.GetText("DataSet"));
    }

    [Fact]
    public void Continue_is_there_once_a_level_was_begun_and_leads_into_it()
    {
        this.StartForTitle();
        this.OpenTitle();
        Assert.DoesNotContain("Continue", Sight.Texts);

        PlayHarness.SetLast(PlayHarness.Package("Novice"), 3);
        ComeBack();
        Click("Continue");
        StepUntil(static () => SceneBridge.CurrentSceneName() == PlaySceneHandler.PageName);
        Assert.Same(PlayHarness.Package("Novice").levels[3], Catalogue.currentLevel);
    }

    [Fact]
    public void A_package_that_Continue_leads_into_is_no_news_any_more()
    {
        this.StartForTitle();
        var package = MenuSamples.Progress("Basic2", 0);
        package.record.isNewUnlock = true;
        PlayHarness.SetLast(package);
        this.OpenTitle();
        (Catalogue.userdata.record.isFirstVersion, package.record.isNew) = (false, true);
        Assert.Equal(["New", "!", "icon_lock_open"], Marks());

        ComeBack();
        Click("Continue");
        StepUntil(static () => SceneBridge.CurrentSceneName() == PlaySceneHandler.PageName && !SceneBridge.IsChanging);
        Assert.Empty(Marks());

        string[] Marks()
        {
            PageManager.ChangeImmediate(PackageSceneHandler.PageName, false);
            Pass(0.5f);
            return Array.FindAll(["New", "!", "icon_lock_open"], static mark => Sight.Reach(mark) is not null);
        }
    }

    [Fact]
    public void Continue_goes_no_further_than_a_sync_has_left_open()
    {
        this.StartForTitle();
        var package = PlayHarness.Package("Novice");
        package.levels[0].record.isClear = true;
        foreach (var level in package.levels)
            level.record.locked = level.num > 1;
        package.record.isLocked = false;
        (Catalogue.options.record.quickPackageName, Catalogue.options.record.quickLevelIndex) = (package.name, 3);
        this.OpenTitle();
        Click("Continue");
        StepUntil(static () => SceneBridge.CurrentSceneName() == PlaySceneHandler.PageName);
        Assert.Same(package.levels[1], Catalogue.currentLevel);
    }

    /// <summary>Also after the result card was left, with a finished package, and when an update has dropped or shortened one.</summary>
    [Theory]
    [InlineData("Basic2", 2, "Basic2", 5)]
    [InlineData("ColorA", 0, "ColorA", 0)] // though an earlier package isn't finished
    [InlineData("Novice", 19, "Basic2", 5)]
    [InlineData("Basic2", 5000, "Basic2", 5)]
    [InlineData("Dropped", 3, "Basic2", 5)]
    [InlineData("ExpertB", 0, "Basic2", 5)] // locked again by a sync
    public void Continue_always_has_something_to_play(string last, int level, string package, int next)
    {
        this.StartForTitle();
        MenuSamples.Progress("Novice", PlayHarness.Package("Novice").levels.Length);
        MenuSamples.Progress("Basic2", 5);
        (Catalogue.options.record.quickPackageName, Catalogue.options.record.quickLevelIndex) = (last, level);
        if (last == "Dropped")
            ExpectError("intro scene package index is out of range-1, pack name : Dropped");
        this.OpenTitle();
        Click("Continue");
        StepUntil(static () => SceneBridge.CurrentSceneName() == PlaySceneHandler.PageName);
        Assert.Equal((package, next), (Catalogue.currentPackage!.name, Catalogue.currentLevel!.num));
    }

    /// <summary>Two levels of the first package's replay are solved again.</summary>
    [Theory]
    [InlineData("Novice", 1, "Novice", 2)] // whoever is at it goes on with it
    [InlineData("Basic2", 19, "ColorA", 4)]
    [InlineData("ColorA", 3, "ColorA", 4)]
    [InlineData("Basic2", 19, "Novice", 2, true)]
    public void Continue_leads_back_to_a_replay_only_when_nothing_else_is_left(
        string last, int level, string package, int next, bool isAllSolved = false)
    {
        this.StartForTitle();
        if (isAllSolved)
            EarnStars(int.MaxValue);
        MenuSamples.Progress("Novice", 20);
        MenuSamples.Progress("Basic2", 20);
        MenuSamples.Progress("ColorA", isAllSolved ? 40 : 4);
        LevelProgress.MarkForReplay(PlayHarness.Package("Novice"));
        Array.ForEach(PlayHarness.Package("Novice").levels[..2], static again => again.record.isReplaying = false);
        PlayHarness.SetLast(PlayHarness.Package(last), level);
        this.OpenTitle();
        Click("Continue");
        StepUntil(static () => SceneBridge.CurrentSceneName() == PlaySceneHandler.PageName);
        Assert.Equal((package, next), (Catalogue.currentPackage!.name, Catalogue.currentLevel!.num));
    }

    [Theory]
    [InlineData(2, 2)]
    [InlineData(0, 5)] // in another package than the last one
    public void Continue_leads_back_to_a_solved_level_that_was_played_last_and_is_under_way_again(int unfinished, int next)
    {
        this.StartForTitle();
        MenuSamples.Progress("Novice", PlayHarness.Package("Novice").levels.Length);
        MenuSamples.Progress("Basic2", 5);
        var level = PlayHarness.Package("Basic2").levels[unfinished];
        PlayHarness.SetLast(PlayHarness.Package(unfinished == 0 ? "Novice" : "Basic2"), unfinished);
        UnfinishedLevels.Keep(level, new(0, 0, [], [], [], []), hasPaid: false, removers: 0);
        this.OpenTitle();
        Click("Continue");
        StepUntil(static () => SceneBridge.CurrentSceneName() == PlaySceneHandler.PageName);
        Assert.Equal(("Basic2", next), (Catalogue.currentPackage!.name, Catalogue.currentLevel!.num));
    }

    [Fact]
    public void Rate_and_more_open_their_addresses()
    {
        this.StartForTitle();
        var table = PlatformContext.ConfigurationTable;
        (table.store_address, table.more_games_address) = ("https://store.test/{0}", "https://games.test/all");
        this.OpenTitle();
        Click("More");
        Assert.Equal("https://games.test/all", Device.OpenedAddress);
        Click("Rate");
        Assert.Equal("https://store.test/games.cellora", Device.OpenedAddress);
        Assert.True(Catalogue.quests.First(static quest => quest.successmethod == QuestMethod.FiveStar).record.isClear);
    }

    [Fact]
    public void A_weak_device_has_no_teams_and_a_build_without_an_address_no_more_games()
    {
        Device.Memory = 2048;
        this.StartForTitle();
        this.OpenTitle();
        Assert.Empty(Sight.Texts.Intersect(["Team", "Ranking", "More", "Offer", "Summer"]));
        Assert.Equal(Screen.Width, Sight.PointOf("Settings").X + Sight.PointOf("Shop").X, 1f);
    }

    [Theory]
    [InlineData(2, 10, "VTSerialPopup VTSerialPopup VTSerialPopup VTBestDealPopup")]
    [InlineData(3, 30, "NewIAPPopup")]
    [InlineData(10, 26, "NewIAPPopup")]
    [InlineData(11, 23, "BFSerialPopup BFSerialPopup BFSerialPopup BFBestDealPopup")]
    [InlineData(12, 21, "XMasIAPPopup")]
    [InlineData(7, 20, "VTSerialPopup VTSerialPopup VTSerialPopup VTBestDealPopup VTBestDealPopup")]
    public void The_offer_button_leads_through_the_offers_of_its_season_and_then_goes(int month, int day, string popups)
    {
        this.StartForTitle(month, day);
        Watch([.. popups.Split(' ').Distinct()]);
        this.OpenTitle();
        var info = SeasonEventManager.Instance.CurrentEvent!.Info;
        foreach (var offer in info.StepIAPList.Concat(info.NormalIAPList))
        {
            Click("Offer");
            SeasonIAPPurchases.MarkPurchased(offer.ItemName);
            CloseTop();
            Step(0.3f);
            Pass(0.5f);
        }
        Assert.Equal(popups.Split(' '), OpenedNames);
        Assert.DoesNotContain("Offer", Sight.Texts);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void After_the_shop_only_a_video_watched_to_its_end_is_counted_and_rewarded(bool isWatched)
    {
        this.StartForTitle();
        this.RunAds();
        Watch("StorePopup", "VideoAdsPopup", "DailyClearPopup");
        this.OpenTitle();
        Click("Shop");
        CloseTop();
        CloseTop(true);
        Pass(isWatched ? 5.2f : 1);
        Click(isWatched ? "Collect" : "Leave without it");
        Pass(1);
        Assert.Equal(isWatched, OpenedNames.Contains("DailyClearPopup"));
        Assert.Equal(isWatched, DailyReward.Owed is { Zone: DailyClearPopupHandler.Zone.STORE_REWARD });
        Assert.Equal(isWatched ? 1 : 0, Preferences.GetInt("FIREBASE_REWARD_AD_COUNT"));
    }

    [Theory]
    [InlineData("nothing", true)]
    [InlineData("a coin more", false)]
    [InlineData("a video just seen", false)]
    [InlineData("no server time", false)]
    public void The_bubble_only_promises_coins_that_are_there_to_one_who_needs_them(string obstacle, bool isShown)
    {
        OpenSample("FreeCoinsBubble");
        if (obstacle == "a coin more")
            Wallet.Gain(ItemIds.Coin, 1, "test");
        if (obstacle == "a video just seen")
            FreeCoinsClock.Start();
        if (obstacle == "no server time")
            ServerTime.Instance.State = ServerTimeState.Invalid;
        ComeBack();
        Pass(0.5f);
        Assert.Equal(isShown, Sight.Texts.Contains("Free coins"));
        Assert.False(Preferences.Has(SpeechBubbleCtrl.LastSeenKey));
    }

    [Fact]
    public void On_the_level_page_the_bubble_comes_once_a_minute()
    {
        OpenSample("FreeCoinsBubble");
        SceneBridge.CloseCurrentPage();
        var bubble = new SpeechBubbleCtrl { HaveBundle = static () => false };
        Scenes.Add(new Canvas { bubble.Layout() });
        Pass(0.5f);
        Assert.Contains("Free coins", Sight.Texts);
        bubble.Refresh();
        Pass(0.5f);
        Assert.DoesNotContain("Free coins", Sight.Texts);

        for (var i = 0; i < 240; i++)
            Step(0.25f);
        Assert.Contains("Free coins", Sight.Texts);
    }
}
