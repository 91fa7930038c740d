namespace Cellora.Analytics;

/// <summary>Takes events to one service.</summary>
interface IAnalyticsSender
{
    /// <summary>The sender gets the events that share a flag with this.</summary>
    ANALYTICS_TYPE AnalyticsType { get; }

    /// <summary>Names a list of values the way its service wants them; usually "v1", "v2" and so on.</summary>
    EventParameters MakeParamsFromValues(object?[] values) => EventParameters.CreateDictFromValues(values);

    /// <summary>Called on the main thread. The parameters are the sender's own, to keep or to change.</summary>
    void SendLog(string eventName, EventParameters eventParameters, ANALYTICS_TYPE analyticsType = ANALYTICS_TYPE.NONE);
}
