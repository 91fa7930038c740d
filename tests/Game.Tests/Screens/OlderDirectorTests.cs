/*
 * Tests the static Scene director with its scenes, popups and overlays. Every name registered in
 * the constructor builds the same class, Older, whose hooks write lines such as "Editor leave" to
 * Story. A test asks for a change, lets time pass with Pass, Step or Settle where the change needs
 * it, and compares the lines, the objects on show or the clock. Some tests cross over to pages
 * through SceneBridge, others replace the loaded scene itself, where Follower keeps the reported
 * progress.
 */
namespace Cellora.Game.Tests;

public class OlderDirectorTests : ScreensTest
{
    /// <summary>
    /// One factory serves all five names. Their lines in Story stay apart because Tell puts
    /// GetName() in front.
    /// </summary>
    public OlderDirectorTests()
    {
        foreach (var name in (string[])["Editor", "List", "Ask", "Warn", "Hint"])
            ScreenTemplates.Add(name, () => new Older(this));
    }

    [Theory]
    [InlineData("Fade", 1)]
    [InlineData("Delay", 1)]
    [InlineData("Spotlight", 1.2f)]
    [InlineData("StarSpotlight", 1.2f)]
    [InlineData("HexagonSpotlight", 1.2f)]
    [InlineData("Custom", 1.2f)]
    public void A_change_tells_both_scenes_takes_its_time_and_leaves_nothing_in_the_way(string transition, float seconds)
    {
        Scene.TransitionName = transition;
        GoTo("Editor");
        Story.Clear();
        var start = Clock.Time;

        Scene.ChangeTo("List", "!");
        // Asked for during the first change, this one must be dropped: Story ends with the hooks
        // of List and has none of a return to Editor.
        Scene.ChangeTo("Editor");
        Assert.True(Scene.IsLocked);
        Settle();

        // The clock must move by the nominal time at least and by 0.2 s more at most, so Spotlight
        // may take from 1.2 to 1.4 s.
        Assert.InRange(Clock.Time - start, seconds, seconds + 0.2f);
        Assert.Equal(["Editor will leave", "Editor leave", "List data", "List enter!", "List did enter"], Story);
        Assert.DoesNotContain(Scenes.FindAll<Cover>(), cover => cover.Alpha > 0);
        // A cover with no alpha could still catch the pointer, so a real click has to get through
        // as well.
        Click("List button");
    }

    [Fact]
    public void The_way_back_is_ten_scenes_long_and_records_nothing()
    {
        (Scene.TransitionName, Scene.SceneChangeTime) = ("Delay", -2);
        // No time passes between the calls, so each change must be over before the next or it
        // would be dropped. The loop starts with Editor at i = 0 and ends with List at i = 13.
        for (var i = 0; i < 14; i++)
            Scene.ChangeTo(i % 2 == 0 ? "Editor" : "List");

        var steps = 0;
        // Thirteen scenes lie behind the last one, but only ten are kept: ten steps lead from i =
        // 13 to i = 3, which is List again. If a step back were recorded too, there would be
        // something to go back to each time.
        while (Scene.Back())
            steps++;

        Assert.Equal((10, "List"), (steps, Scene.CurrentScene()!.Name));
    }

    [Fact]
    public void The_bridge_leads_from_a_page_to_a_scene_and_back_and_the_back_key_goes_along()
    {
        Scene.EnableAndroidEscapeEvent = true;
        foreach (var name in (string[])["One", "Editor", "One", "Editor"])
        {
            GoTo(name);
            Pass(1);
            PressEscape();
            // One is a page and Editor a scene, yet just one handler may be found, so the side
            // that was left shows nothing.
            Assert.Equal(name, Assert.Single(Scenes.FindAll<ScreenHandler>()).GetName());
        }
        PressEscape(); // too soon after the last one

        var escapes = Story.Where(line => line.Contains("escape"));
        Assert.Equal(["One escape", "Editor escape", "One escape", "Editor escape"], escapes);
        // Editor is entered twice but left once, as the last GoTo ends on it.
        Assert.Single(Story, "Editor leave");
    }

