using System.Globalization;

namespace Cellora.Ads;

/// <summary>
/// Where a loaded ad came from. That of the last one shown is kept, so that an ad that does harm can be traced.
/// </summary>
[Guarded(GuardFamily.Service)]
sealed class AdMobResponseData
{
    public const string Unknown = "unknown";

    static readonly AdResponseInfo.Adapter unknownAdapter = new(Unknown, Unknown, Unknown, Unknown, Unknown, -1);

    AdResponseInfo.Adapter? adapter;

    public string? ResponseId { get; private set; }

    public string? NetworkAdapterName { get; private set; }

    public string? AdSourceId => adapter?.AdSourceId;

    public string? AdSourceName => adapter?.AdSourceName;

    public string? AdAdapterClassName => adapter?.ClassName;

    public string? AdSourceInstanceId => adapter?.InstanceId;

    public string? AdSourceInstanceName => adapter?.InstanceName;

    public long AdLatency => adapter?.LatencyMillis ?? 0;

    public void Update(AdResponseInfo? responseInfo)
    {
        ResponseId = responseInfo?.ResponseId ?? Unknown;
        NetworkAdapterName = responseInfo?.MediationAdapterClassName ?? Unknown;
        adapter = responseInfo?.LoadedAdapter ?? unknownAdapter;
    }

    /// <summary>For crash reports, for the support desk, and for the next start.</summary>
    public void SaveAsLastViewed(string adType)
    {
        var pairs = Array.ConvertAll(ToKeyValues(adType), static pair => ($"promotion.lastViewed.{pair.Name}", pair.Value ?? ""));
        SetCustomKeys(pairs);
        SaveToPlayerPrefs(pairs);
    }

    public override string ToString() =>
        $"{NetworkAdapterName} | {ResponseId} | {AdSourceId} | {AdSourceName} | {AdAdapterClassName} | {AdSourceInstanceId} | " +
        $"{AdSourceInstanceName} | {AdLatency}";

    // Each of the two has its own guard: a service that fails doesn't keep the ad from being stored.
    static void SetCustomKeys((string, string)[] pairs)
    {
        foreach (var (key, value) in pairs)
        {
            AdManager.SetFirebaseCustomKey(key, value);
            AdManager.SetCustomKeyToHelpshift(key, value);
        }
    }

    static void SaveToPlayerPrefs((string, string)[] pairs)
    {
        foreach (var (key, value) in pairs)
            Preferences.Set(key, value);
    }

    (string Name, string? Value)[] ToKeyValues(string adType) =>
    [
        ("adType", adType),
        ("responseId", ResponseId),
        ("networkAdapterName", NetworkAdapterName),
        ("adSourceId", AdSourceId),
        ("adSourceName", AdSourceName),
        ("adAdapterClassName", AdAdapterClassName),
        ("adSourceInstanceId", AdSourceInstanceId),
        ("adSourceInstanceName", AdSourceInstanceName),
        ("adLatency", AdLatency.ToString(CultureInfo.InvariantCulture)),
    ];
}
