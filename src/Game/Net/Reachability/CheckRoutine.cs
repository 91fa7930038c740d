namespace Cellora.Net;

/// <summary>
/// Repeats a check of the connection, from the next frame on, and tells its callback whenever the verdict changes.
/// </summary>
[Guarded(GuardFamily.Network)]
abstract class CheckRoutine : IDisposable
{
    /// <summary>Seconds that one check may take.</summary>
    protected const float CheckTimeout = 15;

    readonly byte maxTryCount;
    readonly float tryInterval;
    readonly float reachableInterval;
    readonly Action<bool>? callback;
    readonly CancellationTokenSource cancelTokenSrc = new();
    int currTryCount;
    float intervalAcc;
    Status status;

    /// <param name="maxTryCount">So many checks must fail in a row; a device without any network is told at once.</param>
    /// <param name="tryInterval">Seconds after a check that failed.</param>
    /// <param name="reachableInterval">Seconds after one that didn't.</param>
    protected CheckRoutine(byte maxTryCount, float tryInterval, float reachableInterval, int key, Action<bool>? callback)
    {
        (this.maxTryCount, this.tryInterval, this.reachableInterval) = (maxTryCount, tryInterval, reachableInterval);
        (Key, this.callback) = (key, callback);
        UpdateLoop().Forget();
    }

    public enum Status { None, Reachable, NotReachable }

    public int Key { get; }

    bool IsStopped => cancelTokenSrc.IsCancellationRequested;

    public void StopUpdateLoop() => cancelTokenSrc.Cancel();

    public void Dispose() => StopUpdateLoop();

    protected abstract Task<bool> Check();

    /// <summary>Without the guard, which would call a loop that runs for hours slow.</summary>
    [NonTryCatchable]
    async Task UpdateLoop()
    {
        while (true)
        {
            await Frames.Until(IsDue, cancelTokenSrc.Token);
            var isReachable = await Check();
            if (IsStopped)
                return;

            (currTryCount, intervalAcc) = isReachable ? (0, reachableInterval) : (currTryCount + 1, tryInterval);
            if (isReachable || currTryCount >= maxTryCount)
                Judge(isReachable);
        }
    }

    bool IsDue()
    {
        if (Device.IsOnline)
            return (intervalAcc -= Clock.UnscaledDelta) <= 0;

        if (status != Status.NotReachable)
            intervalAcc = 0;
        Judge(false);
        return false;
    }

    /// <summary>Guarded on its own: a callback that fails ends no loop.</summary>
    void Judge(bool isReachable)
    {
        var verdict = isReachable ? Status.Reachable : Status.NotReachable;
        if (verdict == status)
            return;
        status = verdict;
        callback?.Invoke(isReachable);
    }
}
