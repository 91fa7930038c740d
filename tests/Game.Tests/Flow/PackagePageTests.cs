using Cellora.Flow;

namespace Cellora.Game.Tests;

public sealed class PackagePageTests : GameTest
{
    static Data.Package Package(string name) => PlayHarness.Package(name);

    [Theory]
    [InlineData("star", "120", 120, true)]
    [InlineData("star", "120", 119, false)]
    [InlineData("star", null, 0, true)]
    [InlineData("star", "many", 999, false)]
    [InlineData("packageClear", "Novice", 0, true)]
    [InlineData("packageClear", "Basic2", 0, false)]
    [InlineData("packageClear", "Nowhere", 0, false)]
    [InlineData("PackageClear", "Novice", 0, false)]
    [InlineData(null, "0", 5, false)]
    public void A_package_opens_by_its_condition(string? condition, string? target, int stars, bool opens)
    {
        StartSetups();
        (Package("Novice").record.isClear, UnLockReporter.StarCount) = (true, stars);
        Assert.Equal(opens, UnLockReporter.IsSatisfy(new() { unLockCondition = condition, unLockTarget = target }));
    }

    [Fact]
    public void Each_package_stands_on_one_shelf_unless_it_is_daily_or_still_to_come()
    {
        StartSetups();
        Package("ColorA").updateNumber = PlannerBuild.Instance.UpdateNumber + 1;
        Data.Package[][] shelves = [PackageShelves.Basic, PackageShelves.Rotate, PackageShelves.Premium];
        Assert.Equal(["Novice", "Basic2", "Basic4"], shelves[0][..3].Select(package => package.name));
        Assert.Equal(["RotateA", "RotateB", "RotateC"], shelves[1][..3].Select(package => package.name));
        Assert.Equal(["SummerA", "SummerB", "WinterA", "WinterB"], shelves[2][..4].Select(package => package.name));
        Assert.All(DataContainer.Data.packages, package => Assert.Equal(
            package.isDaily || package.name == "ColorA" ? 0 : 1, shelves.Count(shelf => shelf.Contains(package))));
    }

    [Fact]
    public void The_ends_of_the_list_throw_their_shadows_on_rows_alone()
    {
        OpenSample("Packages");
        var list = Scenes.Find<PackageList>()!;
        var (view, ends) = (list.FindBelow<ScrollView>()!, list.Children.OfType<Plate>());
        var seen = 0;
        for (var part = 1f; part >= 0; part -= 0.003f)
        {
            view.VerticalPart = part;
            Step();
            foreach (var shadow in ends.Where(static end => end.Active))
            {
                seen++;
                Assert.Contains(list.FindAllBelow<PackageWidgetHandler>(), row => Array.TrueForAll(
                    shadow.WorldCorners(), corner => row.Rect.Grow(0.01f).Contains(row.FromWorld(corner))));
            }
        }
        Assert.InRange(seen, 100, 600);
    }

    [Fact]
    public void An_open_package_leads_to_its_levels_and_the_back_key_all_the_way_back()
    {
        OpenSample("Packages");
        Assert.True(Sight.Shows("45 of "));
        Click("Orchard");
        StepUntil(() => Sight.Shows("0 of 40 solved") && !SceneBridge.IsChanging);
        Assert.False(Package("Basic4").record.isNewUnlock);

        foreach (var page in new[] { PackageSceneHandler.PageName, Director.TitlePage })
        {
            PressEscape();
            StepUntil(() => SceneBridge.CurrentSceneName() == page && !SceneBridge.IsChanging);
        }
    }

