namespace Cellora;

/// <summary>Work that would cost a frame runs beside the frames. Whoever awaits it goes on on the main thread.</summary>
static class Worker
{
    [OutlivesReset]
    static int running;

    // What is left over would write into the folder of the game that comes next.
    static Worker() => App.Resetting += static () => SpinWait.SpinUntil(static () => !IsBusy);

    /// <summary>Stepped time stands still meanwhile.</summary>
    public static bool IsBusy => Volatile.Read(ref running) > 0;

    public static Task Run(Action work) => Run(() =>
    {
        work();
        return true;
    });

    /// <summary>
    /// The end is told in a frame, never sooner, and it is on its way there before the work counts as done: so the order of things
    /// doesn't hang on which thread is quicker.
    /// </summary>
    public static Task<T> Run<T>(Func<T> work)
    {
        var told = new TaskCompletionSource<T>();
        Interlocked.Increment(ref running);
        _ = Task.Run(work).ContinueWith(done =>
        {
            Frames.Post(() => told.SetFromTask(done));
            Interlocked.Decrement(ref running);
        }, TaskScheduler.Default);
        return told.Task;
    }
}
