using Cellora.Net;
using static System.FormattableString;

namespace Cellora.Analytics;

/// <summary>
/// Sends the waiting records in batches, each as a request of its own, from the moment in which it is made. Nobody reads the
/// answers: a record that gets lost on its way is not worth a second try.
/// </summary>
[Guarded(GuardFamily.Service)]
sealed class FastlogDispatcher : IDisposable
{
    const float TimeoutSeconds = 3;

    /// <summary>So much faster the batches follow each other while records pile up.</summary>
    const int Hurry = 3;

    static readonly TimeSpan oldest = TimeSpan.FromDays(3);

    readonly string skerryLogUrl;
    readonly IDataCollection<LogSchema> collection;
    bool isDisposed;

    public FastlogDispatcher(string collectionName, string url, IDataBase database, int interval, int requestCount)
    {
        (skerryLogUrl, Interval, RequestCountAtOnce) = (url, interval, requestCount);
        collection = database.GetCollection<LogSchema>(collectionName)!;
        Start(database.CollectionExists(collectionName)).Forget();
    }

    /// <summary>Milliseconds of game time between two batches; with 0 there is one in each frame.</summary>
    public int Interval { get; set; }

    public int RequestCountAtOnce { get; set; }

    /// <summary>The dates need the server's clock. Every record names the player, so all wait for the terms.</summary>
    bool CanSend => collection.Query().Any() && Device.IsOnline && ServerTime.Instance.State == ServerTimeState.Valid
        && Addresses.MayNamePlayer(skerryLogUrl);

    /// <summary>Leaves the store as it is.</summary>
    public void SendLogImmediately(LogSchema logSchema)
    {
        if (!Addresses.MayNamePlayer(skerryLogUrl))
            return;
        if (FastlogDataBuilder.TryCreateSkerryLogLoadingData(logSchema, out var fields))
            SendLogInternal(logSchema.EventName, fields).Forget();
        else
            R7NLogger.LogWarning("AnalyticsSkerrySender.SendLogImmediatelyAsync:: Error - parsing logdata");
    }

    public void Dispose() => isDisposed = true;

    async Task Start(bool collectionExists)
    {
        await Frames.Until(() => PlatformContext.Instance != null || isDisposed);
        R7NLogger.Log($"AnalyticsSkerrySender.Condition:: {PlatformContext.Instance != null} {collectionExists}");
        ClearExpiredData();
        while (true)
        {
            await Frames.Delay((collection.IsExceedMaxCount() ? Interval / Hurry : Interval) / 1000f);
            if (!CanSend)
                await Frames.Until(() => CanSend || isDisposed);
            if (isDisposed)
                return;
            RequestLogs();
        }
    }

    void ClearExpiredData()
    {
        var limit = Clock.UtcNow - oldest;
        if (collection.DeleteMany(record => record.TimeStamp < limit) is > 0 and var count)
            R7NLogger.Log(Invariant($"AnalyticsSkerrySender.ClearExpiredData:: Deleted Log Count {count}"));
    }

    void RequestLogs()
    {
        foreach (var record in collection.Query().Where(IsWaiting).Take(RequestCountAtOnce).ToList())
            SendAndDeleteLog(record);

        static bool IsWaiting(LogSchema record) => record.State != LogState.SENDING;
    }

    /// <summary>A record that can't be made ready stays for the next batch.</summary>
    void SendAndDeleteLog(LogSchema logSchema)
    {
        if (!FastlogDataBuilder.TryCreateSkerryLogLoadingData(logSchema, out var fields))
        {
            R7NLogger.LogWarning("AnalyticsSkerrySender.CreateSkerryLogData:: Error - parsing logdata");
            return;
        }
        SendLogInternal(logSchema.EventName, fields).Forget();
        collection.DeleteMany(record => ReferenceEquals(record, logSchema));
    }

    async Task SendLogInternal(string eventName, OrderedDictionary<string, string> fields)
    {
        var url = AnalyticsUtils.AddDict2Uri(skerryLogUrl, fields);
        var isSecret = eventName == FirebaseInitializer.TokenEvent;
        R7NLogger.Log($"AnalyticsSkerrySender.SendLog::url: {(isSecret ? url.Split('&')[0] : url)}");
        using var request = await new NetRequest("GET", url) { Timeout = TimeoutSeconds }.Send();
    }
}
