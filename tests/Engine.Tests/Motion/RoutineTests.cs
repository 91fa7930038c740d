/*
 * Checks when routines run, wait and end, by logging from iterators while the test steps frame by
 * frame. Run executes a routine up to its first yield before it returns, and Step resumes it
 * later. The routines belong to a shared owner component, whose object can be deactivated or
 * destroyed to end them.
 */
using System.Collections;

namespace Cellora.Engine.Tests;

public class RoutineTests : EngineTest
{
    sealed class Part : Component;

    readonly Part owner;
    readonly List<string> log = [];

    public RoutineTests() => owner = Scenes.Add(new SceneObject()).Add<Part>();

    [Fact]
    public void The_first_step_runs_inside_the_start_call()
    {
        owner.Run(Steps());
        Assert.Equal(["first"], log);
        Step();
        Assert.Equal(["first", "second"], log);

        IEnumerator Steps()
        {
            log.Add("first");
            yield return null;
            log.Add("second");
        }
    }

    [Fact]
    public void A_frame_is_a_whole_frame_for_a_routine_that_a_hook_starts()
    {
        // The routine starts in the middle of a frame and logs its first count there. Its second
        // must wait for the next frame, not for a later part of this one.
        Scenes.Add(new SceneObject { new Recorder("hook", []) { WhenFrame = _ => owner.Run(Count(2)) } });

        Step();
        Assert.Equal(["count"], log);
    }

    [Fact]
    public void Waiting_for_another_routine_costs_no_frame_of_its_own()
    {
        var inner = owner.Run(Count(2));
        owner.Run(Outer());
        Assert.Equal(["count"], log);
        Step();
        Assert.Equal(["count", "count"], log);
        // This step ends the inner routine, and the outer one goes on in the same step. Count(0)
        // is over before Run returns, so waiting for it passes at once and both entries appear
        // together.
        Step();
        Assert.Equal(["count", "count", "inner is over", "nothing to wait for"], log);

        IEnumerator Outer()
        {
            yield return inner;
            log.Add("inner is over");
            yield return owner.Run(Count(0));
            log.Add("nothing to wait for");
        }
    }

    [Theory]
    [InlineData("stop")]
    [InlineData("deactivate")]
    [InlineData("destroy")]
    [InlineData("throw")]
    [InlineData("wait for what throws")]
    [InlineData("wait for a task that fails")]
    public void However_it_ends_its_last_block_runs_once(string way)
    {
        Log.ToConsole = false;
        var routine = owner.Run(Steps());
        // The routine now stands at its second yield, inside the try block, so stopping,
        // deactivating and destroying meet it there.
        Step();
        if (way == "stop")
            routine.Stop();
        if (way == "deactivate")
            owner.Owner.Active = false;
        if (way == "destroy")
            owner.Owner.Destroy();
        // The first step reaches the throw or the failing wait, the second lets that wait fail. A
        // routine that did not end would hang in the long wait, and IsDone would be false.
        Step(2);
        Assert.True(routine.IsDone);
        Assert.Equal(["finally"], log);

        IEnumerator Steps()
        {
            try
            {
                yield return null;
                yield return null;
                if (way == "throw")
                    throw new InvalidOperationException("on purpose");
                if (way == "wait for what throws")
                    yield return Wait.Until(() => throw new InvalidOperationException("on purpose"));
                if (way == "wait for a task that fails")
                    yield return Task.FromException(new InvalidOperationException("on purpose"));
                yield return Wait.Seconds(100);
            }
            finally { log.Add("finally"); }
        }
    }

    [Fact]
    public void It_may_stop_itself_by_deactivating_its_object()
    {
        owner.Run(Steps());
        Step();
        Assert.Equal(["last"], log);

        IEnumerator Steps()
        {
            yield return null;
            log.Add("last");
            // The routine's own code is still running here, so it goes on to the next yield and is
            // ended there.
            owner.Owner.Active = false;
            yield return null;
            log.Add("never");
        }
    }

    [Fact]
    public void One_wait_serves_many_ticks_in_game_time()
    {
        // The same wait object is yielded again and again, so it has to start anew each time. Nine
        // frames of 0.25 make 2.25 seconds and two ticks; at scale 0, twenty more frames add none.
        var second = Wait.Seconds(1);
        owner.Run(Ticks());
        Step(9, 0.25f);
        Assert.Equal(["tick", "tick"], log);
        Clock.Scale = 0;
        Step(20, 0.25f);
        Assert.Equal(2, log.Count);

        IEnumerator Ticks()
        {
            while (true)
            {
                yield return second;
                log.Add("tick");
            }
        }
    }

    /// <summary>
    /// Logs before it yields: the first count falls into the Run call, and the routine ends one
    /// step after its last count.
    /// </summary>
    IEnumerator Count(int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            log.Add("count");
            yield return null;
        }
    }
}
