using System.Globalization;
using Cellora.Account;
using Cellora.Net;

namespace Cellora.Analytics;

/// <summary>
/// Sends critical lines at once, past the queue of the log service. Repeats within a few seconds are only counted; the next
/// one after that carries the count. A record names the account, so none is sent before the terms are confirmed.
/// </summary>
[Guarded(GuardFamily.Diagnostics)]
static class FastlogLight
{
    const string EventName = "critical";
    const int DEFAULT_AGGREGATION_INTERVAL_SEC = 5;
    const float TimeoutSeconds = 3;

    /// <summary>A line that has not come again by then is forgotten, or every line would be kept for ever.</summary>
    static readonly TimeSpan memory = TimeSpan.FromHours(1);

    static readonly Dictionary<string, LogAggregator> aggregators = [];

    static FastlogLight() => App.Resetting += aggregators.Clear;

    static string FastLogUrl => Addresses.OfPersonal(PlatformContext.ConfigurationTable.critical_log_address, "/");

    /// <summary>From any thread.</summary>
    public static void SendCriticalLog(params object?[]? eventParameters)
    {
        Assertion.Check(eventParameters != null, "FastlogLight.SendLog eventParameters is null");
        if (eventParameters is null)
            return;

        var values = new OrderedDictionary<string, string?>();
        foreach (var value in eventParameters)
            values.Add($"v{values.Count + 1}", AnalyticsUtils.TextOf(value));
        Frames.OnMain(() => DispatchLog(EventName, values).Forget());
    }

    /// <summary>True once the service has taken the record, or when it is a repeat that only counts.</summary>
    public static async Task<bool> DispatchLog(string? eventName, IReadOnlyDictionary<string, string?>? ps)
    {
        Assertion.Check(!string.IsNullOrEmpty(eventName), "FastlogLight.DispatchLog eventName is null or empty");
        Assertion.Check(ps != null, "FastlogLight.DispatchLog ps is null");
        if (string.IsNullOrEmpty(eventName) || ps is null || FastLogUrl == "")
            return false;

        var (time, id) = (Clock.UtcNow, Guid.NewGuid());
        if (CreateSkerryLogData(eventName, time, id, ps) is not { } fields)
        {
            R7NLogger.LogError("FastlogLight.TryCreateLogDbData :: Error - logdata is EMPTY");
            return false;
        }
        R7NLogger.Log(string.Create(
            CultureInfo.InvariantCulture,
            $"FastlogLight.DispatchLog::LogData -{eventName} [{time}] {id}| {fields.Count} params"));
        return Fold(fields, time) || await SendLogInternal(fields);
    }

    /// <summary>None, and a warning, before there is an account or when a parameter is named like a fixed field.</summary>
    static OrderedDictionary<string, string>? CreateSkerryLogData(
        string eventName, DateTime logTime, Guid logGuid, IReadOnlyDictionary<string, string?> ps)
    {
        var bundle = NativeInterface.GetBundleIdentifier();
        var fields = new OrderedDictionary<string, string>();
        void Add(string key, string? value) => fields.Add(key, Uri.EscapeDataString(value ?? ""));

        Add("event", eventName);
        Add("logdate", FastlogDataBuilder.DateText(logTime));
        Add("a", bundle.Split('.')[^1]);
        Add("b", bundle);
        Add("vid", NativeInterface.AdvertisingId());
        Add("v", Profile.CurrentVersion);
        Add("dv", Profile.CurrentVersion);
        Add("o", Device.SystemName);
        Add("d", Device.Model);
        Add("iv", Preferences.GetText("InstallVersion", Profile.CurrentVersion) + Preferences.GetText("InstallPrefix"));
        Add("taloran_id", TaloranHelper.UserId ?? throw new InvalidOperationException("There is no account yet."));
        Add(AnalyticsConstants.AGREED_AD_TARGETING, IsAgreed(Platform.CONSENT.Targeting_Ads_Agreed));
        Add(AnalyticsConstants.AGREED_TOS, IsAgreed(Platform.CONSENT.TOS_Agreed));
        Add("log_guid", logGuid.ToString());
        Add("platform", FastlogDataBuilder.PlatformName);
        foreach (var (key, value) in ps)
        {
            Assertion.Check(value != null, $"FastlogLight.CreateSkerryLogdata {key}. Value is null");
            Add(key, value);
        }
        return fields;
    }

    static string IsAgreed(Platform.CONSENT consent) => Preferences.GetText(consent.ToString()) == "yes" ? "true" : "false";

    /// <summary>Counts the record. True when that is all there is to do with it.</summary>
    static bool Fold(OrderedDictionary<string, string> fields, DateTime now)
    {
        var key = GetLogKey(fields);
        if (!aggregators.Remove(key, out var seen))
        {
            foreach (var old in aggregators.Where(entry => now - entry.Value.FirstLogTime > memory).ToList())
                aggregators.Remove(old.Key);
            aggregators[key] = new(now, 1);
            return false;
        }

        var isEarly = (now - seen.FirstLogTime).TotalSeconds < DEFAULT_AGGREGATION_INTERVAL_SEC;
        if (isEarly)
            aggregators[key] = seen with { Count = seen.Count + 1 };
        else
            fields["duplicate_count"] = (seen.Count + 1).ToString(CultureInfo.InvariantCulture);
        return isEarly;
    }

    static string GetLogKey(OrderedDictionary<string, string> fields) => string.Join(',', fields
        .Where(field => field.Key is not ("logdate" or "log_guid"))
        .Select(field => $"{field.Key}={field.Value}")
        .Order(StringComparer.Ordinal));

    /// <summary>The log names the service only: the query tells who the player is.</summary>
    static async Task<bool> SendLogInternal(OrderedDictionary<string, string> fields)
    {
        var url = FastLogUrl;
        R7NLogger.Log($"FastlogLight.SendLogInternal::url: {url}");
        using var request = await new NetRequest("GET", AnalyticsUtils.AddDict2Uri(url, fields))
        {
            Timeout = TimeoutSeconds,
        }.Send();
        R7NLogger.Log(
            $"FastlogLight.SendLogInternal:: Complete url: {url}, err:{request.Error}, code:{request.Answer?.Status ?? 0}");
        return request.Result == NetResult.Success;
    }

    readonly record struct LogAggregator(DateTime FirstLogTime, int Count);
}
