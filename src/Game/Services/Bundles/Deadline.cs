namespace Cellora.Services;

/// <summary>Keeps a silent cloud from holding up the game.</summary>
static class Deadline
{
    /// <summary>Gives the work so many seconds of real time, whether or not it heeds its token.</summary>
    /// <exception cref="OperationCanceledException">They are over.</exception>
    public static async Task<T> Within<T>(float seconds, Func<CancellationToken, Task<T>> work)
    {
        using var stop = new CancellationTokenSource();
        var (task, end) = (work(stop.Token), Clock.RealTime + seconds);
        if (!task.IsCompleted)
            await Frames.Until(() => task.IsCompleted || Clock.RealTime >= end);
        if (task.IsCompleted)
            return await task;
        stop.Cancel();
        throw new OperationCanceledException();
    }
}
