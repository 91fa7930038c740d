namespace Cellora.Engine;

/// <summary>
/// Waiting in awaitable methods. Whatever waits here goes on in the frame loop, on the main thread, first in, first out.
/// Awaitables belong to the process: they go on when the object that started them is gone.
/// </summary>
public static class Frames
{
    static readonly Lock gate = new();
    static readonly FrameContext context = new();
    static readonly List<TaskCompletionSource> endOfFrame = [];
    static List<Action> posted = [];
    static List<Action> running = [];
    static List<FrameWait> waits = [];
    static int mainThread;

    public static bool OnMainThread => Environment.CurrentManagedThreadId == mainThread;

    /// <summary>Queues an action for the main thread, from any thread; it runs in the next frame, in order.</summary>
    public static void Post(Action action)
    {
        lock (gate)
            posted.Add(action);
    }

    /// <summary>Runs an action at once on the main thread, otherwise in its next frame.</summary>
    public static void OnMain(Action action)
    {
        if (OnMainThread)
            action();
        else
            Post(action);
    }

    public static Task Next(int frames = 1, CancellationToken stop = default)
    {
        var last = Clock.Frame + frames;
        return frames <= 0 ? Task.CompletedTask : Wait(() => Clock.Frame >= last, stop);
    }

    /// <summary>Waits in game time, which stands still at time scale 0.</summary>
    public static Task Delay(float seconds, CancellationToken stop = default)
    {
        var end = Clock.Time + seconds;
        return Wait(() => Clock.Time >= end, stop);
    }

    /// <summary>Waits in real frames' time, whatever the time scale.</summary>
    public static Task DelayUnscaled(float seconds, CancellationToken stop = default)
    {
        var end = Clock.UnscaledTime + seconds;
        return Wait(() => Clock.UnscaledTime >= end, stop);
    }

    /// <summary>Tests a condition once a frame; costs at least one frame.</summary>
    public static Task Until(Func<bool> condition, CancellationToken stop = default) => Wait(condition, stop);

    /// <summary>Goes on when this frame has been drawn.</summary>
    public static Task EndOfFrame()
    {
        var wait = new TaskCompletionSource();
        OnMain(() => endOfFrame.Add(wait));
        return wait.Task;
    }

    /// <summary>Lets a task run on its own; a failure is logged.</summary>
    public static async void Forget(this Task task)
    {
        try { await task; }
        catch (OperationCanceledException) { }
        catch (Exception exception) { Log.Error("A task that nobody waits for", exception); }
    }

    internal static void Attach()
    {
        mainThread = Environment.CurrentManagedThreadId;
        SynchronizationContext.SetSynchronizationContext(context);
    }

    internal static void RunPosted()
    {
        lock (gate)
            (posted, running) = (running, posted);

        if (running.Count > 0)
            App.Stir();
        foreach (var action in running)
        {
            try { action(); }
            catch (Exception exception) { Log.Error("An action queued for the main thread", exception); }
        }
        running.Clear();
    }

    internal static void RunWaits()
    {
        var count = waits.Count; // what is added meanwhile waits for the next frame
        for (var i = 0; i < count; i++)
            waits[i].Check();
        if (waits.RemoveAll(static wait => wait.Task.IsCompleted) > 0)
            App.Stir();
    }

    internal static void RunEndOfFrame()
    {
        if (endOfFrame.Count == 0)
            return;

        var ended = endOfFrame.ToArray();
        endOfFrame.Clear();
        foreach (var wait in ended)
            wait.SetResult();
    }

    internal static void Reset()
    {
        Attach();
        lock (gate)
            posted.Clear();
        running = [];
        waits = [];
        endOfFrame.Clear();
    }

    static Task Wait(Func<bool> condition, CancellationToken stop = default)
    {
        var wait = new FrameWait(condition, stop);
        OnMain(() => waits.Add(wait));
        return wait.Task;
    }
}
