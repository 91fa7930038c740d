/*
 * Keeps trackers in a dictionary so that distant callers can share one by its key. The methods
 * that act on a single tracker go through With, which returns null for an unknown key without
 * acting.
 */
namespace Cellora;

/// <summary>Trackers by key, for a task that runs through several places. An unknown key is answered with none.</summary>
[Guarded(GuardFamily.Utility)]
sealed class TimeTrackerHolder
{
    public Dictionary<string, TimeTracker> TimeTrackers { get; } = [];

    /// <summary>
    /// A key in use gets a new tracker; the old one is dropped without a report.
    /// </summary>
    public TimeTracker? StartTimeCheck(string key, string? name = "") => TimeTrackers[key] = new(name ?? key);

    public TimeTracker? GetTimeTracker(string key) => TimeTrackers.GetValueOrDefault(key);

    public TimeTracker? CheckTime(string key, string endTaskName) => With(key, tracker => tracker.CheckPoint(endTaskName));

    public TimeTracker? Stop(string key) => With(key, tracker => tracker.Stop());

    public TimeTracker? Restart(string key) => With(key, tracker => tracker.Restart());

    /// <summary>
    /// The tracker isn't disposed, so the caller can still read its traces.
    /// </summary>
    public TimeTracker? EndTimeTracking(string key) => With(key, tracker =>
    {
        tracker.Stop();
        TimeTrackers.Remove(key);
        Debugger.Verbose(tracker.ExportDebugLog()!);
    });

    public void Clear()
    {
        foreach (var tracker in TimeTrackers.Values)
            tracker?.Dispose();
        TimeTrackers.Clear();
    }

    TimeTracker? With(string key, Action<TimeTracker> act)
    {
        if (TimeTrackers.TryGetValue(key, out var tracker))
            act(tracker);
        return tracker;
    }
}
