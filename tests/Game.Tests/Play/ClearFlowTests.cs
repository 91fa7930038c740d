using Cellora.Flow;
using Cellora.Play;
using Cellora.Quests;
using Cellora.Store;

namespace Cellora.Game.Tests;

public sealed class ClearFlowTests : PlayTest
{
    readonly RecordedEvents events;

    public ClearFlowTests()
    {
        UseBlankNeighbours();
        events = RecordedEvents.Listen();
    }

    /// <summary>Each ended stage as "level: 1" for a success and "level: 0" for a failure.</summary>
    string[] Stages => [.. events.Of("LevelQuality").Select(static values => $"{values[0].Split('/', '@')[2]}: {values[1]}")];

    [Theory]
    [InlineData("Next", "Level - 5")]
    [InlineData("Replay", "Level - 4")]
    public void The_card_leads_to_the_next_level_or_the_same(string button, string title)
    {
        this.OpenLevel("Novice", 3);
        ClearUntil("ClearPopup");
        Click(button);
        AwaitBoard();

        Assert.Contains(title, Sight.Texts);
        Assert.Equal(0, Board.RestCount());
        Assert.Equal(["4: 1"], Stages);
        Assert.Equal(Catalogue.currentLevel!.num, Catalogue.options.record.quickLevelIndex);
    }

    [Fact]
    public void The_music_plays_on_to_the_next_level_and_fades_on_the_way_in_and_out()
    {
        var ear = new Ear();
        Scenes.Add(new SceneObject("ear") { ear });
        Pass(2);
        this.OpenLevel("Novice", 3);
        AwaitBoard();
        Pass(2);
        var beforeNext = ear.Volumes.Count;
        ClearUntil("ClearPopup");
        Click("Next");
        AwaitBoard();
        Assert.All(ear.Volumes.Skip(beforeNext), static volume => Assert.Equal(1, volume));

        Click("back");
        AwaitPage("LevelScene");
        Pass(2);
        Assert.Equal(1, ear.Volumes[^1]);
        Assert.DoesNotContain(ear.Volumes.Zip(ear.Volumes.Skip(1)), static frame => frame is (1, 0));
    }

    [Theory]
    [InlineData(0.15f)]
    [InlineData(0.25f)]
    [InlineData(0.4f)]
    public void A_double_click_on_the_card_pays_for_nothing_on_the_next_level(float between)
    {
        this.OpenLevel("Novice", 3);
        ClearUntil("ClearPopup");
        var next = Sight.PointOf("Next");
        Click("Next");
        Pass(between);
        Click(next);
        AwaitBoard();
        Assert.Equal(100, Coins);

        Pass(0.6f);
        Click(next);
        Assert.Equal(75, Coins);
    }

    [Fact]
    public void The_card_leaves_the_board_free_while_the_window_changes_and_when_the_banner_goes_for_good()
    {
        Screen.Resize(900, 1400);
        this.LoadVideo();
        this.OpenLevel("Basic7", 11);
        ClearUntil("ClearPopup");
        var card = Scenes.FindAll<Panel>().Last();
        foreach (var (width, height) in ((int, int)[])[(430, 860), (1400, 900), (640, 1280), (640, 960)])
        {
            Screen.Resize(width, height);
            AssertFree();
        }
        IAPHelper.IsRich = true;
        AssertFree();

        void AssertFree()
        {
            Step();
            var lowest = Board.viewCamera!.WorldToScreen(Board.BoardBounds().Min).Y;
            Assert.InRange(card.ToScreen(card.Rect.Max).Y, lowest - 50, lowest);
        }
    }

