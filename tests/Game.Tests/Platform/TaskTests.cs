using System.Collections;

namespace Cellora.Game.Tests;

public sealed class TaskTests : GameTest
{
    readonly List<string> done = [];

    [Fact]
    public void Things_are_done_later_whatever_the_scene()
    {
        ExpectError("InvalidOperationException");
        TaskManager.DoNextFrame(() => done.Add("at once"), 0);
        TaskManager.DoNextFrame(() => throw new InvalidOperationException());
        TaskManager.DoNextFrame(() => done.Add("second frame"), 2);
        TaskManager.DoSecondsAfter(() => done.Add("a second"), 1);
        Scenes.Close(Scenes.Current);
        Assert.Equal(["at once"], done);
        Step();
        Assert.Single(done);
        Step();
        Assert.Equal("second frame", done[^1]);
        Pass(1);
        Assert.Equal("a second", done[^1]);
    }

    [Fact]
    public void Other_threads_hand_their_work_to_the_next_frame()
    {
        ExpectError("InvalidOperationException");
        TaskManager.ExecuteOnMainThread(() => done.Add("at once"));
        OnOtherThread(() =>
        {
            TaskManager.ExecuteOnMainThread(() => throw new InvalidOperationException());
            TaskManager.ExecuteOnMainThread(null);
            TaskManager.ExecuteOnMainThread(() => done.Add($"on main: {Frames.OnMainThread}"));
            return true;
        });
        Assert.Equal(["at once"], done);
        Step();
        Assert.Equal(["at once", "on main: True"], done);
    }

    [Theory]
    [InlineData(false, "A1 A2 - B1 - |")]
    [InlineData(true, "A1 B1 A2 - - |")]
    public void Sets_of_routines_run_one_after_the_other_or_side_by_side(bool isParallel, string order)
    {
        Tasks set = isParallel ? new ParallelTasks() : new SerialTasks();
        set.OnComplete += () => done.Add("|");
        set.Add(Steps("A1", "A2"));
        set.Add(Steps("B1"));

        var routine = set.GetEnumerator();
        for (var before = 0; routine.MoveNext(); before = done.Count)
            if (done.Count == before)
                done.Add("-"); // that step found an end

        Assert.Equal(order, string.Join(' ', done));
        Assert.False(set.IsRunning);
    }

    [Fact]
    public void A_set_waits_for_what_its_routines_yield_and_not_for_a_task_that_failed()
    {
        ExpectError("InvalidOperationException");
        var set = new SerialTasks { new FuncTask(() => throw new InvalidOperationException()), new FuncTask(() => done.Add("task")), Outer() };
        TaskRunner.Instance.RunManaged(set.GetEnumerator());
        TaskRunner.Instance.PauseManaged();
        Step();
        Assert.Empty(done);

        TaskRunner.Instance.ResumeManaged();
        for (var i = 0; i < 10; i++)
            Step();
        Assert.Equal(["task", "inner", "outer"], done);
    }

    [Fact]
    public void A_single_task_is_done_with_all_that_it_waits_for()
    {
        var task = new SingleTask(Outer());
        task.OnComplete += () => done.Add("|");
        TaskRunner.Instance.RunSync(task);
        TaskRunner.Instance.RunSync(task);
        Assert.Equal(["inner", "outer", "|", "|"], done);
    }

    IEnumerator Outer()
    {
        yield return Steps("inner");
        done.Add("outer");
    }

    IEnumerator Steps(params string[] names)
    {
        foreach (var name in names)
        {
            done.Add(name);
            yield return null;
        }
    }
}
