namespace Cellora.Engine;

/// <summary>Calls that wait for some game time and are dropped when whoever asked for them is gone.</summary>
static class DelayedCalls
{
    static readonly List<DelayedCall> calls = [];

    public static void Add(object owner, float seconds, Action call) => calls.Add(new(owner, Clock.Time + seconds, call));

    public static void Cancel(object owner, Action call)
    {
        foreach (var waiting in calls)
            if (waiting.Owner == owner && waiting.Call == call)
                waiting.IsOver = true;
    }

    public static void Run()
    {
        if (calls.Count == 0)
            return;

        var count = calls.Count; // one that asks for the next one at once waits for the next frame
        for (var i = 0; i < count; i++)
            calls[i].RunIfDue();
        calls.RemoveAll(static call => call.IsOver);
    }

    public static void Reset() => calls.Clear();
}
