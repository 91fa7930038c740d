/*
 * Tests page changes through PageManager and SceneBridge, and what meets them: popups, overlays,
 * ads, locks and covers. GoTo and Open bring screens in, Settle lets a change run to its end, and
 * Story collects the lines of hooks and listeners in the order they ran. Stack holds the names of
 * the open popups from bottom to top, and IsFree turns true once no change or lock is left. Many
 * checks are made in the middle of a change, so the seconds given to Pass belong to what is
 * tested.
 */
namespace Cellora.Game.Tests;

public class PageManagerTests : ScreensTest
{
    [Fact]
    public void A_change_passes_the_hooks_in_order_and_takes_no_other_change_and_no_input_meanwhile()
    {
        GoTo("One");
        Story.Clear();
        // The numbers show where the listeners run: each has to come right after the matching hook
        // of the page itself.
        GameSceneEvent.OnWillLeave += () => Story.Add("1");
        Scene.onSceneLeaved += () => Story.Add("2");
        Scene.onSceneEntered += () => Story.Add("3");
        GameSceneEvent.OnDidEnter += () => Story.Add("4");

        SceneBridge.ChangeTo("Two", "!");
        // This change and the back key fall into the running change, so neither may leave a line
        // in Story.
        SceneBridge.ChangeTo("One");
        PressEscape();
        Assert.Null(Sight.Reach("One button"));
        Settle();

        Assert.Equal(["One will leave", "1", "One did leave", "2", "Two will enter!", "3", "Two did enter!", "4"], Story);
        Assert.Equal("Two", SceneBridge.CurrentSceneName());
        // The page that was left is still in the tree, only inactive.
        Assert.False(Scenes.At("/3.GameScene/One")!.Active);
    }

    [Fact]
    public void A_wrong_name_costs_neither_the_page_nor_the_freedom_to_go_on()
    {
        ExpectError("not");
        GoTo("One");

        // The wrong name is tried both ways, at the manager and through the bridge, and neither
        // may leave a lock behind.
        PageManager.Change("Nowhere");
        SceneBridge.ChangeTo("Nowhere");

        Assert.True(IsFree);
        Click("One button");
    }

    [Fact]
    public void The_end_of_a_change_leaves_the_lock_of_a_purchase_alone()
    {
        SceneBridge.ChangeTo("One");
        Scene.Lock("Buying");

        // Only the change is awaited, since the lock of the purchase is never released here.
        StepUntil(() => !PageManager.IsChanging);

        Assert.True(ScreenLock.IsLock && Scene.IsLocked);
    }

    [Fact]
    public void The_hexagon_closes_open_popups_and_shows_no_frame_of_the_new_page_before_it_opens_in_a_window_that_grew()
    {
        Scene.TransitionName = "HexagonSpotlight";
        GoTo("One");
        Open("A");

        SceneBridge.ChangeTo("Two");
        // This stops at the very step in which Two becomes current. The hole must be 0 there, or a
        // frame of Two would show too early.
        StepUntil(() => SceneBridge.CurrentSceneName() == "Two");
        var cover = Scenes.FindAll<Cover>().Single(each => each.Hole == Hole.Hexagon);
        Assert.Equal(("", 0), (Stack, cover.HoleSize));

        Screen.Resize(2400, 960);
        Pass(0.3f);
        // The window was widened to 2400 after the change began, so the hole has to grow to the
        // new size and not to the old one.
        Assert.True(cover.ActiveInTree && cover.HoleSize > 2000);
        Pass(0.1f);
        Assert.True(IsFree && !cover.ActiveInTree); // though the hole has not grown to its end
    }

    [Fact]
    public void The_hexagon_takes_no_result_from_a_popup_and_leaves_those_that_the_player_has_yet_to_see()
    {
        Scene.TransitionName = "HexagonSpotlight";
        GoTo("One");
        Open("A");
        // B is queued and has not been seen, so the hexagon must leave it alone while it closes A.
        PopupManager.Queue("B");

        SceneBridge.ChangeTo("Two");
        // The change has been asked for but has not closed A yet, so the opener still gets the 7
        // and no empty answer.
        PopupManager.Close(7);
        Settle();

        Assert.Contains("A gave 7", Story);
        Assert.Equal(("Two", "B"), (SceneBridge.CurrentSceneName(), Stack));
    }

