using System.Collections;

namespace Cellora.Engine;

/// <summary>All running routines, stepped once a frame in the order they were started.</summary>
static class Routines
{
    static readonly List<Routine> running = [];

    public static Routine Start(Component owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps);
        if (!owner.Owner.ActiveInTree || owner.IsDestroyed)
        {
            Log.Warning($"{owner} can't start a routine: its object is not active.");
            routine.Stop();
            return routine;
        }

        running.Add(routine);
        routine.Step();
        return routine;
    }

    public static void StopAll(Component owner)
    {
        var count = running.Count; // the last block of one may start another
        for (var i = 0; i < count && i < running.Count; i++)
            if (running[i].Owner == owner)
                running[i].Stop();
    }

    public static void Step() => Step(endOfFrame: false);

    public static void StepEndOfFrame() => Step(endOfFrame: true);

    public static void Reset()
    {
        for (var i = 0; i < running.Count; i++)
            running[i].Stop();
        running.Clear();
    }

    static void Step(bool endOfFrame)
    {
        var count = running.Count; // those started meanwhile have taken their first step already
        for (var i = 0; i < count && i < running.Count; i++)
            if (running[i].WaitsForEndOfFrame == endOfFrame)
                running[i].Step();
        running.RemoveAll(static routine => routine.IsDone);
    }
}
