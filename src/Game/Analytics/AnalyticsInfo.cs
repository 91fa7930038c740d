namespace Cellora.Analytics;

/// <summary>An event of another thread, made ready for one sender, on its way to the main thread.</summary>
sealed record AnalyticsInfo(IAnalyticsSender Sender, string EventName, EventParameters EventParameters,
    ANALYTICS_TYPE AnalyticsType);