    [Fact]
    public void Popups_stand_above_each_other_behind_curtains_and_a_queued_one_takes_the_place_of_the_top()
    {
        ExpectError("aleady");
        GoTo("Editor");
        Scene.ShowPopup("Ask");
        // Ask is still coming in, so it cannot be closed yet, nor shown a second time. Both calls
        // have to return false; a true from the first would skip the second and fail the test.
        Assert.False(Scene.ClosePopup("Ask") || Scene.ShowPopup("Ask"));
        Pass(1);
        Scene.ShowPopup("Warn", null, value => Story.Add($"gave {value}"));
        Scene.QueuePopup("Hint");
        Pass(1);
        // Two open popups put the camera at depth 2, while Hint still waits in the queue.
        Assert.Equal((2, false), (Scene.PopupCamera!.Depth, Scene.IsPopupOpen("Hint")));
        Assert.Null(Sight.Reach("Ask button"));

        Scene.ClosePopup("Warn", 3);
        Pass(1.5f);
        // Hint moves into the place that Warn has left, so the depth is 2 again and not 3. The 3
        // given to ClosePopup went to the callback of Warn.
        Assert.Equal(("Hint", 2), (Scene.CurrentPopup()!.Name, Scene.PopupCamera!.Depth));
        Assert.Contains("gave 3", Story);

        Scene.ClosePopup("Hint");
        Pass(0.5f);
        // Ask is still open below the closed Hint and has to keep the pointer from the scene.
        Assert.Null(Sight.Reach("Editor button"));
        Scene.ClosePopup("Ask");
        Click("Editor button");
    }

    [Fact]
    public void An_ad_comes_before_a_popup_and_in_place_of_a_transition()
    {
        var ads = new FakeInterstitials("Ask", true);
        IInterstitials.Link.Connect(ads);
        GoTo("Editor");
        // The fake has an ad only for entering Ask, so List gets the usual fade.
        Assert.IsType<InterstitialTransition>(Scene.CreateTransition("Ask"));
        Assert.IsType<FadeTransition>(Scene.CreateTransition("List"));

        Scene.ShowPopup("Ask");
        Pass(1);
        // The popup would write "Ask data" on being shown; after a full second it is missing,
        // because the ad is still open.
        Assert.DoesNotContain("Ask data", Story);

        ads.Close!();
        // One step is enough once the ad is closed, since the popup has no further animation to
        // wait for.
        Step();
        Assert.True(Story.Contains("Ask data") && !Scene.IsPopupShowing);
    }

    [Fact]
    public void A_message_reaches_the_scene_and_the_overlays_that_are_shown()
    {
        GoTo("Editor");
        Scene.ShowOverlay("Hint");
        Scene.ShowOverlay("Warn");
        Scene.CloseOverlay("Warn");
        Story.Clear();

        // The message goes by interface and method name. Warn is closed before, so only the scene
        // and Hint may answer, the scene first.
        Assert.True(Scene.SendMessage<IHandlerBase>(nameof(IHandlerBase.DoDataExchange)));

        Assert.Equal(["Editor data", "Hint data"], Story);
    }

    [Fact]
    public void Another_loaded_scene_comes_by_way_of_the_loading_screen_and_brings_its_own_screens()
    {
        Templates.Add("Loading", () => new Canvas { new Label("Loading...", Fonts.Name) });
        // Own is part of this template and has no entry in ScreenTemplates, so it can only be
        // found once the tools scene is loaded.
        Templates.Add("tools", () => new() { new SceneObject("1.GameScene") { new Older(this).Build("Own") } });
        GoTo("Editor");
        var editor = Scene.CurrentScene();

        Scene.ChangeEngineScene("tools", "Own");
        StepUntil(() => Scene.LoadingProgress > 0.5f);
        // Halfway through, the loading screen is up and the old scene has already been destroyed,
        // not merely hidden.
        Assert.True(Sight.Shows("Loading...") && !IsAlive(editor));
        Settle();

        Assert.Equal(("tools", "Own"), (Scenes.Current.Name, SceneBridge.CurrentSceneName()));
        Assert.False(Sight.Shows("Loading..."));
    }

    [Fact]
    public void The_scene_manager_fills_the_bar_in_two_seconds_and_reports_when_the_old_scene_is_gone()
    {
        Templates.Add("next", () => new());
        var (former, follower) = (Scenes.Current, new Follower());
        ExpectError("no scene 'nxet'");
        // No template is called 'nxet', so the change ends with Fail. The current scene must
        // survive this, as the check against former shows further down.
        Assert.Equal(R7NConstants.Fail, Finish(EngineSceneManager.Change("nxet", follower)));

        var change = EngineSceneManager.Change("next", follower);
        Pass(1);
        // One of the two seconds has passed, so the bar is about half full. The old scene stays
        // current until the bar is done.
        Assert.InRange(follower.Progress, 0.4f, 0.55f);
        Assert.Same(former, Scenes.Current);
        Pass(1.3f);

        Assert.True(follower is { Progress: 1, IsComplete: true } && !IsAlive(former) && Scenes.Current.Name == "next");
        Assert.Equal(R7NConstants.Success, Finish(change));
    }

