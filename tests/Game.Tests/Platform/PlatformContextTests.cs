using System.Globalization;

namespace Cellora.Game.Tests;

public sealed class PlatformContextTests : PlatformTest
{
    [Fact]
    public void Only_a_player_who_had_really_left_enters_anew()
    {
        ExpectError("InvalidOperationException");
        var entered = 0;
        Platform.OnEnterFromApplicationPause += () => throw new InvalidOperationException();
        Platform.OnEnterFromApplicationPause += () => entered++;
        Start(new PlatformContext());

        Step(0.1f);
        LeaveAndReturn();
        Assert.Equal((1, 0f), (entered, Profile.ElapseTime));
        Assert.Equal("2026-01-01 12:00:00", Preferences.GetText("lastPlayed")[..19]);

        Platform.SetRecoverPoint("videoad");
        LeaveAndReturn();
        Assert.Equal(1, entered);

        // An alert in the window and a page beside it are over before the player leaves.
        NativeInterface.ShowAlert("Hello", "world", "OK", null);
        Fake.Answer.SetResult(true);
        LeaveAndReturn();
        NativeInterface.OpenURL("https://example.com");
        App.Focused.Raise(true);
        LeaveAndReturn();
        Assert.Equal(3, entered);

        // Nobody returns from a page that never opened.
        NativeInterface.OpenURL("no address");
        LeaveAndReturn();
        NativeInterface.OpenOwnURL("no address");
        LeaveAndReturn();
        NativeInterface.OpenReviewPage("cellora");
        LeaveAndReturn();
        Assert.Equal(6, entered);
    }

    [Theory, InlineData(true, 1), InlineData(false, 0)]
    public void What_the_player_has_ended_inside_the_window_hides_no_later_return(bool clicksOn, int entries)
    {
        var entered = 0;
        Platform.OnEnterFromApplicationPause += () => entered++;
        Start(new PlatformContext());
        Frames.Post(() => Platform.SetRecoverPoint("videoad")); // in the frame of the click that asks for the video
        Input.Press(default);
        Input.Release(default);
        Step();
        if (clicksOn)
            Input.Press(default);
        Step();
        LeaveAndReturn();
        Assert.Equal(entries, entered);
    }

    [Fact]
    public void Listeners_are_called_in_their_order_and_a_failing_one_silences_nobody()
    {
        ExpectError("InvalidOperationException");
        var called = new List<int>();
        ApplicationEventHelper.Initialize();
        foreach (var order in new[] { 32, 0, 1 })
            ApplicationEventHelper.AddListener(new Listener(order, called));
        var gone = new Listener(5, called);
        ApplicationEventHelper.AddListener(gone);
        ApplicationEventHelper.AddListener(gone);
        ApplicationEventHelper.RemoveListener(gone);

        App.Paused.Raise(true);
        Assert.Equal([0, 1, 32], called);
    }

    [Theory]
    [InlineData("de-DE", "24.12.2025 18:30:00", 2025)]
    [InlineData("th-TH", "24/12/2568 18:30:00", 2025)]
    [InlineData("th-TH", "2025-12-24 18:30:00", 2025)]
    [InlineData("en-US", "once upon a time", 2026)]
    public void Dates_of_early_versions_are_rewritten_once(string culture, string stored, int year)
    {
        Preferences.Set("lastPlayed", stored);
        Preferences.Set("installed", stored);
        CultureInfo.CurrentCulture = new(culture);
        Start(new PlatformContext());

        Assert.Equal(year, PlatformContext.Instance!.Installed.Year);
        Assert.StartsWith($"{year}-", Preferences.GetText("installed"));
        Assert.False(PlatformContext.Instance.IsNeedMigration);
    }

    [Fact]
    public void The_frame_rate_is_that_of_a_game_in_motion()
    {
        Start(new PlatformContext());
        for (var frame = 0; frame < 200; frame++)
        {
            App.Stir();
            Step(1 / 60f);
        }
        for (var frame = 0; frame < 100; frame++)
            Step(1 / 15f);
        Assert.Equal(60, Profile.FPS);
    }

    [Fact]
    public void Developers_draw_above_everything()
    {
        ExpectError("InvalidOperationException");
        Start(new PlatformContext());
        var drawn = new Drawing();
        ApplicationEventHelper.AddGuiListener(new Drawing { Failure = new InvalidOperationException() });
        ApplicationEventHelper.AddGuiListener(drawn);
        ApplicationEventHelper.AddGuiListener(PlatformContext.Instance!);
        using (var photo = Photo.Take())
            Assert.Equal(Color.White, photo[5, photo.Height - 5]);

        ApplicationEventHelper.RemoveGuiListener(drawn);
        using (var photo = Photo.Take())
            Assert.Equal(Color.Black, photo[5, photo.Height - 5]);
    }

    [Theory]
    [InlineData("""{"bundle":"com.example.game","storeType":2,"appsflyer_appid":"7"}""", "game", StoreType.GoogleStore, "7")]
    [InlineData("""{"bundle":"game","storeType":5,"appsflyer_appid":"7","appsflyer_sdk_token":"8"}""", "game", StoreType.WindowsStore, "8")]
    internal void The_configuration_says_what_this_build_is(string text, string id, StoreType store, string token)
    {
        using var files = new ResourceFolder(("r7nplatform.configuration.json", text));
        Assert.Equal((id, store, token), (PlatformContext.AppID, PlatformContext.StoreType, PlatformContext.ConfigurationTable.appsflyer_sdk_token));
    }

    [Fact]
    public void A_configuration_that_cannot_be_opened_is_like_none()
    {
        ExpectError("IOException");
        const string name = "r7nplatform.configuration.json";
        using var files = new ResourceFolder((name, """{"bundle":"game"}"""));
        using var locked = File.Open(Path.Combine(Resources.Folder, name), FileMode.Open, FileAccess.Read, FileShare.None);
        Assert.Equal("", PlatformContext.AppID);
        Assert.Same(PlatformContext.ConfigurationTable, PlatformContext.ConfigurationTable);
    }

    [Fact]
    public void Stores_are_found_by_their_names()
    {
        ExpectError("Unknown StoreLabel: xbox");
        foreach (var store in Enum.GetValues<StoreType>())
            Assert.Equal((store, store), (StoreTypeExtensions.FromLabel(store.ToLabel()), StoreTypeExtensions.FromAbbr(store.ToAbbr())));
        Assert.Equal(StoreType.GoogleStore, StoreTypeExtensions.FromLabel("Android"));
        Assert.Equal((StoreType.None, ""), (StoreTypeExtensions.FromLabel("xbox"), ((StoreType)9).ToLabel()));
    }

    static void LeaveAndReturn()
    {
        App.Paused.Raise(true);
        App.Paused.Raise(false);
    }

    sealed class Listener(int order, List<int> called) : IApplicationEventListener
    {
        public int CallbackOrder => order;
        public void OnApplicationFocus(bool focused) { }
        public void OnApplicationQuit() { }

        public void OnApplicationPause(bool paused)
        {
            called.Add(order);
            throw new InvalidOperationException();
        }
    }

    sealed class Drawing : IOnGUIListener
    {
        public Exception? Failure { get; init; }

        public void OnGUI(Painter painter)
        {
            if (Failure != null)
                throw Failure;
            painter.Canvas.DrawRect(0, -10, 10, 10, painter.Fill(Color.White));
        }
    }
}
