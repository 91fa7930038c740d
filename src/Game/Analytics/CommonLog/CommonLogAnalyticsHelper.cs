namespace Cellora.Analytics;

/// <summary>Takes the structured logs to the usual senders.</summary>
sealed class CommonLogAnalyticsHelper : IAnalyticsTemplate
{
    public void LogEvent(string logName, string?[] parameters) => AnalyticsHelper.LogEvent(logName, parameters);
}
