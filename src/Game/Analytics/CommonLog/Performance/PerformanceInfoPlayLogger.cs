namespace Cellora.Analytics;

/// <summary>Reports the frame rate of a level again and again, until it is finished or disposed of.</summary>
[Guarded(GuardFamily.Utility)]
sealed class PerformanceInfoPlayLogger : IDisposable
{
    const int LOGGING_SECONDS = 10;

    /// <summary>Which level of the day this is.</summary>
    readonly DailyCounter order = new("PERFORMANCE_INFO_PLAY_LOGGER_ORDER", "PERFORMANCE_INFO_PLAY_LOGGER_ORDER_DATE");
    int moveCount;
    FinishReason finishReason;
    bool isStopped;

    public PerformanceInfoPlayLogger()
    {
        order.AddOne();
        StartLogging().Forget();
    }

    public enum FinishReason
    {
        EXIT = -1,
        NONE,
        CLEAR,
    }

    public void AddMoveCount(int count) => moveCount += count;

    /// <summary>The seconds since the last report are not reported.</summary>
    public void Finish(FinishReason reason) => (finishReason, isStopped) = (reason, true);

    public void Dispose() => isStopped = true;

    async Task StartLogging()
    {
        for (var index = 1; ; index++)
        {
            var meter = new FrameMeter();
            await Frames.Delay(LOGGING_SECONDS);
            if (isStopped)
                return;
            SendLog(index, meter.Fps, finishReason);
        }
    }

    void SendLog(int index, double fps, FinishReason reason) =>
        LogHelper.Log(CommonLogConstants.PerformanceInfoEventName,
            "performance", order.Value, index * LOGGING_SECONDS, LedgerwickStage.StageName, moveCount, ChanceClock.Format(fps),
            reason);
}
