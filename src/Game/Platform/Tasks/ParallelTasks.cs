using System.Collections;

namespace Cellora;

/// <summary>Runs its routines side by side: each step belongs to the next one of them.</summary>
sealed class ParallelTasks() : Tasks("Parallel")
{
    protected override IEnumerator RunRegistered()
    {
        var running = Registered.ConvertAll(routine => new RoutineStack(routine));
        Registered.Clear();
        for (var i = 0; running.Count > 0;)
        {
            i %= running.Count;
            if (running[i].IsDone)
            {
                running.RemoveAt(i);
                continue;
            }
            running[i++].Step();
            yield return null;
        }
    }
}
