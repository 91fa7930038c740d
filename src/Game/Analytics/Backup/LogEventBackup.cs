/*
 * Carries one event through storage: BackupHandler calls Setup, writes the object as JSON, and
 * calls Send on what it reads back.
 */
namespace Cellora.Analytics;

/// <summary>An event that waits for the next start, as its caller gave it.</summary>
[Guarded(GuardFamily.Platform)]
sealed class LogEventBackup
{
    public string eventName = "";
    public ANALYTICS_TYPE analyticsType;
    public EventParameters.Data? eventParamData;

    public void Setup(string name, ANALYTICS_TYPE type, EventParameters eventParameters)
    {
        // The handler writes its whole list again with each new event, so later changes by the
        // caller must not reach this one.
        var copy = eventParameters.Clone();
        (eventName, analyticsType, eventParamData) = (name, type, new() { dict = copy.dict, array = copy.array });
    }

    public void Send()
    {
        if (eventParamData != null)
            AnalyticsHelper.LogEvent(eventName, analyticsType, new EventParameters(eventParamData));
    }
}