    [Fact]
    public void The_way_back_is_open_as_soon_as_the_page_is()
    {
        this.OpenLevel("Novice", 3);
        var back = Sight.PointOf("back");
        PageManager.ChangeImmediate("LevelScene");
        SceneBridge.ChangeTo(PlaySceneHandler.PageName, new PlaySceneParameter());
        StepUntil(static () => !SceneBridge.IsChanging && PageName == PlaySceneHandler.PageName);
        Click(back);
        StepUntil(static () => PageName == "LevelScene", seconds: 2);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_cleared_level_opens_solved_unless_its_package_is_played_again(bool isReplaying)
    {
        var record = PlayHarness.Package("Novice").levels[1].record;
        (record.isClear, record.isReplaying) = (true, isReplaying);
        this.OpenLevel();
        ClearUntil("ClearPopup");
        Click("Next");
        AwaitBoard();

        Assert.Equal(!isReplaying, Board.IsCleared());
    }

    [Fact]
    public void The_percentage_counts_up_only_on_a_first_clear()
    {
        Assert.Equal(20, PlayHarness.Package("Novice").levels.Length);
        this.OpenLevel();
        this.Solve(Board);
        StepUntil(() => Sight.Shows("0.0%"));
        StepUntil(() => Sight.Shows("5.0%"));

        Click("Replay");
        AwaitBoard();
        this.Solve(Board);
        StepUntil(() => Sight.Shows("%"));
        Assert.True(Sight.Shows("5.0%"));
    }

    [Fact]
    public void While_a_clear_is_celebrated_nothing_else_can_be_done()
    {
        this.OpenLevel(isHard: true, isRotate: false);
        var coins = Coins;
        this.Solve(Board);
        foreach (var button in (string[])["back", "reset", "hint", "remover", "settings", "coinBar"])
            Click(Sight.PointOf(button));
        PressEscape();

        Assert.Null(Popup);
        Await("ClearPopup");
        Assert.Equal((coins, true, "PlayScene"), (Coins, Board.IsCleared(), PageName));
        Assert.Single(events.Of("playTime"));
    }

    [Fact]
    public void The_back_key_on_the_card_only_goes_to_the_levels()
    {
        this.OpenLevel("Novice", 3);
        ClearUntil("ClearPopup");
        PressEscape();
        AwaitPage("LevelScene");

        Assert.Equal(3, Catalogue.currentLevel!.num);
        Assert.Equal(["4: 1"], Stages);
    }

    [Fact]
    public void The_twentieth_level_brings_its_reward_and_counts_as_a_success()
    {
        this.OpenLevel("Basic7", 19);
        this.Solve(Board);
        Await("DailyClearPopup");
        Assert.Equal(DailyClearPopupHandler.Zone.CLEAR_20TIMES, RewardZone);
        PressEscape();
        AwaitBoard();

        Assert.Equal(["20: 1"], Stages);
        Assert.Equal((20, 1), (Catalogue.currentLevel!.num, Catalogue.currentPackage!.record.page));
    }

    [Theory]
    [InlineData("", "BundleBuyPopup", "DataSyncConnectPopup")]
    [InlineData("https://store.test/{0}", "BundleBuyPopup", "DataSyncConnectPopup", "ReviewPopup")]
    public void Offers_and_questions_follow_the_card_over_the_next_level(string store, params string[] expected)
    {
        PlatformContext.ConfigurationTable.store_address = store; // without one there is nowhere to leave a review
        Director.PlayCount = 9;
        Coins = 0;
        var package = Catalogue.packages.First(static package => !package.isDaily && package.levels.Length > 60);
        package.levels[59].record.isClear = true;
        this.OpenLevel(package.name, 59);
        Click("reset");
        Pass(0.5f);
        ClearUntil("ClearPopup");
        Click("Next");
        StepUntil(static () => Popup is not (null or "ClearPopup") || Page.IsPlayerAtBoard);
        Assert.False(Page.IsPlayerAtBoard);

        List<string?> popups = [];
        for (Pass(1); Popup is not null; Pass(1))
        {
            popups.Add(Popup);
            PressEscape();
        }
        Assert.Equal(expected, popups.Order(StringComparer.Ordinal));
        Assert.Equal((60, true), (Catalogue.currentLevel!.num, Page.IsPlayerAtBoard));
    }

    [Theory]
    [InlineData("")]
    [InlineData("OK")]
    public void The_bundle_of_a_tenth_card_comes_once_when_the_page_has_changed(string button)
    {
        Director.PlayCount = 9;
        var package = PlayHarness.Package("Novice");
        package.record.isClear = true;
        this.OpenLevel(package.name, package.levels.Length - 1);
        Scene.TransitionName = "HexagonSpotlight";
        ClearUntil("ClearPopup");
        if (button == "")
            PressEscape();
        else
            Click(button);

        StepUntil(static () => Popup == "BundleBuyPopup");
        Assert.Equal(("LevelScene", false), (PageName, SceneBridge.IsChanging));
        Await("BundleBuyPopup");
        PressEscape();
        Pass(2);
        Assert.Null(Popup);
    }

    [Fact]
    public void The_last_level_crowns_its_package_once()
    {
        var last = PlayHarness.Package("RotateA").levels.Length - 1;
        Preferences.Set("DATASYNC_FB_USERID", "known");
        this.OpenLevel("RotateA", last);
        ClearUntil("PackageClearPopup");
        Assert.Equal(0, Scenes.FindAll<HexButton>().First(static button => button.Name == "settings").Parent!.Opacity); // or its lower edge would stick out below the card
        PressEscape();
        AwaitPage("PackageScene");
        Assert.Equal(true, Parameter);

        this.OpenLevel("RotateA", last);
        Assert.True(Board.IsCleared());
        Click("reset");
        Pass(0.5f);
        ClearUntil("ClearPopup");
        Click("OK");
        AwaitPage("LevelScene");
    }

    [Fact]
    public void The_video_that_a_finished_package_offers_waits_for_the_change_of_page()
    {
        Preferences.Set("DATASYNC_FB_USERID", "known");
        this.LoadVideo();
        this.OpenLevel("RotateA", PlayHarness.Package("RotateA").levels.Length - 1);
        Scene.TransitionName = "HexagonSpotlight";
        ClearUntil("PackageClearPopup");
        Click("OK");
        StepUntil(static () => Popup == "VideoAdsPopup");
        Assert.Equal(("PackageScene", false), (PageName, SceneBridge.IsChanging));
        Await("VideoAdsPopup");

        PopupManager.Close(true);
        WatchVideo();
        Assert.Equal(("DailyClearPopup", DailyClearPopupHandler.Zone.WATCH_ADS), (Popup, RewardZone));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_run_has_three_puzzles_and_then_its_reward(bool isBrain)
    {
        _ = isBrain ? this.OpenBrainRun() : this.OpenDailyRun();
        for (var puzzle = 1; puzzle <= 3; puzzle++)
        {
            AwaitBoard();
            Assert.Contains($"Puzzle {puzzle} of 3", Sight.Texts);
            this.Solve(Board);
        }
        Await("DailyClearPopup");
        Assert.Equal(isBrain ? DailyClearPopupHandler.Zone.BRAIN_PUZZLE : DailyClearPopupHandler.Zone.DAILY_PUZZLE, RewardZone);
        PressEscape();
        AwaitPage("IntroScene");

        Assert.True(IntroSceneHandler.IsDaily);
        Assert.Equal(3, isBrain ? Director.TodayBrainAheadCount : Director.GetTodayDailyAheadCount("Daily1"));
        Assert.Equal(["1: 1", "2: 1", "3: 1"], Stages);
        Assert.Equal((0, -1), (Catalogue.StarCount(), Catalogue.options.record.quickLevelIndex));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_run_is_left_at_once_and_only_once(bool byKey)
    {
        this.OpenDailyRun();
        if (byKey)
            PressEscape();
        else
            Click("back");
        AwaitPage("IntroScene");
        Pass(1);

        Assert.Null(Popup);
        Assert.Equal(["1: 0"], Stages);
    }

    [Fact]
    public void The_back_key_asks_first_and_takes_the_block_out_of_the_hand()
    {
        this.OpenLevel();
        this.Take(Board, 0);
        PressEscape();
        Input.Release(Input.Pointer);
        Click("Stay");
        AwaitBoard();
        Assert.Empty(Board.clickObject.Children);

        this.Lay(Board, 0);
        PressEscape();
        Click("Leave");
        AwaitPage("IntroScene");
        Assert.Equal(["1: 0"], Stages);
        Assert.False(PlaySceneHandler.IsOnPlayingGame);
    }

    [Fact]
    public void The_solver_clears_a_level_by_itself()
    {
        this.OpenLevel();
        PlaySceneHandler.ReloadSceneWithSolver(default);
        Await("ClearPopup");

        Assert.Equal(1, Catalogue.StarCount());
    }

    /// <summary>Hears how loud the music is in each frame.</summary>
    sealed class Ear : Component
    {
        public List<float> Volumes { get; } = [];

        protected override void OnLate() => Volumes.Add(Scenes.FindAll<SoundSource>()
            .Where(static source => source.IsPlaying && source.Clip!.Name.StartsWith("bg_", StringComparison.Ordinal))
            .Sum(static source => source.Volume));
    }
}
