namespace Cellora.Analytics;

/// <summary>A sender that works off its events in batches.</summary>
interface IAnalyticsRequestableSender : IAnalyticsSender
{
    /// <summary>Milliseconds between two batches.</summary>
    int Interval { set; }

    int RequestCountAtOnce { set; }
}
