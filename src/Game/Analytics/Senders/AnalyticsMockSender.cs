namespace Cellora.Analytics;

/// <summary>Only writes to the log. No event is addressed to it: whoever tries something out calls it directly.</summary>
[Guarded(GuardFamily.Platform)]
sealed class AnalyticsMockSender : IAnalyticsSender, IUserPropertyHolder
{
    public ANALYTICS_TYPE AnalyticsType => ANALYTICS_TYPE.NONE;

    public Dictionary<string, string> UserProperty { get; } = [];

    public void SendLog(string eventName, EventParameters eventParameters, ANALYTICS_TYPE analyticsType = ANALYTICS_TYPE.NONE)
    {
        eventParameters.AddUserProperties(UserProperty);
        R7NLogger.Log($"AnalyticsMockSender.SendLog::eventName:{eventName}, data:{eventParameters.ToJson()}");
    }
}
