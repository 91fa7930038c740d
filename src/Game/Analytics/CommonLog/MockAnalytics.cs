namespace Cellora.Analytics;

/// <summary>Sends nothing, and remembers the last log.</summary>
sealed class MockAnalytics : IAnalyticsTemplate
{
    public (string LogName, string?[] Parameters)? LastLog { get; private set; }

    public void LogEvent(string logName, string?[] parameters) => LastLog = (logName, parameters);
}
