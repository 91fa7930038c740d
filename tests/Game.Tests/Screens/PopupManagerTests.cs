/*
 * Tests how PopupManager shows, queues and closes popups and what becomes of them when a scene
 * ends. Show and Close only start a change, so a test calls Settle to let it finish, or makes
 * further requests in between to see them carried out later. The outcome is read from Stack, the
 * open popups from bottom to top, from Story with its hook and "gave" lines, and from the tasks of
 * ShowAsync and QueueAsync. OnHook lets a test act from inside a hook, in the middle of a change.
 */
namespace Cellora.Game.Tests;

public class PopupManagerTests : ScreensTest
{
    [Fact]
    public void A_popup_is_built_when_shown_passes_its_hooks_under_the_lock_and_is_destroyed_after_use()
    {
        PopupEvent.OnWillEnter += () => Story.Add("1");
        PopupEvent.OnDidEnter += () => Story.Add("2");
        PopupEvent.OnWillLeave += () => Story.Add("3");
        PopupEvent.OnDidLeave += () => Story.Add("4");
        // This runs at each hook line, so a lock released between two hooks would fail the test.
        OnHook = _ => Assert.False(IsFree);
        Assert.False(PopupManager.Contains("A"));

        var answer = PopupManager.ShowAsync<int>("A", "!");
        Settle();
        var popup = PopupManager.CurrentPopup;
        PopupManager.Close(7);

        // The value given to Close comes back through the task, here converted to int.
        Assert.Equal(7, Finish(answer));
        Assert.Equal(["A will enter!", "1", "A did enter!", "2", "A will leave", "3", "A did leave", "4"], Story);
        Assert.False(IsAlive(popup) || PopupManager.Contains("A"));
    }

    [Fact]
    public void Only_the_popup_on_top_gets_pointer_and_back_key_also_after_one_below_it_has_closed()
    {
        GoTo("One");
        Open("A", "B", "C");
        Assert.Null(Sight.Reach("B button"));
        Assert.Null(Sight.Reach("One button"));
        Click("C button");

        // B goes from the middle, so the back key must pass over it: three presses reach C, then
        // A, then the page.
        PopupManager.CloseByName("B");
        Settle();
        for (var i = 0; i < 3; i++)
        {
            PressEscape();
            Settle();
        }

        Assert.Equal(["C escape", "A escape", "One escape"], Story.Where(line => line.Contains("escape")));
    }

    [Fact]
    public void The_back_key_means_no_popup_that_came_while_it_was_held()
    {
        // The key goes down before A exists and comes up after it is open. Such a release must not
        // count as an escape for A.
        Input.KeyDown(Key.Escape);
        Step();
        Open("A");
        Input.KeyUp(Key.Escape);
        Step();
        Assert.DoesNotContain("A escape", Story);

        PressEscape();
        Assert.Contains("A escape", Story);
    }

    [Fact]
    public void Queued_popups_follow_each_other_and_the_same_one_comes_as_a_fresh_copy()
    {
        PopupManager.Queue("A", 1);
        PopupManager.Queue("A", 2);
        PopupManager.Queue("B", 3);
        var seen = new HashSet<IPopupHandler>();

        // Each round lets one popup come in, checks it and closes it with the back key, until the
        // queue is empty. The set refuses an object it already holds, so the second A has to be a
        // new one.
        for (Settle(); PopupManager.CurrentPopup is { } popup; Settle())
        {
            Assert.True(IsAlive(popup) && popup.IsActivePopup() && seen.Add(popup));
            PressEscape();
        }

        Assert.Equal(["A did enter1", "A did enter2", "B did enter3"], Story.Where(line => line.Contains("did enter")));
    }

