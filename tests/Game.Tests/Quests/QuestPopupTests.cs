/*
 * These tests cover the quest list, the popup for rewards and the button that leads to them.
 * UseQuests replaces the catalogue's quests, QuestReporter completes some, and OpenList and
 * OpenReward bring up the popups for the tests to click through. QuestReward pays and marks its
 * quests together, once, even if it is taken again or the game stops in between. Other tests
 * follow the goal of a quest through QuestAction to a popup or page, and check that the badge
 * agrees with the list.
 */
using Cellora.Analytics;
using Cellora.CloudSave;
using Cellora.Flow;
using Cellora.Quests;
using Cellora.Store;

namespace Cellora.Game.Tests;

public sealed class QuestPopupTests : QuestTest
{
    [Fact]
    public void The_list_orders_released_quests_by_what_they_want_of_the_player()
    {
        // The quests are numbered from 100, so the position in this array is the number less 100.
        var quests = UseQuests("tutorial", "move 9", "crown 3", "move 9", "fivestar", "firstdaily");
        quests[0].record.isClear = quests[0].record.isRecive = quests[4].record.isClear = quests[5].record.isClear = true;
        (quests[1].desc, quests[5].updateNumber) = ("Hidden quest", PlannerBuild.Instance.UpdateNumber + 1);
        Catalogue.userdata.record.allMoveCount = 4;

        OpenList();

        // The complete quest comes first, then the one at 4/9, then the one at 0/3, the hidden one
        // and last the collected one. Quest 105 is missing because its update is later than this
        // build, although it is complete.
        Assert.Equal([104, 103, 102, 101, 100], Scenes.FindAll<QuestWidgetHandler>().Select(row => row.Quest.num));
        // 2/5 counts the collected and the complete quest among the five that are listed; the
        // hidden quest shows its text as a question mark.
        Assert.All(["2/5", "4/9", "0/3", "?"], text => Assert.Contains(text, Sight.Texts));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_quest_of_this_update_is_new_until_it_is_opened_but_not_to_a_new_player(bool isFirstVersion)
    {
        // To someone who started with this version all quests are new, so the label would say
        // nothing and is left out.
        var quest = UseQuests("fivestar")[0];
        (quest.updateNumber, Catalogue.userdata.record.isFirstVersion) = (PlannerBuild.Instance.UpdateNumber, isFirstVersion);
        OpenList();
        Assert.Equal(!isFirstVersion, Sight.Texts.Contains("New"));

        Click("Quest 0");

        // Opening the quest takes the label away for both kinds of player.
        Assert.False(Stored(quest).isNew);
    }

    [Theory]
    [InlineData("Quest 0", false, 10)]
    [InlineData("Quest 0", true, 10)]
    [InlineData("Get all", false, 20)]
    public void A_reward_is_paid_once_however_its_popup_is_left(string opener, bool escapes, int paid)
    {
        var quests = OpenReward(opener);
        // Showing the reward pays nothing yet; that happens on leaving.
        Assert.Equal(StartingCoins, Coins);

        if (!escapes)
            Click("OK");
        // The back key is pressed in every row, so where OK was clicked before it, this is a
        // second attempt to be paid.
        PressEscape();
        Pass(4);

        Assert.Equal(StartingCoins + paid, Coins);
        // Each quest is worth 10, so paid / 10 is the number of quests that must be marked.
        // Opening Quest 0 alone leaves the other uncollected.
        Assert.Equal(paid / 10, quests.Count(quest => Stored(quest).isRecive));
        Assert.IsType<QuestPopupHandler>(PopupManager.CurrentPopup);
    }

    /// <summary>
    /// One tutorial report completes both kinds of quest, so the second row collects two. The words
    /// also have to switch between singular and plural.
    /// </summary>
    [Theory]
    [InlineData("1 quest completed", "tutorial")]
    [InlineData("2 quests completed", "tutorial", "touchquest")]
    public void Rewards_that_are_taken_together_are_counted(string words, params string[] methods)
    {
        UseQuests(methods);
        QuestReporter.Tutorial();
        OpenList();
        Click("Get all");
        Pass(0.5f);
        Assert.Contains(words, Sight.Texts);
    }

    /// <summary>
    /// The video counts from about five seconds on: at 5.1 it doubles the 10 coins, at 3 it is left
    /// early and the plain reward remains.
    /// </summary>
    [Theory]
    [InlineData(5.1f, "Collect", 20)]
    [InlineData(3, "Leave without it", 10)]
    public void Only_a_watched_video_doubles_the_reward(float seconds, string button, int paid)
    {
        this.StartAds();
        OpenReward("Quest 0");

        Click("x2");
        Pass(seconds);
        Click(button);
        Pass(1);
        Assert.Contains($"{paid} Coins", Sight.Texts);
        Click(Sight.PointOf("OK"));
        Pass(4);

        Assert.Equal(StartingCoins + paid, Coins);
        Assert.IsType<QuestPopupHandler>(PopupManager.CurrentPopup);
    }

    /// <summary>While the list was open, the progress of another computer was taken over.</summary>
    [Fact]
    public void A_reward_that_was_taken_elsewhere_offers_no_video_that_would_bring_nothing()
    {
        var quest = UseQuests("tutorial")[0];
        QuestReporter.Tutorial();
        OpenList();
        // The record changes beneath the open list, whose row still looks collectable. The popup
        // therefore has to work out the amount when it opens, and it comes to 0.
        quest.record.isRecive = true;
        Click("Quest 0");
        Pass(3);
        Assert.Contains("0 Coins", Sight.Texts);
        Assert.DoesNotContain("x2", Sight.Texts);
    }

    /// <summary>
    /// Source and amount change together, and both must stand in a single record; two records would
    /// fail the Single below.
    /// </summary>
    [Theory]
    [InlineData(false, "Earn|quest", "10")]
    [InlineData(true, "Earn_ad|quest", "20")]
    public void A_reward_is_logged_once(bool twice, string source, string count)
    {
        var quest = UseQuests("tutorial")[0];
        QuestReporter.Tutorial();
        var events = RecordedEvents.Listen();

        new QuestReward([quest], "test").Take(twice);

        var record = Assert.Single(events.Of(CommonLogConstants.LedgerwickInfoEventName));
        Assert.Equal((source, count), ($"{record[1]}|{record[2]}", record[5]));
    }

    [Fact]
    public void A_taken_reward_goes_to_the_cloud_save()
    {
        OpenReward("Quest 0");
        List<string> uploads = [];
        // The handler is attached after the popup has opened, so it hears only the uploads that
        // the taking causes.
        ImprintaExtern.OnUploadClientData += snapshots => uploads.AddRange(snapshots.Keys);

        PressEscape();
        Pass(0.5f);

        Assert.Contains("questdata", uploads);
    }

    /// <summary>
    /// In the taller window the card sits 80 above the middle, at 1280 / 2 + 80 = 720; in the
    /// shorter one it is centred at 480.
    /// </summary>
    [Theory]
    [InlineData(1280, 80)]
    [InlineData(960, 0)]
    public void The_reward_s_card_follows_a_resized_window(int height, float lift)
    {
        Screen.Resize(640, 2400);
        OpenReward("Quest 0");
        // The size changes while the popup is open, and a single step must be enough for the card
        // to follow.
        Screen.Resize(640, height);
        Step();

        Assert.Equal(height / 2f + lift, Scenes.Find<PopupFrame>()!.Card.ToScreen(default).Y, tolerance: 1);
    }

    [Fact]
    public void A_second_video_and_a_late_ok_pay_nothing()
    {
        var quest = UseQuests("tutorial")[0];
        QuestReporter.Tutorial();
        var reward = new QuestReward([quest], "test");

        // The first call pays 2 * 10, and whatever comes later returns 0. A caller can tell from
        // the result whether anything was paid.
        Assert.Equal([20, 0, 0], [reward.Take(twice: true), reward.Take(twice: true), reward.Take(twice: false)]);
        Assert.Equal(StartingCoins + 20, Coins);
    }

    [Fact]
    public void A_game_that_stops_has_paid_and_marked_or_done_neither()
    {
        Restart(Disk, null);
        var quest = OpenReward("Quest 0")[0];
        // The first copy is made before OK, the second inside the wallet's callback and the third
        // afterwards.
        List<string> disks = [CopyDisk()];
        Wallet.ItemChangedCallback += (_, _) =>
        {
            // Saving here writes the state out in the middle of the payment. The quest must be
            // marked before the coins change, or this copy would hold the coins with the reward
            // still open.
            Preferences.Save(); // as any listener may
            disks.Add(CopyDisk());
        };
        Click("OK");
        disks.Add(CopyDisk());

        // Restarting from each copy shows either no coins and no mark, or both. Three results also
        // mean that the callback ran once.
        Assert.Equal([(0, false), (10, true), (10, true)], disks.Select(disk =>
        {
            Restart(disk, null);
            return (Coins - StartingCoins, Stored(quest).isRecive);
        }));
    }

    [Fact]
    public void The_reward_closes_its_own_popup_and_leaves_one_above_it()
    {
        OpenReward("Quest 0");
        Click("OK");
        // The message opens while the reward is still on its way out. Closing whatever is on top
        // would then take the message instead.
        PopupManager.Show("InstantMessagePopup", "Hello");
        Pass(4);

        Assert.Equal(["QuestPopup", "InstantMessagePopup"], PopupManager.GetOpenedPopups.Select(popup => popup.GetName()));
    }

    [Fact]
    public void Go_now_opens_the_popup_that_the_quest_names()
    {
        // The action is the kind of goal and its name, separated by a comma.
        UseQuests("fivestar")[0].action = "Popup,InstantMessagePopup";
        OpenList();

        Click("Quest 0");
        Click("Go now");

        StepUntil(() => PopupManager.CurrentPopup is InstantMessagePopupHandler);
    }

    [Fact]
    public void Go_now_leaves_the_list_for_the_page_that_the_quest_names_with_one_wipe()
    {
        ScreenTemplates.Add<BarePage>("QuestGoal");
        UseQuests("fivestar")[0].action = "Scene,QuestGoal";
        OpenList();

        Click("Quest 0");
        Click("Go now");

        StepUntil(() => PopupManager.CurrentPopup is null);
        // When the list is gone, the page must already be there and no change running. A second
        // wipe would still be under way at this moment.
        Assert.Equal(("QuestGoal", false), (SceneBridge.CurrentSceneName(), SceneBridge.IsChanging));
    }

    [Fact]
    public void A_popup_that_comes_in_as_the_list_goes_takes_nothing_along_that_the_goal_opens()
    {
        ScreenTemplates.Add<GreetingPage>("QuestGoal");
        UseQuests("fivestar")[0].action = "Scene,QuestGoal";
        OpenList();
        Click("Quest 0");
        Click("Go now");
        // The quest's own popup has closed and the list is alone, just before it goes too.
        StepUntil(static () => PopupManager.GetPopupStackCount() == 1 && !PopupManager.IsChanging);
        // A quarter of a second later the change to the page is in progress, and the message is
        // opened into it.
        Pass(0.25f);
        PopupManager.Show("InstantMessagePopup", "News");

        StepUntil(static () => PopupManager.CurrentPopup?.GetName() == GreetingPage.Greeting);
        Pass(2);
        // The message goes along with the list, but the greeting that the new page queued must
        // survive that clean-up.
        Assert.Equal([GreetingPage.Greeting], PopupManager.GetOpenedPopups.Select(static popup => popup.GetName()));
    }

    /// <summary>
    /// Novice is open even while rotation is locked. RotateA depends on that lock alone, while
    /// RotateC stays locked without it. The blanks around Basic7 must not hide the name from the
    /// check.
    /// </summary>
    [Theory]
    [InlineData("Novice", true, false)]
    [InlineData(" Basic7 ", false, true)]
    [InlineData("RotateA", true, true)]
    [InlineData("RotateA", false, false)]
    [InlineData("RotateC", false, true)]
    public void Go_now_leads_into_no_locked_package(string package, bool isRotateLocked, bool isLocked)
    {
        Catalogue.userdata.record.isRotateLocked = isRotateLocked;

        Assert.Equal(isLocked, new QuestAction("Scene,LevelScene," + package).IsLocked);
    }

    [Fact]
    public void The_button_calls_only_for_rewards_that_the_list_shows()
    {
        var quests = UseQuests("tutorial", "fivestar");
        quests[1].updateNumber = PlannerBuild.Instance.UpdateNumber + 1;
        // The button stands alone on a canvas, so the one badge found belongs to it.
        var badge = Scenes.Add(new Canvas { new QuestButton() }).FindBelow<Badge>()!;

        QuestReporter.FiveStar();
        // This quest is complete but belongs to a later update, so the list wouldn't show it and
        // the badge would lead to nothing.
        Assert.False(badge.Active);
        QuestReporter.Tutorial();
        Assert.True(badge.Active);
        Click("icon_quest");
        Click("Get all");
        Click("OK");
        Assert.False(badge.Active);

        quests[0].record.isRecive = false; // as the server has it
        // No quest is reported here, so the badge has to listen for the end of a sync as well to
        // see the reopened reward.
        ImprintaHelper.TellOfSync(SyncResult.Success, ResolveDataConflictResult.SelectServer);
        Assert.True(badge.Active);
    }

    void OpenList()
    {
        // Callers must complete their quests before this if the list is to show them as
        // collectable at once.
        PopupManager.Show(QuestPopupHandler.Name);
        Pass(0.5f);
    }

    /// <summary>
    /// Both quests are complete when this returns, with 10 coins each, and the reward is open but
    /// unpaid. The opener is the text to click: one quest's name, or Get all for both.
    /// </summary>
    Data.Quest[] OpenReward(string opener)
    {
        var quests = UseQuests("tutorial", "touchquest");
        QuestReporter.Tutorial();
        OpenList();
        Click(opener);
        Pass(0.5f);
        return quests;
    }

    class BarePage : PageHandler
    {
        protected override SceneObject Layout() => new PageFrame();
    }

    sealed class GreetingPage : BarePage
    {
        public const string Greeting = "ExitPopup";

        /// <summary>
        /// Queued as the page is entered, the greeting is pending while the old popups are still
        /// being cleared, which is the overlap that its test needs.
        /// </summary>
        public override void OnWillEnter(object? param) => PopupManager.Queue(Greeting);
    }
}
