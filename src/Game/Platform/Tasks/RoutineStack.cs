using System.Collections;

namespace Cellora;

/// <summary>
/// A routine with those that it waits for: a routine or task that it yields ends before it goes on itself. Everything else counts
/// as one step, also tweens and waits; whoever needs these starts his routine with <see cref="TaskManager.StartCoroutine"/>.
/// </summary>
sealed class RoutineStack
{
    readonly Stack<IEnumerator> routines = [];

    public RoutineStack(IEnumerator routine) => routines.Push(routine);

    public bool IsDone => routines.Count == 0;

    public void Step()
    {
        var top = routines.Peek();
        if (!top.MoveNext())
            routines.Pop();
        else if (top.Current is IEnumerable inner)
            routines.Push(inner.GetEnumerator());
        else if (top.Current is IEnumerator routine && routine != top)
            routines.Push(routine);
        else if (top.Current is Task { IsCompleted: false } task)
            routines.Push(WaitFor(task));
    }

    static IEnumerator WaitFor(Task task)
    {
        while (!task.IsCompleted)
            yield return null;
    }
}
