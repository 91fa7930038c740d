namespace Cellora.Leaderboard;

/// <summary>Keeps the last answer for a while, and lets all who ask meanwhile share one fetch. Data is never dropped.</summary>
[Guarded(GuardFamily.Background)]
sealed class TimerCache<T>(TimeSpan expireTime, Func<Task<T?>> getDataFunctionAsync) where T : class
{
    /// <summary>In real time since the start, which a clock that is set back doesn't move.</summary>
    double updatedTime = double.NegativeInfinity;

    public event Action<T>? OnUpdateCache;

    public T? CachedData { get; private set; }

    /// <summary>False while a fetch runs.</summary>
    public bool IsReady { get; private set; } = true;

    public bool IsReservedUpdate { get; private set; }

    public bool IsNeedUpdate => CachedData is null || Clock.RealTime - updatedTime > expireTime.TotalSeconds;

    /// <summary>Whether a caller who reads now waits for a fetch.</summary>
    public bool IsWillUpdate => IsNeedUpdate || IsReservedUpdate || !IsReady;

    /// <summary>The old data, or none, when the fetch brought nothing.</summary>
    public async Task<T?> GetDataAsync()
    {
        await UpdateCacheIfNeed();
        return CachedData;
    }

    public async Task UpdateCacheIfNeed()
    {
        if (!IsReady && IsReservedUpdate) // the running fetch began before what has made the data out of date
            await Frames.Until(() => IsReady);
        if (IsWillUpdate)
            Update().Forget();
        if (!IsReady)
            await Frames.Until(() => IsReady);
    }

    /// <summary>Fetches whatever the age of the data, unless a fetch is running.</summary>
    public async Task Update()
    {
        if (!IsReady)
            return;
        (IsReservedUpdate, IsReady) = (false, false);
        try
        {
            var data = await getDataFunctionAsync();
            // Also after a failure: the data may be young, but somebody has said that it is out of date.
            updatedTime = data is null ? double.NegativeInfinity : Clock.RealTime;
            Restore(data);
        }
        finally
        {
            IsReady = true;
        }
    }

    /// <summary>Takes data without making it any younger.</summary>
    public bool Restore(T? data)
    {
        if (data is null)
            return false;
        CachedData = data;
        OnUpdateCache.Raise(data);
        return true;
    }

    /// <summary>The next read fetches, however young the data is.</summary>
    public void ReserveUpdate() => IsReservedUpdate = true;
}