    [Fact]
    public void Players_who_prefer_less_motion_get_short_fades()
    {
        Device.PrefersLessMotion = true;
        Scene.TransitionName = "HexagonSpotlight";

        SceneBridge.ChangeTo("One");
        PopupManager.Show("A");
        Pass(0.06f);

        // After 0.06 s the short fade is about halfway, hence the wide range for alpha. A hole
        // size of 0 means that the cover fades as a whole and no hexagon opens.
        Assert.Contains(Scenes.FindAll<Cover>(), cover => cover is { HoleSize: 0, Alpha: > 0.3f and < 0.7f });
        // The card of the popup neither grows nor slides, so its animation has become a fade as
        // well.
        Assert.True(Scenes.Find<PopupFrame>()!.Card is { Scale: 1, Y: 0 });
        Pass(0.1f);
        Assert.True(IsFree);
    }

    [Theory]
    [InlineData("One", false, false, "One")]
    [InlineData("Two", true, false, "Two")]
    [InlineData("One", false, true, null)]
    public void A_change_waits_for_a_due_ad_unless_the_player_has_paid(string zone, bool onEnter, bool isRich, string? waitsAt)
    {
        var ads = new FakeInterstitials(zone, onEnter) { IsRich = isRich };
        IInterstitials.Link.Connect(ads);
        GoTo("One");

        SceneBridge.ChangeTo("Two");
        Pass(3);
        // An ad on leaving holds the change while One is still current, one on entering when Two
        // already is. Null stands for a change that ran through within the 3 seconds.
        Assert.Equal(waitsAt, IsFree ? null : SceneBridge.CurrentSceneName());

        // Close is null if no ad was shown, as for the player who has paid.
        ads.Close?.Invoke();
        Settle();
        Click("Two button");
    }

    [Fact]
    public void An_ad_takes_the_place_of_a_popups_own_animation()
    {
        var ads = new FakeInterstitials("A", true);
        IInterstitials.Link.Connect(ads);
        PopupManager.GlobalAnimation = new AdAnimation();

        PopupManager.Show("A");
        Pass(1);
        // No animation set for popups would end this by itself; only closing the ad does.
        Assert.True(PopupManager.IsChanging);

        ads.Close!();
        Step();
        Assert.True(IsFree);
    }

    [Fact]
    public void The_popup_cover_runs_its_action_in_the_dark_even_while_time_stands_still()
    {
        // With a scale of 0 the game clock stands still, so the cover has to run on unscaled time.
        Clock.Scale = 0;
        BlockPopupTransition.PopupAnimation(() => Story.Add($"hole {Scenes.Find<Cover>(inactive: true)!.HoleSize == 0}"));
        BlockPopupTransition.PopupAnimation(() => Story.Add("second"));

        Pass(0.9f);

        // The second call finds a cover under way and runs its action at once. The first action
        // waits until the hole is closed, so it comes last although it was asked for first.
        Assert.Equal(["second", "hole True"], Story);
        Assert.Null(Scenes.Find<Cover>());
    }

    [Fact]
    public void The_back_key_does_nothing_under_the_popup_cover()
    {
        Open("A");
        BlockPopupTransition.PopupAnimation(null);
        PressEscape();
        Settle();
        Assert.Equal("A", Stack);
    }

    [Fact]
    public void A_gated_camera_is_off_until_the_popup_is_out_of_sight()
    {
        var cam = Scenes.Add(new Camera { new SceneBridgeCamGate() });
        Open("A");
        PopupManager.Close();
        Step();
        // One step after Close the popup is still leaving, and the camera may not come on before
        // it is gone.
        Assert.False(cam.Enabled);

        Settle();

        Assert.True(cam.Enabled);
    }

    [Fact]
    public void An_overlay_comes_once_leaves_popups_alone_and_goes_even_when_its_hook_fails()
    {
        ExpectError("will not go");
        ScreenTemplates.Add("Notice", () => new Notice(Story));
        Open("A");
        Story.Clear();

        OverlayManager.Show("Notice", "first");
        // The name is already active, so this call is dropped and "second" never reaches the hook.
        OverlayManager.Show("Notice", "second");
        Assert.Equal(["first"], Story);
        Assert.True(OverlayManager.IsActive("Notice") && IsFree && Stack == "A");

        // OnWillLeave throws here. The error is reported, and the overlay must go all the same or
        // its name would stay taken.
        OverlayManager.Close("Notice");
        Assert.False(OverlayManager.IsActive("Notice"));
    }

