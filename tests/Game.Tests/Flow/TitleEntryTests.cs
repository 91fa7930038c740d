using Cellora.Ads;
using Cellora.CloudSave;
using Cellora.Flow;
using Cellora.Net;
using Cellora.Quests;
using Cellora.Shop;
using Cellora.Store;

namespace Cellora.Game.Tests;

public sealed class TitleEntryTests : TitleTest
{
    [Fact]
    public void A_newcomer_gets_the_tutorial_once_and_no_news_of_the_past()
    {
        this.StartForTitle();
        Catalogue.tutorialdata.record.isFirst = true;
        Catalogue.options.record.currentVersion = "0.1";
        SwitchOnNoticesOfThePast();
        Watch("TutorialPopup");
        this.OpenTitle();
        Assert.True(Catalogue.tutorialdata.record.isFirst, "Whoever closes the game now would never get it again.");
        CloseAll();
        ComeBack();
        CloseAll();

        Assert.Equal([("TutorialPopup", true)], Opened);
        Assert.Equal(Profile.CurrentVersion, Catalogue.options.record.currentVersion);
        Assert.DoesNotContain("New", Sight.Texts);
        Assert.False(Preferences.Has(SaveMarker.Key));
    }

    [Theory]
    [InlineData(false, "NoticePopup DailyPuzzlePopup BundleBuyPopup")]
    [InlineData(true, "NoticePopup DataSyncNoticePopup DailyPuzzlePopup InstantMessagePopup BundleBuyPopup")]
    public void After_an_update_the_popups_come_in_their_order_and_only_once(bool hasPast, string popups)
    {
        this.StartForTitle(6, 5); // a Saturday
        Catalogue.options.record.currentVersion = "0.1";
        IntroSceneHandler.IsDaily = true;
        if (hasPast)
            SwitchOnNoticesOfThePast();
        Watch(popups.Split(' '));
        this.OpenTitle();
        CloseAll();
        ComeBack();
        CloseAll();

        Assert.Equal(popups.Split(' '), OpenedNames);
        Assert.False(Catalogue.userdata.record.isFirstVersion);
        Assert.DoesNotContain(Catalogue.quests, QuestBook.IsNew); // the player of before never opened them
    }

    [Fact]
    public void A_player_who_goes_back_to_an_older_version_reads_of_no_new_one()
    {
        this.StartForTitle();
        Catalogue.options.record.currentVersion = "99.0.0";
        Watch("NoticePopup");
        this.OpenTitle();
        CloseAll();
        Assert.Empty(OpenedNames);
        Assert.Equal(Profile.CurrentVersion, Catalogue.options.record.currentVersion);
    }

    [Fact]
    public void After_an_update_only_what_came_with_it_is_marked_as_new_whatever_an_older_game_has_saved()
    {
        this.StartForTitle();
        var older = ImprintaHelper.GetAllClientDataObjects();
        this.OpenTitle();
        PlayHarness.Package("Basic2").record = new();
        Catalogue.quests[4].record = new();
        Catalogue.options.record.currentVersion = "0.1";
        ComeBack();
        CloseAll();
        Assert.True(ImprintaHelper.SaveToClient(older));
        Assert.Equal([Catalogue.quests[4]], Catalogue.quests.Where(QuestBook.IsNew));
        PageManager.ChangeImmediate(PackageSceneHandler.PageName, false);
        Assert.Single(Sight.Texts, "New");
    }

    [Fact]
    public void A_player_of_before_is_asked_once_to_connect_again()
    {
        Preferences.Set("lastPlayed", "01/01/2027 00:00:00");
        this.StartForTitle();
        Configuration.Set(PastVersionNotices.ReconnectSetting, Profile.CurrentVersion);
        Watch("DataSyncFailPopup");
        this.OpenTitle();
        CloseAll();
        ComeBack();
        CloseAll();
        Assert.Equal(["DataSyncFailPopup"], OpenedNames);
    }