    [Fact]
    public void Unknown_names_are_reported_and_change_nothing()
    {
        // One error is announced for each of the four wrong names used below.
        foreach (var text in (string[])["'Nowhere' scene", "'Nothing' popup", "'Nobody' overlay", "'Wipe' transition"])
            ExpectError(text);
        GoTo("Editor");

        Scene.ChangeTo("Nowhere");
        Scene.ShowOverlay("Nobody");
        Scene.TransitionName = "Wipe";

        Assert.False(Scene.ShowPopup("Nothing"));
        // The refused 'Wipe' leaves the transition at Fade, and no failed call may keep the lock.
        Assert.Equal((true, "Editor", "Fade"), (IsFree, SceneBridge.CurrentSceneName(), Scene.TransitionName));
    }

    [Fact]
    public void A_message_block_goes_only_when_it_has_faded_and_can_be_shown_again_on_the_way()
    {
        var (cam, block) = (Scenes.Add(new Camera()), new MessageBlock());
        var plane = block.FindBelow<Cover>()!;
        block.Show(cam);
        Pass(0.4f);
        block.Hide();
        Pass(0.2f);
        // After 0.2 s the block is still fading, and it must stay active or the fade would be cut
        // off.
        Assert.True(block.Active);

        // Showing it in the middle of the fade has to cancel the pending switch-off; otherwise the
        // block would vanish within the next 0.4 s. An alpha of 0.5 is the fully shown state.
        block.Show(cam);
        Pass(0.4f);
        Assert.Equal((true, true, 0.5f), (block.Active, plane.Visible, plane.Alpha));

        block.Hide();
        Pass(0.4f);
        Assert.False(block.Active);
    }

    [Fact]
    public void What_a_scene_stores_as_it_enters_is_saved_at_once()
    {
        Preferences.UseFolder(Device.DataFolder);
        OnHook = line => Preferences.Set("last", line);

        Scene.ChangeTo("Editor");

        // No time passes after ChangeTo, so "Editor enter" is the last line stored. Nothing may be
        // left unsaved, though the hook itself only sets the value.
        Assert.Equal(("Editor enter", false), (Preferences.GetText("last"), Preferences.HasUnsaved));
    }

    sealed class Follower : IChangeScene
    {
        public float Progress { get; private set; }

        public bool IsComplete { get; private set; }

        public void OnChangeSceneUpdate(float progress) => Progress = progress;

        public void OnChangeSceneComplete() => IsComplete = true;
    }

    /// <summary>Serves as scene, popup and overlay.</summary>
    sealed class Older(OlderDirectorTests test) : ScreenHandler, IGameScene, IPopupWnd, IUIOverlay
    {
        readonly Camera cam = new("cam");
        readonly Button body = new() { Size = new(200) };

        public void DoDataExchange() => Tell("data");

        /// <summary>
        /// Only a string parameter shows in the line: "!" gives "enter!", while null or another
        /// type gives plain "enter".
        /// </summary>
        public void OnEnterScene(object? param) => Tell($"enter{param as string}");

        public void OnLeaveScene() => Tell("leave");

        public void OnWillLeaveScene() => Tell("will leave");

        public void OnDidEnterScene() => Tell("did enter");

        public void OnEscape() => Tell("escape");

        /// <summary>
        /// The popup and overlay hooks write nothing; as popup or overlay, this class shows up in
        /// Story by its data and escape lines.
        /// </summary>
        public void OnEnterPopup(object? param) { }

        public void OnLeavePopup() { }

        public void OnEnterUIOverlay(object? param) { }

        public void OnLeaveUIOverlay() { }

        protected override SceneObject Layout() => new Canvas { Camera = cam, With = { body } };

        protected override void OnBuilt()
        {
            // Tests click this button by name, as in "List button", so the name must follow the
            // screen it was built for.
            body.Name = $"{GetName()} button";
            Owner.Add(cam);
            Owner.Add(new ScreenCurtain(cam));
            Owner.Add(new PopupAnimation(cam, body) { ShowDirection = DIRECTION.UP, CloseDirection = DIRECTION.RANDOM });
        }

        void Tell(string what) => test.Tell($"{GetName()} {what}");
    }
}
