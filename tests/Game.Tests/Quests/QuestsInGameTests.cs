/*
 * Clicks through the running game to see that its screens complete the quests and that "Go now"
 * leads to the right place. The constructor brings the game to an unlocked title page. A test then
 * picks quests by method with Shipped, follows them with GoNow, and either does the deed on a
 * screen or sets the records just short of the goal and solves one board. AwaitPage, AwaitRest and
 * GoNow let game time pass until changes of page and popup are over. Screens entered while the
 * hexagon opens gather in cutOff, which some tests want empty.
 */
using Cellora.Flow;
using Cellora.Play;
using Cellora.Quests;
using Cellora.Shop;
using Cellora.Store;

namespace Cellora.Game.Tests;

/// <summary>The shipped quests in the whole game: nothing here reports by itself, the screens have to.</summary>
public sealed class QuestsInGameTests : GameTest
{
    /// <summary>What came up while the hexagon of "Go now" was still opening.</summary>
    readonly List<IHandler> cutOff = [];

    public QuestsInGameTests()
    {
        // The clock is set first, so that the game already starts on this day.
        Time.Set(new(2027, 6, 1, 12, 0, 0, TimeSpan.Zero));
        StartWholeGame();
        Platform.IsTOSAgreed = true;
        Catalogue.options.record.currentVersion = Device.Version;
        var shown = Catalogue.tutorialdata.record;
        shown.isFirst = shown.isFirstRotate = shown.isFirstTimeAttack = false;
        OverlayQue.Available = false; // notices would cover the buttons
        AwaitPage(Director.TitlePage);
        Catalogue.userdata.record.isRotateLocked = false;
        Array.ForEach(Catalogue.packages, static package => package.record.isLocked = false);
        // Subscribed at the end, so screens entered during the start are not noted. An entry
        // behind the fully closed hexagon is not noted either.
        HandlerEvent.Entered += screen =>
        {
            if (BlockPopupTransition.IsRunning && !BlockPopupTransition.IsClosed)
                cutOff.Add(screen);
        };
    }

    static Data.Root Catalogue => DataContainer.Data;

    /// <summary>
    /// Usable only while a play scene exists; tests that have just asked for one wait for its
    /// instance first.
    /// </summary>
    static PuzzleCtrl Board => PlaySceneHandler.Instance!.Board;

    [Theory]
    [InlineData(QuestMethod.FirstRotate, "Rotate")]
    [InlineData(QuestMethod.FiveStar, "Rate")]
    [InlineData(QuestMethod.Leaderboard, "back")]
    public void One_click_where_go_now_leads_completes_the_quest(string method, string button)
    {
        var quest = Shipped(method)[0];
        Click("Play");
        GoNow(quest);
        // Being led to the place must not complete the quest; that is left to the click below.
        Assert.False(quest.record.isClear);

        Click(button);

        StepUntil(() => quest.record.isClear);
        // Completed on the way, as GoNow has opened the list and clicked a quest there.
        Assert.True(Shipped(QuestMethod.TouchQuest)[0].record.isClear);
    }

    [Fact]
    public void The_daily_puzzles_open_from_their_quest()
    {
        // Unlike the quests above, this one needs no further click: the opened popup completes it.
        var quest = Shipped(QuestMethod.FirstDaily)[0];
        Click("Play");
        GoNow(quest);
        Assert.IsType<DailyPuzzlePopupHandler>(PopupManager.CurrentPopup);
        Assert.True(quest.record.isClear);
    }

    [Fact]
    public void The_tutorial_is_played_from_its_quest_and_the_list_then_offers_the_reward()
    {
        GoNow(Shipped(QuestMethod.Tutorial)[0]);
        var board = Scenes.Find<PuzzleCtrl>()!;
        this.Solve(board);
        // The tutorial has two boards in the same control, so the second solution has to wait
        // until the second level is announced.
        StepUntil(() => Sight.Shows("tricky level"));
        this.Solve(board);
        Click("Next");

        Click("You know how the blocks go");
        StepUntil(() => Sight.Shows("10 Coins"));
        Assert.Equal(0, Scenes.Find<QuestPopupHandler>()!.Owner.FindBelow<CoinUIControl>()!.Opacity); // the reward has a counter too
    }

