namespace Cellora.Analytics;

/// <summary>The way out for the structured logs: rows of texts, whose places have a meaning for the log service.</summary>
[Guarded(GuardFamily.Utility)]
static class LogHelper
{
    static LogHelper() => App.Resetting += () => AnalyticsTemplate = new CommonLogAnalyticsHelper();

    public static IAnalyticsTemplate AnalyticsTemplate { get; set; } = new CommonLogAnalyticsHelper();

    public static void Log(string logName, params object?[] values) =>
        AnalyticsTemplate.LogEvent(logName, Array.ConvertAll(values, AnalyticsUtils.TextOf));
}
