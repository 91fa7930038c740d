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

    public static Task<T> Run<T>(Func<T> work)
    {
        Interlocked.Increment(ref running);
        return Task.Run(() =>
        {
            try
            {
                return work();
            }
            finally
            {
                Interlocked.Decrement(ref running);
            }
        });
    }
}