    [Theory]
    [InlineData(QuestMethod.Clear)]
    [InlineData(QuestMethod.Turn)]
    [InlineData(QuestMethod.Time)]
    [InlineData(QuestMethod.PackageClear)]
    public void Each_quest_of_a_package_leads_there_and_is_completed_on_its_board(string method)
    {
        foreach (var quest in Shipped(method))
        {
            var target = new QuestTarget(quest);
            var package = target.Package;
            // A package is complete with its last level, while the other methods name the level
            // they end at.
            var last = method == QuestMethod.PackageClear ? package.levels.Length - 1 : target.LevelIndex;
            // A hidden quest has no row in the list, so GoNow could not find it.
            if (!QuestBook.IsHidden(quest))
            {
                GoNow(quest);
                Assert.Equal((LevelSceneHandler.PageName, package), (SceneBridge.CurrentSceneName(), Catalogue.currentPackage));
            }
            // Only the records are written and nothing is reported. With last at 4, levels 0 to 3
            // count as solved in 5 seconds, and the board played below supplies the one that is
            // missing.
            foreach (var level in package.levels[..last])
                (level.record.isClear, level.record.playTime) = (true, 5);
            Assert.False(quest.record.isClear);

            this.Solve(this.OpenLevel(package.name, last).Board);
            Pass(1);

            Assert.True(quest.record.isClear, quest.title);
            // The next quest has to start without a popup, so this closes and waits until a whole
            // rest has brought up nothing new.
            do
            {
                PopupManager.CloseAllImmediate();
                AwaitRest(); // an offer may follow the card
            }
            while (PopupManager.CurrentPopup is not null);
        }
    }

    [Fact]
    public void Moves_and_crowns_are_won_from_the_packages_and_count_for_the_quests_of_quests()
    {
        Data.Quest[] quests = [.. Shipped(QuestMethod.Move), .. Shipped(QuestMethod.Crown)];
        // Assert.Single also proves that these quests share one action, so following one of them
        // stands for the rest.
        GoNow(Assert.Single(quests.DistinctBy(static quest => quest.action)));
        Assert.Equal(PackageSceneHandler.PageName, SceneBridge.CurrentSceneName());
        // One short of 25000, so the moves on the board below carry the total over it.
        Catalogue.userdata.record.allMoveCount = 24999;
        // The range covers places 1 to 29; the package at place 0, finished below, becomes the
        // thirtieth.
        Array.ForEach(Catalogue.packages[1..30], static package => package.record.isClear = true);

        var first = Catalogue.packages[0];
        this.Solve(this.OpenLevel(first.name, first.levels.Length - 1).Board);

        Assert.All([.. quests, Shipped(QuestMethod.Quest)[0]], static quest => Assert.True(quest.record.isClear, quest.title));
    }

    [Fact]
    public void A_daily_set_counts_once_and_go_now_leads_on_from_above_its_gift()
    {
        // One more daily puzzle takes the count from 99 to 100, and as the third of the day it
        // also brings the gift of 15 coins.
        var quests = Shipped(QuestMethod.DailyClear);
        GoNow(Assert.Single(quests.DistinctBy(static quest => quest.action)));
        (Catalogue.userdata.record.dailyClearCount, Director.TodayBrainAheadCount) = (99, 2);
        var coins = Wallet.GetItemCount(ItemIds.Coin);
        Click("Brain");
        StepUntil(static () => PlaySceneHandler.Instance is { IsPlayerAtBoard: true });
        this.Solve(Board);
        StepUntil(() => Sight.Shows("15 NEW COINS!"));
        Assert.All(quests, static quest => Assert.True(quest.record.isClear));

        GoNow(Shipped(QuestMethod.PackageClear)[1]);
        // Gives a popup that still waited the time to come up before its absence is checked.
        Pass(2);

        Assert.Equal((LevelSceneHandler.PageName, "Basic2"), (SceneBridge.CurrentSceneName(), Catalogue.currentPackage!.name));
        Assert.Null(PopupManager.CurrentPopup);
        // Leaving from above the gift must neither lose nor repeat it: the coins rise by exactly
        // 15 and the count by one.
        Assert.Equal((100, coins + 15), (Catalogue.userdata.record.dailyClearCount, Wallet.GetItemCount(ItemIds.Coin)));
    }

    [Fact]
    public void A_gift_that_waits_behind_the_list_is_given_where_go_now_leads()
    {
        Director.TodayBrainAheadCount = 2;
        Click("Daily");
        Click("Brain");
        StepUntil(static () => PlaySceneHandler.Instance is { IsPlayerAtBoard: true });
        this.Solve(Board);
        // The list opens straight after the solution, before the gift is seen, and then holds it
        // back for ten seconds.
        PopupManager.Show(QuestPopupHandler.Name);
        Pass(10);

        GoNow(Shipped(QuestMethod.PackageClear)[1]);

        Assert.Equal(LevelSceneHandler.PageName, SceneBridge.CurrentSceneName());
        StepUntil(() => Sight.Shows("15 NEW COINS!"));
        Assert.Empty(cutOff);
    }

