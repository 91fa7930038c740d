using System.Numerics;
using Cellora.Flow;
using Cellora.Play;

namespace Cellora.Game.Tests;

public sealed class LevelPageTests : GameTest
{
    static LevelWidgetHandler Button(int level) => Scenes.FindAll<LevelWidgetHandler>()
        .Single(widget => widget.Name == FormattableString.Invariant($"LevelWidget_{level - 1:D3}"));

    static Data.Package Current => DataContainer.Data.currentPackage!;

    [Fact]
    public void An_open_level_is_played_and_a_locked_one_says_how_it_opens()
    {
        OpenSample("Levels");
        Click(Button(15));
        Assert.False(CustomJxSoundHelper.IsPlaying(SoundButton.ClickSound));
        Pass(0.5f);
        Assert.Contains("Solve level 14 to open level 15", Sight.Texts);

        Click("12");
        StepUntil(() => SceneBridge.CurrentSceneName() == PlaySceneHandler.PageName);
        Assert.Same(Current.levels[11], DataContainer.Data.currentLevel);
    }

    [Theory]
    [InlineData(0, "01", "21")]
    [InlineData(1, "26", "20")]
    [InlineData(7, "26", "20")]
    public void It_opens_on_the_page_last_played(int page, string shown, string hidden)
    {
        this.StartOutOfSeason();
        (DataContainer.Data.currentPackage = MenuSamples.Progress("ColorB", 26)).record.page = page;
        PageManager.ChangeImmediate(LevelSceneHandler.PageName);
        Pass(0.5f);
        Assert.Equal((true, false), (Sight.Texts.Contains(shown), Sight.Texts.Contains(hidden)));
        Assert.Equal(26, Scenes.FindAll<LevelWidgetHandler>().Count);
    }

    [Fact]
    public void Buttons_and_pages_keep_nothing_of_the_package_before()
    {
        OpenSample("LevelsOfLongPackage");
        Assert.Equal(["star", "star_hard", "icon_lock", "icon_gift", "icon_crown"], Marks(1, HardLevel(), 39, 40, 80));

        Open("ColorA");
        Assert.Equal(["", "icon_lock", "icon_gift", "icon_crown"], Marks(1, 2, 20, 40));
        Assert.False(Current.levels[0].record.locked);
        Drag("01", new(-100, 0));
        Drag(Screen.Size / 2, Screen.Size / 2 - new Vector2(100, 0));
        Assert.Equal(1, Scenes.Find<SwipedPages>()!.CurrentPage);

        Open("ColorB");
        Assert.Equal(["icon_gift", "icon_crown"], Marks(20, 26));

        void Open(string name)
        {
            PageManager.ChangeImmediate(PackageSceneHandler.PageName, false);
            DataContainer.Data.currentPackage = PlayHarness.Package(name);
            PageManager.ChangeImmediate(LevelSceneHandler.PageName);
            Pass(0.5f);
        }

        static int HardLevel() => Current.levels.First(level => level.isFake).num + 1;

        static IEnumerable<string> Marks(params int[] levels) => levels.Select(level => Button(level).FindBelow<Icon>()!.Picture);
    }

    [Fact]
    public void Keys_turn_the_pages_below_a_pointer_that_rests_since_the_click_on_the_package()
    {
        this.StartOutOfSeason();
        DataContainer.Data.options.record.quickPackageName = MenuSamples.Progress("ExpertB", 34).name;
        PageManager.ChangeImmediate(PackageSceneHandler.PageName, false);
        Click("Summit");
        StepUntil(static () => PageManager.CurrentPage is LevelSceneHandler);
        Pass(1);
        var pages = Scenes.Find<SwipedPages>()!;
        var turned = new[] { Key.End, Key.Home, Key.PageDown, Key.PageDown, Key.PageUp }.Select(key =>
        {
            PressKey(key);
            return pages.CurrentPage;
        });
        Assert.Equal([pages.Count - 1, 0, 1, 2, 1], turned);
    }

    [Theory]
    [InlineData("Not now", null, false)]
    [InlineData("OK", "Keep boards", false)]
    [InlineData("OK", "Start over", true)]
    public void A_replay_needs_two_yeses_and_costs_no_star(string first, string? second, bool replays)
    {
        OpenSample("LevelsAllSolved");
        Array.ForEach(Current.levels, static level => level.SaveContext());
        Click("nextPage");
        Click("Replay all");
        Click(first);
        if (second is not null)
            Click(second);
        Pass(1);

        Assert.Equal(0, PopupManager.GetPopupStackCount());
        Array.ForEach(Current.levels, static level => level.LoadContext()); // as the next start finds them
        Assert.All(Current.levels, level => Assert.Equal((true, replays), (level.record.isClear, level.record.isReplaying)));
        Assert.Equal((replays, !replays), (Sight.Texts.Contains("01"), Sight.Texts.Contains("Replay all")));
        if (replays)
            Assert.Equal("icon_star", Button(1).FindBelow<Icon>()!.Picture); // an amber one is lost on the amber button
    }

    [Theory]
    [InlineData("ColorB", 26, 25, 0)]
    [InlineData("Basic2", 5, 5, 5)] // he is in the middle of another package
    public void A_replay_begins_at_the_first_level_also_for_whoever_comes_back_to_it(string last, int solved, int level, int next)
    {
        OpenSample("LevelsAllSolved");
        Current.record.page = 1;
        PlayHarness.SetLast(MenuSamples.Progress(last, solved), level);
        Click("Replay all");
        Click("OK");
        Click("Start over");
        Click("back");
        StepUntil(static () => PageManager.CurrentPage is PackageSceneHandler && !SceneBridge.IsChanging);
        Assert.Equal((last, next), (QuickPlay.Next()?.Package.name, QuickPlay.Next()?.Level.num));

        PageManager.ChangeImmediate(LevelSceneHandler.PageName);
        Pass(0.5f);
        Assert.Contains("01", Sight.Texts);
    }

    [Fact]
    public void The_way_back_from_a_rotate_package_leads_to_the_others_of_its_kind()
    {
        OpenSample("PackagesToRotate");
        Click("Weathercock");
        StepUntil(() => Sight.Shows("7 of 40 solved") && !SceneBridge.IsChanging);
        Click("back");
        StepUntil(() => Sight.Texts.Contains("Carousel"));
    }

    [Fact]
    public void All_twenty_levels_stay_within_reach_when_the_window_shrinks()
    {
        OpenSample("LevelsAllSolved");
        Screen.Resize(1400, 900);
        Pass(0.1f);
        Assert.All(new[] { "01", "04", "17", "20" }, number => Assert.NotNull(Sight.Reach(number)));
    }
}
