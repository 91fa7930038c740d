/*
 * Pins down the order in which components get their hooks when objects are added, activated, moved
 * and destroyed. Recorders made by Part write into one shared log, and the tests compare that log
 * line by line after Step has run a number of frames. Where only the later events matter, the log
 * is cleared after the setup, so entries such as "created" and "enabled" are then missing from the
 * expected lists on purpose.
 */
namespace Cellora.Engine.Tests;

public class ActivationTests : EngineTest
{
    readonly List<string> log = [];

    [Fact]
    public void A_tree_is_created_as_a_whole_before_any_of_it_is_enabled()
    {
        Scenes.Add(new SceneObject { Part("parent"), new SceneObject { Part("child") } });

        Assert.Equal(["parent created", "child created", "parent enabled", "child enabled"], log);
        log.Clear();
        // Two frames show that the start comes once, and that parent and child have both started
        // before either has its first frame.
        Step(2);
        Assert.Equal(["parent started", "child started", "parent frame", "child frame", "parent frame", "child frame"], log);
    }

    [Fact]
    public void What_is_inactive_is_created_only_when_it_becomes_active()
    {
        var child = new SceneObject { Part("child") };
        var parent = new SceneObject { child };
        parent.Active = false;
        Scenes.Add(parent);
        Step();
        Assert.Empty(log);

        // The first activation creates and enables. The later switches only disable and enable, so
        // "child created" stands in the list once, and each switch acts at once, without a Step.
        parent.Active = true;
        parent.Active = false;
        parent.Active = true;
        Assert.Equal(["child created", "child enabled", "child disabled", "child enabled"], log);
    }

    [Fact]
    public void Moving_under_an_inactive_parent_disables_and_out_of_it_enables()
    {
        var item = Scenes.Add(new SceneObject { Part("item") });
        var hidden = Scenes.Add(new SceneObject { Active = false });
        log.Clear();

        item.AttachTo(hidden);
        Assert.Equal(["item disabled"], log);
        item.AttachTo(Scenes.Current);
        Assert.Equal(["item disabled", "item enabled"], log);
    }

    [Fact]
    public void A_hook_may_deactivate_its_own_object_and_activate_others()
    {
        var other = Scenes.Add(new SceneObject { Part("other") });
        other.Active = false;
        log.Clear();

        // The hook switches its own object off between creation and enabling, so "shy enabled"
        // must never follow. The other object was created when it was added, so it is only
        // enabled, inside the hook, and starts with the next Step.
        Scenes.Add(new SceneObject
        {
            new Recorder("shy", log) { WhenCreated = shy => (shy.Owner.Active, other.Active) = (false, true) },
        });
        Step();
        Assert.Equal(["shy created", "other enabled", "other started", "other frame"], log);
    }

    [Fact]
    public void A_hook_that_throws_ends_only_itself()
    {
        // Recorder writes its line before it calls the delegate, so "bad frame" is logged although
        // the hook throws. It appears twice because a throwing hook is called again in the next
        // frame.
        Scenes.Add(new SceneObject { new Recorder("bad", log) { WhenFrame = _ => throw new InvalidOperationException("on purpose") }, Part("good") });
        Log.ToConsole = false;
        log.Clear();
        Step(2);
        Assert.Equal(["bad started", "good started", "bad frame", "good frame", "bad frame", "good frame"], log);
    }

    [Fact]
    public void A_destroyed_object_counts_as_gone_at_once_and_leaves_at_the_end_of_the_frame()
    {
        var item = Scenes.Add(new SceneObject("item") { Part("item") });
        // Taken before the destruction, as game code would hold on to a component.
        var held = (object)item.Components[0];
        log.Clear();

        item.Destroy();
        Assert.False(IsAlive(item));
        Assert.False(IsAlive(held));
        Assert.Equal("item", item.Name);
        Assert.Empty(log);
        Step();
        Assert.Equal(["item disabled", "item destroyed"], log);
        Assert.Null(item.Parent);
    }

    [Fact]
    public void An_object_may_destroy_itself_at_once_in_its_own_frame_hook()
    {
        // Both parts start before the first frame hook runs, so "rest" has started but never gets
        // its frame: the object is gone before its turn. The second Step must add nothing.
        Scenes.Add(new SceneObject { new Recorder("brief", log) { WhenFrame = brief => brief.Owner.DestroyNow() }, Part("rest") });
        log.Clear();
        Step(2);
        Assert.Equal(["brief started", "rest started", "brief frame", "brief disabled", "brief destroyed", "rest disabled", "rest destroyed"], log);
    }

    [Fact]
    public void What_joins_a_destroyed_object_goes_with_it()
    {
        var parent = Scenes.Add(new SceneObject());
        // Destroy only marks the parent, which stays until the frame ends. The child that joins it
        // therefore lives through one whole frame, and the second Step finds nothing left.
        parent.Destroy();
        parent.Add(new SceneObject { Part("late child") });
        log.Clear();
        Step(2);
        Assert.Equal(["late child started", "late child frame", "late child disabled", "late child destroyed"], log);
    }

    [Fact]
    public void Nothing_has_its_late_hook_before_it_has_started()
    {
        var opened = false;
        // The opener writes into a list of its own, so the log holds only what the Follower does.
        // The Follower joins in the middle of a frame; if it took part in the late hooks of that
        // same frame, "late" would come before "started".
        Scenes.Add(new SceneObject { new Recorder("opener", []) { WhenFrame = _ => Open() } });
        Step(2);
        Assert.Equal(["started", "late"], log);

        void Open()
        {
            // The frame hook runs in both steps, but a second Follower would add lines of its own.
            if (!opened)
                Scenes.Add(new SceneObject { new Follower(log) });
            opened = true;
        }
    }

    [Fact]
    public void A_delayed_call_may_ask_for_the_next_one_at_once()
    {
        var owner = Part("owner");
        Scenes.Add(new SceneObject { owner });
        log.Clear();
        // Again asks for itself with no delay. Two steps must give exactly two calls: a request
        // made during a call waits for the next frame, otherwise the first Step would never
        // return.
        owner.Later(0, Again);
        Step(2);
        Assert.Equal(2, log.Count(static line => line == "again"));

        void Again()
        {
            log.Add("again");
            owner.Later(0, Again);
        }
    }

    Recorder Part(string name) => new(name, log);

    sealed class Follower(List<string> log) : Component
    {
        protected internal override void OnStarted() => log.Add("started");

        protected internal override void OnLate() => log.Add("late");
    }
}