    [Fact]
    public void The_bundle_of_a_tenth_card_waits_until_the_new_page_is_in_full_sight()
    {
        // With nine plays counted, the card of the next solved board is the tenth.
        Director.PlayCount = 9;
        this.Solve(this.OpenLevel().Board);
        StepUntil(static () => PopupManager.CurrentPopup is ClearPopupHandler);
        GoNow(Shipped(QuestMethod.PackageClear)[1]);
        StepUntil(static () => PopupManager.CurrentPopup is BundleBuyPopupHandler);
        Assert.Empty(cutOff);
    }

    [Theory]
    [InlineData("hint", true)]
    [InlineData("hint, solved", false)]
    [InlineData("hint, back", false)]
    public void Go_now_asks_once_before_a_paid_hint_is_lost(string deeds, bool isAsked)
    {
        this.OpenLevel();
        Click("hint");
        if (deeds == "hint, solved")
            this.Solve(Board);
        if (deeds == "hint, back")
            Click("back"); // a notice may come above the question
        // Where no question is due nothing clicks "Leave", so an unexpected question would keep
        // the level page from being reached.
        GoNow(Shipped(QuestMethod.PackageClear)[1]);
        if (isAsked)
            Click("Leave");
        AwaitPage(LevelSceneHandler.PageName);
    }

    [Fact]
    public void A_quest_for_signing_in_leads_to_the_cloud_save()
    {
        // A shipped quest is turned into one for signing in, so that it has a row in the list.
        var quest = Shipped(QuestMethod.FiveStar)[0];
        (quest.successmethod, quest.action) = (QuestMethod.SigninPlatform, "GooglePlay");
        Click("Play");

        GoNow(quest);

        Assert.Equal(Director.TitlePage, SceneBridge.CurrentSceneName());
        Assert.NotNull(Sight.Reach("Sync code"));
    }

    [Fact]
    public void The_shop_and_the_title_page_report_purchases()
    {
        // The last three shipped quests become purchase quests for coins, ad removal and hints, in
        // that order.
        var quests = Catalogue.quests[^3..];
        foreach (var (quest, item) in quests.Zip([ItemIds.Coin, ItemIds.AdFree, ItemIds.Hint]))
            (quest.successmethod, quest.cleartarget, quest.action) = (QuestMethod.Purchase, item, "Popup,StorePopup");
        GoNow(quests[1]);
        var buy = Scenes.FindAll<PriceButton>().Single(static button => button.FindAbove<Field>()?.Name == "removeads");
        // Zero scrolls to the bottom, which brings the button within reach of the click.
        buy.FindAbove<ScrollColumn>()!.VerticalPart = 0;
        Pass(0.5f);

        Click(buy);
        Click("Take it");
        AwaitRest();
        // One purchase completes two quests because the pack brings both coins and ad removal.
        Assert.Equal([true, true, false], quests.Select(static quest => quest.record.isClear));

        // The hints arrive without the shop, so it is the title page that has to report them.
        Wallet.Gain("hint10", 1, "test");
        this.OpenTitle();
        StepUntil(() => quests[2].record.isClear);
    }

    /// <summary>
    /// Reads successmethod at the time of the call and keeps the catalogue's order. Callers that
    /// take the first one need a match.
    /// </summary>
    static Data.Quest[] Shipped(string method) => Array.FindAll(Catalogue.quests, quest => quest.successmethod == method);

    /// <summary>
    /// The name alone is not enough, as the change of page may still be running when it is already
    /// the new one.
    /// </summary>
    void AwaitPage(string page) => StepUntil(() => SceneBridge.CurrentSceneName() == page && !SceneBridge.IsChanging, what: page);

    /// <summary>
    /// Passes at least one second, then further ones while a page or popup is changing.
    /// </summary>
    void AwaitRest()
    {
        do
            Pass(1);
        while (SceneBridge.IsChanging || PopupManager.IsChanging);
    }

    /// <summary>Opens the list above whatever is there, as a notice does.</summary>
    void GoNow(Data.Quest quest)
    {
        AwaitRest();
        PopupManager.Show(QuestPopupHandler.Name);
        Pass(0.5f);
        var rows = Scenes.FindAll<QuestWidgetHandler>();
        // A quest without a row gives -1, and the next line then throws.
        var place = rows.FindIndex(row => row.Quest == quest);
        // The first row maps to 1, the top, and the last to 0, the bottom: of five rows, the one
        // at place 1 gives 0.75. The list needs at least two rows.
        rows[place].Row.FindAbove<ScrollColumn>()!.VerticalPart = 1 - place / (rows.Count - 1f);
        Click(quest.title);
        Click("Go now");
        AwaitRest();
        // The second wait covers a change that begins only after the first has come to rest.
        AwaitRest();
    }
}
