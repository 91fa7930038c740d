namespace Cellora;

/// <summary>Countdowns by name, which outlast the run.</summary>
[Guarded(GuardFamily.Utility)]
static class UtilityTimerManager
{
    static readonly Dictionary<string, UtilityTimer> cachedTimers = [];

    static UtilityTimerManager() => App.Resetting += cachedTimers.Clear;

    public static void SetTimer(string key, DateTime destTime)
    {
        if (!cachedTimers.TryAdd(key, new(destTime)))
            cachedTimers[key].Init(destTime);
        StoredTime.Save(key, destTime);
    }

    /// <summary>One from an earlier run is a new object each time, until it is set again.</summary>
    public static UtilityTimer? GetTimer(string key) =>
        cachedTimers.GetValueOrDefault(key) ?? (StoredTime.Read(key) is { } stored ? new(stored) : null);
}