    [Theory]
    [InlineData("http://127.0.0.1:1", false, true)]
    [InlineData("http://127.0.0.1:1", true, false)]
    [InlineData(Addresses.Off, false, false)]
    public void The_way_to_the_cloud_save_is_marked_only_where_that_is_a_backup(string server, bool isBuiltIn, bool isBackup)
    {
        this.StartForTitle();
        Addresses.UseServer(server, isBuiltIn);
        AgreeToTerms();
        this.OpenTitle();
        Assert.Equal(isBackup, Marked<MenuButton>());
        PopupManager.Show("SettingPopup");
        Pass(0.5f);
        Assert.Equal(isBackup, Marked<SmallButton>());

        static bool Marked<T>() where T : Element => Scenes.FindAll<Badge>().Exists(static badge => badge.Parent is T);
    }

    [Fact]
    public void Coming_back_catches_up_on_milestones_and_on_a_wish_for_fewer_ads()
    {
        this.StartForTitle();
        this.RunAds();
        this.OpenTitle();
        MenuSamples.Progress("ColorA", 25);
        LowMemoryHandler.SetProhib = true;
        ComeBack();
        Assert.True(Preferences.Has("pkg_003_lvl_025_check"));
        Assert.Equal((AdManagerMode.Banner | AdManagerMode.Video, false), (AdManager.Instance!.Mode, LowMemoryHandler.SetProhib));
    }

    [Fact]
    public void Hints_of_an_earlier_version_are_exchanged()
    {
        this.StartForTitle();
        Wallet.Gain(ItemIds.Hint, 2, "test");
        Watch("MigratePopup", "MigrateCompletePopup");
        this.OpenTitle();
        CloseAll();
        Assert.Equal(["MigratePopup", "MigrateCompletePopup"], OpenedNames);
    }

    [Fact]
    public void Packages_open_by_stars_as_news_and_by_a_purchase_at_once_but_never_before_their_update()
    {
        this.StartForTitle();
        var byStars = Catalogue.packages.Where(static package => UnLockReporter.StarsToCollect(package) > 0)
            .OrderBy(UnLockReporter.StarsToCollect).ToArray();
        var (earned, bought, future) = (byStars[0], byStars[^2], byStars[^1]);
        future.updateNumber = int.MaxValue;
        EarnStars(UnLockReporter.StarsToCollect(earned)!.Value);
        this.OpenTitle();
        Assert.Equal((false, true, true), (earned.record.isLocked, earned.record.isNewUnlock, bought.record.isLocked));

        Wallet.Gain(ItemIds.UnlockAllPackages, 1, "test");
        Assert.Equal((false, false, true), (bought.record.isLocked, bought.record.isNewUnlock, future.record.isLocked));
    }

    [Theory]
    [InlineData(119, false, true)]
    [InlineData(120, false, false)]
    [InlineData(0, true, false)]
    public void The_rotate_mode_opens_by_stars_or_by_its_item(int stars, bool isBought, bool isLocked)
    {
        this.StartForTitle();
        EarnStars(stars);
        this.OpenTitle();
        if (isBought)
            Wallet.Gain(ItemIds.RotateMode, 1, "test");
        Assert.Equal(isLocked, Catalogue.userdata.record.isRotateLocked);
        Assert.Equal(isLocked, Sight.Reach("icon_lock") is not null);
    }

    [Fact]
    public void Gifts_come_latest_first_and_one_that_arrives_meanwhile_is_not_lost()
    {
        this.StartForTitle();
        Watch("PushGiftPopup");
        ControlCenter.Msg[] gifts = [Gift("5"), Gift("none"), Gift("7"), Gift("9")];
        Director.PushMessages.AddRange(gifts[..3]);
        this.OpenTitle();
        Director.PushMessages.Insert(0, gifts[3]);
        CloseAll();
        Assert.Equal([gifts[3], gifts[1]], Director.PushMessages);

        ComeBack();
        CloseAll();
        Assert.Equal([gifts[2], gifts[0], gifts[3]], Opened.Select(static popup => popup.Param));

        static ControlCenter.Msg Gift(string amount) =>
            new() { title = "For you", desc = "Enjoy", item = ItemIds.Coin, amount = amount };
    }

