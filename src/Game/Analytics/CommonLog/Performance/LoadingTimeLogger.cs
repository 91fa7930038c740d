/*
 * Counts the run on construction and registers with the event sender; SendLog then reports both
 * run counts and the real time so far. Two flags, which go only from false to true, decide whether
 * SendLog still reports.
 */
namespace Cellora.Analytics;

/// <summary>Made when loading begins. Reports its end once, unless a pause has made the time meaningless.</summary>
[Guarded(GuardFamily.Utility)]
sealed class LoadingTimeLogger : ICommonLogger, IDisposable
{
    readonly IntPreference totalRunCounter = new("LOADING_TIME_LOGGER_TOTAL_RUN_COUNT");
    readonly DailyCounter dailyRunCounter = new("LOADING_TIME_LOGGER_DAILY_RUN_COUNT", "LOADING_TIME_LOGGER_SEND_DATE");
    bool hasBeenPaused;
    bool hasBeenSent;

    public LoadingTimeLogger()
    {
        // Counted here and not in SendLog, so a run whose report is dropped counts too.
        totalRunCounter.Set(totalRunCounter.Get() + 1);
        dailyRunCounter.AddOne();
        CommonLogEventSender.Register(this);
    }

    /// <summary>
    /// A later call with false leaves the flag set, so one pause is enough to drop the report.
    /// </summary>
    public void OnApplicationPause(bool isPaused) => hasBeenPaused |= isPaused;

    public void SendLog()
    {
        Debugger.Debug($"LoadingTimeLogger.SendLog: hasBeenPaused: {hasBeenPaused}, hasBeenSent: {hasBeenSent}");
        if (hasBeenPaused || hasBeenSent)
            return;
        AnalyticsHelper.LogEvent(CommonLogConstants.LoadingTimeEventName, totalRunCounter.Get(), dailyRunCounter.Value,
            (float)Clock.RealTime);
        hasBeenSent = true;
    }

    public void Dispose() => CommonLogEventSender.Unregister(this);
}
