using Cellora.Flow;
using Cellora.Services;

namespace Cellora.Game.Tests;

public sealed class BootTests : StoreTest
{
    static bool IsBooted => Scenes.Find<Director>() is { Booted.IsCompleted: true };

    [Fact]
    public void A_returning_player_passes_all_three_scenes_within_a_few_frames()
    {
        StartSetups();
        Platform.IsTOSAgreed = true;
        var scenes = new List<string>();
        Scenes.Opened.Add(scenes.Add);
        Scenes.Open(nameof(EmptyScene));

        StepUntil(() => IsBooted, seconds: 0.25f);
        Assert.Equal(["EmptyScene", "Loading", "play"], scenes);
        Assert.True(Platform.IsInitialized);
        Assert.False(Alerts.IsOpen);
        StepUntil(() => Scenes.Find<LoadingScreen>() is null, seconds: 0.5f);
    }

    [Fact]
    public void A_new_player_is_asked_before_anything_starts()
    {
        OpenSample("FirstScene");
        Pass(5);
        Assert.True(Alerts.IsOpen);
        Assert.False(Platform.IsInitialized);

        Click("OK");
        StepUntil(() => IsBooted);
    }

    [Theory]
    [InlineData("Later", "99.0")]
    [InlineData("Update", "")]
    public void An_optional_update_lets_the_player_go_on(string choice, string skipped)
    {
        OpenSample("LoadingWithUpdate");
        Platform.IsTOSAgreed = true;
        Assert.Contains("Update Available!", Sight.Texts);
        Click(choice);

        StepUntil(() => IsBooted);
        Assert.Equal(skipped, StoreUpdateHelper.LastSkippedVersion);
    }

    [Fact]
    public void A_forced_update_comes_back_and_the_game_never_loads()
    {
        StartSetups();
        PlatformContext.ConfigurationTable.store_address = "https://store.test/game";
        StartSamples.LoadWithUpdate(this, isOptionalUpdate: false);
        Click("Update");
        Pass(2);
        PressEscape();
        Pass(5);

        Assert.StartsWith("https://store.test/game", Device.OpenedAddress);
        Assert.True(Alerts.IsOpen);
        Assert.DoesNotContain("Later", Sight.Texts);
        Assert.Contains("30%", Sight.Texts);
        Assert.Null(Scenes.Find<Director>());
    }

    [Fact]
    public void A_silent_server_holds_the_start_no_longer_than_its_time_out()
    {
        AllowErrors("imeout");
        OpenSample("Loading");
        Platform.IsTOSAgreed = true;
        StepUntil(() => IsBooted, seconds: 7);
    }

    [Fact]
    public void A_phone_waits_for_its_services_and_fills_its_gauge_in_a_second()
    {
        StartSetups();
        Platform.IsTOSAgreed = true;
        PlatformContext.ConfigurationTable.storeType = StoreType.AmazonStore;
        Scenes.Open(Director.SceneName);
        var screen = Scenes.Find<LoadingScreen>()!;
        Pass(3.9f);
        Assert.Equal((0, false), (screen.Progress, Platform.IsInitialized));

        StepUntil(() => Platform.IsInitialized);
        Assert.InRange(screen.Progress, 0, 0.9f);
        StepUntil(() => screen.Progress == 1, seconds: 1.1f);
    }

    [Fact]
    public void The_first_page_opens_whatever_fails_before_it()
    {
        StartSetups();
        ScreenTemplates.Add<FirstPage>("First");
        Preferences.Set(SaveMarker.Key, "a write that never ended");
        (LevelSetRoot.Instance.IsABTesting, DataContainer.Data.packages, DataContainer.Data.quests) = (true, [], null!);
        Platform.InitBAAS += static () => throw new InvalidOperationException("a service");
        ExpectError("a write that never ended");
        ExpectError("a service");
        ExpectError("DivideByZero");
        AllowErrors("Exception");

        this.StartDirector("First");
        Pass(1);
        Assert.Contains("Title", Sight.Texts);
        Assert.False(PageManager.IsChanging);
    }

    sealed class FirstPage : PageHandler
    {
        protected override SceneObject Layout() => new PageFrame("Title");
    }
}
