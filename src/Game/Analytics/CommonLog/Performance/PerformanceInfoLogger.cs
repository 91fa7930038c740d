namespace Cellora.Analytics;

/// <summary>Reports the visits of one screen, with their frame rate. Making it begins the first.</summary>
[Guarded(GuardFamily.Utility)]
sealed class PerformanceInfoLogger
{
    /// <summary>Which start of the day this is.</summary>
    static readonly DailyCounter connectionOrder =
        new("PERFORMANCE_INFO_LOGGER_CONNECTION_ORDER", "PERFORMANCE_INFO_LOGGER_CONNECTION_ORDER_DATE");

    /// <summary>Screens entered since then.</summary>
    static int movementOrder;

    readonly string where;
    FrameMeter? visit;

    static PerformanceInfoLogger() => App.Resetting += () => movementOrder = 0;

    public PerformanceInfoLogger(string where)
    {
        this.where = where;
        Enter();
    }

    /// <summary>Called once at each start.</summary>
    public static void Initialize() => connectionOrder.AddOne();

    public void Enter()
    {
        if (visit != null)
            return;
        movementOrder++;
        SendLog("Enter", "", "");
        visit = new();
    }

    public void Leave()
    {
        if (visit == null)
            return;
        SendLog("Leave", ChanceClock.Format(visit.Seconds), ChanceClock.Format(visit.Fps));
        visit = null;
    }

    void SendLog(string timing, string elapsed, string fps) =>
        LogHelper.Log(CommonLogConstants.PerformanceInfoEventName, "movement", connectionOrder.Value, movementOrder, timing,
            where, elapsed, fps);
}
