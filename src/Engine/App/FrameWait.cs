namespace Cellora.Engine;

/// <summary>Somebody who waits for a condition that is tested once a frame.</summary>
sealed class FrameWait(Func<bool> condition, CancellationToken stop)
{
    readonly TaskCompletionSource done = new();
    readonly int since = Clock.Frame;

    public Task Task => done.Task;

    public void Check()
    {
        if (since == Clock.Frame || done.Task.IsCompleted)
            return;

        try
        {
            if (stop.IsCancellationRequested)
                done.TrySetCanceled(stop);
            else if (condition())
                done.TrySetResult();
        }
        catch (Exception exception)
        {
            done.TrySetException(exception);
        }
    }
}