    [Theory]
    [InlineData("A will enter", "close", "C")]
    [InlineData("A did enter", "close twice", "C")]
    [InlineData("A will enter", "close at once", "C")]
    [InlineData("A will enter", "close all", "")]
    [InlineData("A will enter", "queue and close", "CB")]
    [InlineData("A will enter", "show", "CAB")]
    public void What_is_asked_while_a_popup_comes_in_is_done_afterwards(string when, string what, string left)
    {
        // C lies at the bottom from the start, so a close that hits the wrong popup, or one too
        // many, shows in Stack.
        Open("C");
        Action ask = what switch
        {
            "close" => () => PopupManager.Close(),
            "close twice" => (Action)(() => PopupManager.Close()) + (() => PopupManager.Close()),
            "close at once" => () => PopupManager.CloseImmediate(),
            "close all" => () => PopupManager.CloseAll(),
            "queue and close" => (Action)(() => PopupManager.Queue("B")) + (() => PopupManager.Close()),
            _ => () => PopupManager.Show("B"),
        };
        // The request is made only at the named hook of A, while A is still coming in, and has to
        // wait until that is over. With "queue and close", A goes first and B then takes its place
        // above C, which gives "CB".
        OnHook = line => (line == when ? ask : null)?.Invoke();

        Open("A");

        Assert.Equal(left, Stack);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_popup_that_is_asked_for_while_the_last_one_goes_is_not_lost(bool queued)
    {
        Open("A");

        PopupManager.Close();
        // The closing A still exists, so asking for the same name now could be mistaken for asking
        // for an open popup.
        var answer = queued ? PopupManager.QueueAsync("A") : PopupManager.ShowAsync("A");
        Settle();

        Assert.Equal("A", Stack);
        // A dropped request would have been answered with null; an open task belongs to the new A.
        Assert.False(answer.IsCompleted);
    }

    /// <summary>Or the player could not answer it while the popup above waits for that answer.</summary>
    [Fact]
    public void A_question_that_comes_while_one_popup_leads_to_another_lies_on_top()
    {
        Open("A");
        // C is asked for in the gap after A has gone and before B is there. B must still slip in
        // below it, which gives "BC".
        OnHook = line => (line == "A did leave" ? () => PopupManager.Show("C") : (Action?)null)?.Invoke();

        BlockPopupTransition.CloseThenShow("B");
        Settle();

        Assert.Equal("BC", Stack);
    }

    [Fact]
    public void Nobody_waits_for_a_popup_that_will_never_come()
    {
        ExpectError("PopupHandler == null");
        ExpectError("POPUP NOT EXIST: Nothing");
        ExpectError("no layout");
        ScreenTemplates.Add<Popup>("Broken", () => throw new InvalidOperationException("no layout"));
        Open("A");

        // None of these five can be served: A is already open, Nothing has no template, the layout
        // of Broken throws, and B is still queued when CloseImmediate empties the queue. Each task
        // must end with null or its caller would wait forever.
        Task<object?>[] dropped =
        [
            PopupManager.ShowAsync("A"), PopupManager.ShowAsync("Nothing"), PopupManager.QueueAsync("Nothing"),
            PopupManager.ShowAsync("Broken"), PopupManager.QueueAsync("B"),
        ];
        PopupManager.CloseImmediate(5);

        Assert.All(dropped, answer => Assert.Null(Finish(answer)));
        // The 5 goes to the opener of A alone, not to the dropped requests.
        Assert.Contains("A gave 5", Story);
        Assert.True(IsFree && Stack == "");
    }

    [Fact]
    public void Closing_all_gives_every_opener_the_value_also_those_of_the_queue()
    {
        Open("A", "B");
        PopupManager.Queue("C", null, value => Story.Add($"C gave {value}"));

        PopupManager.CloseAll("x");
        Settle();

        // The top popup answers first, then the queue is emptied, and A at the bottom comes last.
        Assert.Equal(["B gave x", "C gave x", "A gave x"], Story.Where(line => line.Contains("gave")));
    }

    [Fact]
    public void What_is_shown_after_a_call_to_close_all_stays()
    {
        Open("A", "B");
        PopupManager.CloseAll();
        // The closing is still running at this point. It may take only what was there when it was
        // called, so C stays.
        PopupManager.Show("C");
        Settle();
        Assert.Equal("C", Stack);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_popup_that_is_destroyed_while_open_holds_up_nobody(bool isComingIn)
    {
        var answer = PopupManager.ShowAsync("A");
        if (!isComingIn)
            Settle();
        // This waits behind the first A, and its "again" later tells the second popup from the
        // destroyed one.
        PopupManager.Queue("A", "again");
        ((PopupHandler)PopupManager.CurrentPopup!).Owner.DestroyNow();

        Assert.Null(Finish(answer));
        Settle();
        Assert.Equal(("A", "A did enteragain"), (Stack, Story[^1]));
        PressEscape();
        Settle();
        // A count of 0 shows that the destroyed popup has left no back key entry behind, which
        // would swallow later presses.
        Assert.Equal(("", 0), (Stack, EscapeButtonHandler.Instance.Count));
    }

    [Fact]
    public void A_new_scene_ends_all_popups_even_one_that_is_coming_in()
    {
        Open("A");
        // At this moment A is open, B is coming in and C waits in the queue, so each state is
        // covered when the scene ends.
        var (entering, queued) = (PopupManager.ShowAsync("B"), PopupManager.QueueAsync("C"));

        ScreenRoots.Open();
        Settle();

        // A was open and got no value, so its line ends after "gave ".
        Assert.True(entering.IsCompleted && queued.IsCompleted && Story.Contains("A gave "));
        Assert.Empty(Scenes.FindAll<PopupHandler>());
        Assert.Equal(0, EscapeButtonHandler.Instance.Count);
    }

    [Theory]
    [InlineData(true, "")]
    [InlineData(false, "5")]
    public void With_a_scene_end_those_that_wait_for_their_turn(bool isComingIn, string answer)
    {
        PopupManager.Show("A", value => Story.Add($"A gave {value}"));
        Settle();
        PopupManager.Queue("C", null, _ => Story.Add("queued"));
        // Either way a change is now running, so the three requests below have to wait for their
        // turn.
        if (isComingIn)
            PopupManager.Show("B");
        else
            PopupManager.Close(5);
        Task<object?>[] waiting = [PopupManager.ShowAsync("A"), PopupManager.ShowAsync("C"), PopupManager.QueueAsync("B")];

        ScreenRoots.Open();
        Settle();

        // A task that is still open yields a text here, which fails the check instead of waiting
        // for it.
        Assert.All(waiting, task => Assert.Null(task.IsCompleted ? Finish(task) : "still waiting"));
        // A close already under way keeps its 5, while a popup ended by the scene answers with
        // nothing. The open popup answers before the queued one.
        Assert.Equal([$"A gave {answer}", "queued"], Story[^2..]);
        Assert.Empty(Scenes.FindAll<PopupHandler>());
    }

    [Fact]
    public void An_answer_that_opens_a_scene_ends_the_queue_and_not_what_the_scene_shows()
    {
        PopupManager.Show("A", _ =>
        {
            // The callback opens the new scene while the manager is still busy closing A. B
            // belongs to the old scene and must go, C to the new one and must stay.
            ScreenRoots.Open();
            PopupManager.Show("C");
        });
        PopupManager.Queue("B");
        PopupManager.Close();
        Settle();

        Assert.Equal("C", Stack);
        PopupManager.Close();
        Settle();
        Assert.Equal("", Stack);
    }

    [Fact]
    public void A_popup_of_the_scene_is_kept_after_use_and_forgotten_with_its_scene()
    {
        var placed = new Popup(this);
        // This popup has no template; the manager finds it through the PopupParent it is placed
        // under.
        var parent = Scenes.Add(new SceneObject { new PopupParent(), placed.Build("Placed") });
        Assert.False(placed.IsActivePopup());

        Open("Placed");
        placed.Close();
        Settle();
        // Closing must not destroy it, unlike a popup built from a template, as it could not be
        // built again.
        Assert.True(IsAlive(placed) && PopupManager.Contains("Placed"));

        parent.DestroyNow();
        Assert.False(PopupManager.Contains("Placed"));
    }

    [Fact]
    public void A_pooled_popup_goes_back_to_its_pool_and_comes_from_there_again()
    {
        PopupManager.MemoryPolicy = new PopupPoolPolicy();
        Templates.Add("Pooled", () =>
        {
            var popup = new Popup(this).Build("Pooled");
            // With the Recycler the popup goes back to a pool on closing, which the policy set
            // above can draw from.
            popup.Add(new Recycler());
            return popup;
        });
        Open("Pooled");
        var first = PopupManager.CurrentPopup;
        PressEscape();
        Settle();

        Open("Pooled");

        // Without this check two nulls would pass as the same popup.
        Assert.NotNull(first);
        Assert.Same(first, PopupManager.CurrentPopup);
    }

    [Fact]
    public void A_stage_in_a_popup_lies_above_the_popup_below_and_under_the_next_and_only_the_top_is_uncovered()
    {
        var staged = new Staged();
        ScreenTemplates.Add("Staged", () => staged);
        Open("A", "Staged");
        Assert.NotNull(Sight.Reach("on stage"));
        // The stage belongs to the popup on top, so nothing covers it, while the pages lie below
        // both popups.
        Assert.False(PopupManager.Covers(staged.Stage));
        Assert.True(PopupManager.Covers(ScreenRoots.Pages));

        Open("B");

        Assert.Null(Sight.Reach("on stage"));
        Assert.True(PopupManager.Covers(staged.Stage));
    }

    sealed class Staged : PopupHandler
    {
        public PopupStage Stage { get; } = new();

        protected override SceneObject Layout()
        {
            // The button is drawn by the camera of the stage and not by the canvas of the popup,
            // so reaching it tests the order of the stage itself.
            Stage.Add(new Canvas { Camera = Stage.Camera, With = { new Button("on stage") { Size = new(100) } } });
            return new() { new Canvas { new PopupFrame() }, Stage };
        }
    }

    [Fact]
    public void A_popup_that_hides_only_its_canvases_starts_hidden_in_its_scene_and_stays_awake()
    {
        var popup = new AwakePopup();
        Scenes.Add(new SceneObject { new PopupParent(), popup.Build("Awake") });
        Assert.False(Sight.Shows("Still here"));

        Open("Awake");
        Assert.True(Stack == "Awake" && Sight.Shows("Still here"));

        PopupManager.CloseImmediate();
        // The object stays active after closing, so IsActivePopup is what tells whether the popup
        // is open.
        Assert.True(popup.IsActive && !popup.IsActivePopup() && !Sight.Shows("Still here"));
    }

    sealed class AwakePopup : CanvasPopupHandler
    {
        protected override SceneObject Layout() => new Label("Still here", Fonts.Body);
    }
}