    [Theory]
    [InlineData("Packages", "Long shore", "Complete Meadow to open", "Complete the Meadow package to play this package!")]
    [InlineData("PackagesOnSale", "Beach cabins", "700 to open", "Collect 700 stars to play this package!")]
    public void A_locked_package_says_how_it_opens_also_where_nothing_is_sold(string sample, string name, string row, string popup)
    {
        Screen.Resize(640, 1280);
        this.StartOutOfSeason();
        Profile.AuthorizeEduUser("school");
        OpenSample(sample);
        Assert.Contains(row, Sight.Texts);
        Click(name);
        Pass(0.5f);
        Assert.Contains(popup, Sight.Texts);
        PressEscape();
        Pass(0.5f);
        Assert.Equal((0, PackageSceneHandler.PageName), (PopupManager.GetPopupStackCount(), SceneBridge.CurrentSceneName()));
    }

    [Fact]
    public void A_bought_package_opens_before_the_players_eyes()
    {
        OpenSample("Packages");
        Click("nextPage");
        Click("Beach cabins");
        Click("buy");
        Click("Take it");
        StepUntil(() => Package("SummerB").record.isUnlockAnimation);
        Pass(1.5f);
        Assert.Contains("Premium", Sight.Texts);
        Assert.Contains("Row upon row by the sea", Sight.Texts);

        PageManager.ChangeImmediate(PackageSceneHandler.PageName, false);
        Assert.Contains("Basic", Sight.Texts);
    }

    [Theory]
    [InlineData("Packages", "Meadow", "Premium")]
    [InlineData("PackagesToRotate", "Carousel", "Rotate")]
    public void A_swipe_turns_the_page_except_in_the_rotate_mode(string sample, string row, string title)
    {
        OpenSample(sample);
        Drag(row, new(-120, 0));
        Pass(0.5f);
        Assert.Contains(title, Sight.Texts);
    }

    [Theory]
    [InlineData("PackagesWithBundle", 1)]
    [InlineData("LevelsWithBundles", 2)]
    public void A_bought_bundle_leaves_the_page(string sample, int badges)
    {
        OpenSample(sample);
        Assert.Equal((badges, true), (Scenes.FindAll<Shop.BundleBadge>().Count, Sight.Shows("Weekend")));
        Click(Scenes.FindAll<Shop.BundleBadge>()[0]);
        Click("buy");
        Click("Take it");
        StepUntil(() => PopupManager.CurrentPopup is null && !Sight.Shows("Weekend"), seconds: 10);
        Assert.Equal(Shop.BUNDLE_TYPE.BEGINNER, Assert.Single(Scenes.FindAll<Shop.BundleBadge>()).Type);
    }

    [Fact]
    public void The_list_opens_at_the_package_last_played_or_else_where_it_was_left()
    {
        this.StartOutOfSeason();
        var options = DataContainer.Data.options.record;
        MenuSamples.Progress("Novice", 20);
        options.quickPackageName = MenuSamples.Progress("ExpertB", 3).name;
        PageManager.ChangeImmediate(PackageSceneHandler.PageName, false);
        Pass(0.5f);
        var place = Sight.PointOf("Summit");
        Assert.InRange(place.Y / Screen.Height, 0.4f, 0.65f);
        Assert.False(Package("Novice").record.isClearAnimation); // its crown waits until it is seen

        options.quickPackageName = "RotateA";
        PageManager.ChangeImmediate(LevelSceneHandler.PageName);
        PageManager.ChangeImmediate(PackageSceneHandler.PageName, false);
        Pass(0.5f);
        Assert.Equal(place.Y, Sight.PointOf("Summit").Y, tolerance: 1);
    }

    [Fact]
    public void A_cleared_package_that_lost_one_level_is_reported_and_mended_once()
    {
        this.StartOutOfSeason();
        var events = RecordedEvents.Listen();
        var package = MenuSamples.Progress("Novice", 20);
        foreach (var isMended in new[] { true, false })
        {
            package.levels[7].record.isClear = false;
            PageManager.ChangeImmediate(PackageSceneHandler.PageName, false);
            Step();
            Assert.Contains("20/20", Sight.Texts);
            Assert.Equal(isMended, package.levels[7].record.isClear);
            PageManager.ChangeImmediate(LevelSceneHandler.PageName);
        }
        Assert.Equal(2, events.Lines.Count(line => line == "bugcase: 19/20|Novice"));
    }
}
