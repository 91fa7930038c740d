namespace Cellora.Analytics;

/// <summary>Feeds the counters that only the play page can feed.</summary>
[Guarded]
static class ActionEventLogger
{
    public static void SendCompleteLevelLog() => SendAEOEventLog(AEO_Events.CLEAR_LEVEL);

    public static void SendContinueCount() => SendAEOEventLog(AEO_Events.CONTINUE);

    public static void SendAEOEventLog(string eventString) => ActionEventManager.AddValue(eventString, 1);
}
