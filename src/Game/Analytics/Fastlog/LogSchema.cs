namespace Cellora.Analytics;

/// <summary>
/// An event that waits to be sent to the log service. The fields of the log are escaped already, and in the order of the query.
/// </summary>
sealed record LogSchema(Guid LogSchemaId, DateTime TimeStamp, string EventName, OrderedDictionary<string, string> Log)
{
    public LogState State { get; set; }

    public int TryCount { get; set; }
}