    [Fact]
    public void An_overlay_that_went_with_its_scene_gives_its_name_back()
    {
        ScreenTemplates.Add("Notice", () => new Notice(Story));
        OverlayManager.Show("Notice");
        // The overlay is destroyed without a call to Close. Its name has to become free, or the
        // next Show would take it for active and leave the placed one hidden.
        ScreenRoots.Overlays.DestroyNow();
        var placed = new Notice(Story);
        Scenes.Add(new SceneObject { new OverlayParent(), placed.Build("Notice") });

        OverlayManager.Show("Notice");

        Assert.True(placed.IsActive);
    }

    [Fact]
    public void The_spotlight_closes_over_one_page_and_opens_over_the_next()
    {
        GoTo("One");
        PageManager.Transition = new MirrinSpotlightTransition();

        PageManager.Change("Two");
        Pass(0.45f);
        Assert.Equal("One", SceneBridge.CurrentSceneName());
        var cover = Assert.Single(Scenes.FindAll<Cover>(), static cover => cover.Parent!.Name == "[SpotlightTransition]");
        // At 0.45 s the hole is nearly closed but not yet 0, and the old page is still the current
        // one.
        Assert.InRange(cover.HoleSize, 1, 50);

        Pass(0.65f);
        Assert.Equal((true, "Two", false), (IsFree, SceneBridge.CurrentSceneName(), cover.ActiveInTree));
    }

    [Fact]
    public void The_test_ad_stands_for_three_seconds_in_about_one_leaving_of_four()
    {
        // The fade takes no time, so what is measured is the ad alone.
        var transition = new AdTransition(new MirrinFadeTransition(0)).ShowTestAd();
        // A fixed seed makes the draws the same in each run.
        Chance.Source = new Random(1);
        var ads = 0;
        for (var i = 0; i < 40; i++)
        {
            var leaving = transition.TransitionOut(null);
            ads += Sight.Shows("TEST AD") ? 1 : 0;
            // Twelve steps of 0.3 s make 3.6 s, enough for the three seconds of the ad.
            for (var steps = 0; steps < 12; steps++)
                Step(0.3f);
            Assert.True(leaving.IsCompleted && IsFree);
        }
        // A quarter of 40 is 10; the range leaves room for the spread of the draws.
        Assert.InRange(ads, 5, 15);
    }

    [Fact]
    public void Pages_and_popups_have_listeners_of_their_own()
    {
        GameSceneEvent.OnDidEnter += () => Story.Add("a page");
        PopupEvent.OnDidEnter += () => Story.Add("a popup");

        GoTo("One");
        Open("A");

        // The ordinal comparison tells "a page" from hook lines such as "A will enter", which
        // start with a capital.
        Assert.Equal(["a page", "a popup"], Story.Where(static line => line.StartsWith("a ", StringComparison.Ordinal)));
    }

    [Fact]
    public void The_tools_know_of_each_page_and_popup_only_while_it_is_shown()
    {
        var known = new List<IHandler>();
        HandlerEvent.Entered += known.Add;
        HandlerEvent.Leaving += handler => known.Remove(handler);

        GoTo("One");
        Open("A", "B");
        PopupManager.Close();
        GoTo("Two");

        // One and B have left and were removed. A came before Two, so the popup stands first in
        // the list.
        Assert.Equal([PopupManager.CurrentPopup!, PageManager.CurrentPage!], known);
    }

    [Fact]
    public void A_popup_can_take_the_place_of_the_one_on_top()
    {
        Open("A", "B");

        BlockPopupTransition.CloseThenShow("C", "!");
        Pass(1);

        // B is gone before C comes, so C lies directly on A, and "!" is passed on to its hooks.
        Assert.Equal(("AC", "C did enter!"), (Stack, Story[^1]));
    }

    sealed class Notice(List<string> story) : OverlayHandler
    {
        /// <summary>
        /// Casting null to string does not throw, so an overlay shown without a parameter adds a
        /// null line.
        /// </summary>
        public override void OnWillEnter(object? param) => story.Add((string)param!);

        public override void OnWillLeave() => throw new InvalidOperationException("will not go");

        protected override SceneObject Layout() => new Element();
    }
}
