using Cellora.Net;

namespace Cellora.Teams;

/// <summary>Stores the countdowns of the <see cref="TimerManager"/>. Of each it knows only the end.</summary>
[Guarded]
sealed class TimerDatasource : ITimerDataSource
{
    public static string GetTimerKey(int timerType) => FormattableString.Invariant($"TIMER_KEY_{timerType}");

    /// <summary>One that begins in time to come was set while the clock was ahead, and is none.</summary>
    public bool GetTimer(int key, out DateTime start, out DateTime end)
    {
        var isStored = LocalTimerManager.TryGetTimer(GetTimerKey(key), out var timer)
            && StoredPause.LastsSince(timer.StartTime, TeamTimer.GetCurrentTime(), TimeSpan.MaxValue);
        (start, end) = (DateTime.MinValue, isStored ? timer!.DestTime : DateTime.MinValue);
        return isStored;
    }

    public void SaveTimer(int key, DateTime start, DateTime end) => LocalTimerManager.SetTimer(GetTimerKey(key), end);

    public void ClearTimer(int key) => LocalTimerManager.RemoveTimer(GetTimerKey(key));
}