    [Fact]
    public void A_gift_that_each_return_brings_again_waits_once_until_its_popup_has_closed()
    {
        this.StartForTitle();
        Watch("PushGiftPopup");
        Return(amount: ""); // the service mends them later
        Return();
        Return();
        this.OpenTitle();
        StepUntil(() => Opened.Count == 1);
        Return();
        CloseAll();
        Assert.Equal(["b", "a"], Shown());

        Return();
        ComeBack();
        CloseAll();
        Assert.Equal(["b", "a", "b", "a"], Shown());

        static void Return(string amount = "5")
        {
            foreach (var idx in new[] { "a", "b" })
                Director.OnPushMessageArrived(
                    new() { idx = idx, title = "For you", desc = "Enjoy", item = ItemIds.Coin, amount = amount });
        }

        IEnumerable<string?> Shown() => Opened.Select(static popup => ((ControlCenter.Msg)popup.Param!).idx);
    }

    [Fact]
    public void The_special_sale_opens_by_itself_once_and_its_button_goes_with_the_purchase()
    {
        this.StartForTitle();
        PromotionPlanner.Schedules = [new() { type = PromotionPlanner.Discount }];
        Watch("SpecialSalePopup");
        this.OpenTitle();
        CloseTop(false);
        ComeBack();
        Pass(0.3f);
        Assert.Single(Opened);

        Click("icon_sale");
        CloseTop(true);
        Assert.Equal(2, Opened.Count);
        Assert.Null(Sight.Reach("icon_sale"));
    }

    [Fact]
    public void A_quest_that_was_fulfilled_unnoticed_is_completed()
    {
        this.StartForTitle();
        var quest = Catalogue.quests.First(static quest => quest.successmethod == QuestMethod.Move);
        Catalogue.userdata.record.allMoveCount = QuestProgress.Of(quest).Target;
        this.OpenTitle();
        StepUntil(() => quest.record.isClear);
    }

    [Theory]
    [InlineData(1080, 2340, 0, -550.4f)]
    [InlineData(1080, 2340, 168, -450.84f)]
    [InlineData(768, 1024, 0, -480)]
    public void The_buttons_follow_a_tall_window_and_stand_on_the_banner(int width, int height, int banner, float fromMiddle)
    {
        var scale = Math.Min(width / 640f, height / 960f);
        Assert.Equal(fromMiddle, new TitleLayout(height / scale, banner / scale).BottomBlock - height / scale / 2, 0.01f);
    }

    [Fact]
    public void The_lowest_names_stand_clear_of_the_banner_in_a_wide_window()
    {
        OpenSample("Title");
        Screen.Resize(1280, 720);
        Pass(0.05f);
        var foot = Sight.PointOf("Ranking").Y - Fonts.Caption.Size / 2 * Screen.Scale;
        Assert.True(foot >= PageFrame.BannerHeight * Screen.Scale + 10, $"{foot}");
    }

    [Fact]
    public void The_side_buttons_stay_clear_of_the_play_buttons_at_every_height()
    {
        OpenSample("TitleInSummer");
        for (var height = 960; height <= 1400; height += 20)
        {
            Screen.Resize(640, height);
            Pass(0.05f);
            Assert.True(Sight.PointOf("More").Y - Sight.PointOf("continue").Y > 60 + 12, $"at a height of {height}");
        }
    }

    static void SwitchOnNoticesOfThePast()
    {
        Configuration.Set(PastVersionNotices.DataSyncSetting, true);
        Configuration.Set(PastVersionNotices.MultiplayEndSetting, "0.1");
        Configuration.Set(PastVersionNotices.ReconnectSetting, Profile.CurrentVersion);
    }
}
