namespace Cellora.Analytics;

/// <summary>Where the structured logs go.</summary>
interface IAnalyticsTemplate
{
    void LogEvent(string logName, string?[] parameters);
}
