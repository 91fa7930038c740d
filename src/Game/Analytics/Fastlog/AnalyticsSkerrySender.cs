/*
 * Stores events as flat records in memory, from which a FastlogDispatcher sends them in batches.
 * SendLog turns away empty names and stops when there is no address; DispatchLog then has the
 * FastlogDataBuilder make the record, stores it, and starts the dispatcher if there is none yet
 * and the device is online. Sender and dispatcher share one database, so records stored while
 * offline wait there until the dispatcher's loop takes them.
 */
using Cellora.Net;
using static System.FormattableString;

namespace Cellora.Analytics;

/// <summary>Takes events to our own log service. In a build without its address nothing is kept.</summary>
[Guarded(GuardFamily.Service)]
[SendInterface(typeof(IAnalyticsSender))]
sealed class AnalyticsSkerrySender : IAnalyticsRequestableSender, IUserPropertyHolder
{
    const string DatabaseCollectionName = "fastlog";

    readonly IDataBase database = CreateDatabase();
    readonly FastlogDataBuilder dataBuilder = new(IUserPropertyHolder.UserProperty);
    FastlogDispatcher? dispatcher;

    public ANALYTICS_TYPE AnalyticsType => ANALYTICS_TYPE.SKERRY;

    /// <summary>
    /// Kept here as well as passed on, because the dispatcher may not exist yet: DispatchLog gives
    /// it the kept value when it makes one.
    /// </summary>
    public int Interval
    {
        get;
        set
        {
            field = value;
            dispatcher?.Interval = value;
        }
    } = 1000;

    public int RequestCountAtOnce
    {
        get;
        set
        {
            field = value;
            dispatcher?.RequestCountAtOnce = value;
        }
    } = 10;

    public static IDataBase CreateDatabase()
    {
        var database = new MemoryDataBase { UtcDate = true };
        var collection = database.GetCollection<LogSchema>(DatabaseCollectionName)!;
        collection.EnsureIndex(static record => record.TimeStamp);
        collection.EnsureIndex(static record => record.State);
        collection.EnsureIndex(static record => record.TryCount);
        return database;
    }

    public void SendLog(string eventName, EventParameters eventParameters, ANALYTICS_TYPE analyticsType = ANALYTICS_TYPE.NONE)
    {
        if (string.IsNullOrEmpty(eventName))
            Assertion.Check(false, "AnalyticsSkerrySender.SendLog eventName is null or empty");
        else if (Addresses.Of(PlatformContext.ConfigurationTable.fastlog_address, "/") is { Length: > 0 } url)
            DispatchLog(url, eventName, eventParameters.ToStringDictionary());
    }

    void DispatchLog(string url, string eventName, Dictionary<string, string> ps)
    {
        if (!dataBuilder.TryCreateSkerryLogSavingData(eventName, ps, out var record))
        {
            R7NLogger.LogWarning("AnalyticsSkerrySender.CreateSkerryLogData:: Error - logdata is null");
            return;
        }
        // Stored before the dispatcher is looked at, so an event made offline still waits for a
        // later batch. With 1000 records in the store, the oldest gives way to this one.
        SaveToDatabase(record);
        R7NLogger.Log($"AnalyticsSkerrySender.QueueLog::LogData -{eventName} " +
            Invariant($"[{record.TimeStamp}] {record.LogSchemaId}| {record.Log.Count} params"));
        if (dispatcher == null && Device.IsOnline)
        {
            R7NLogger.Log("AnalyticsSkerrySender.QueueLog::dispatcher initialized - start to dispatching");
            // Happens once: the url of this event then serves for all later ones.
            dispatcher = new(DatabaseCollectionName, url, database, Interval, RequestCountAtOnce);
        }

        // Without a dispatcher, as when the device has been offline since the start, the record
        // only waits in the store.
        if (eventName == AnalyticsConstants.SESSION_EVENT)
            DispatchEndSessionLogWithoutSave(record);
    }

    /// <summary>No batch may follow the end of a session. If one does, the service knows the record again by its id.</summary>
    void DispatchEndSessionLogWithoutSave(LogSchema logSchema) => dispatcher?.SendLogImmediately(logSchema);

    void SaveToDatabase(LogSchema logSchema) => database.GetCollection<LogSchema>(DatabaseCollectionName)!.Insert(logSchema);
}
