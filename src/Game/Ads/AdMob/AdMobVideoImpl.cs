/*
 * Loads rewarded videos through the ad SDK and tracks whether one is ready. Load goes by way of
 * LoadInternal to Request, whose answer ends in OnAdLoaded or OnAdFailedToLoad; a failure leads to
 * LoadNext after a pause. The slot holds the ad itself, while status runs from None through Init
 * and Loaded to Show, and Destroy takes it back to Init.
 */
using Cellora.Analytics;

namespace Cellora.Ads;

/// <summary>
/// Keeps one rewarded video ready: it loads again after each show and after each failure. What the network reports is handled in
/// the next frame, on the main thread.
/// </summary>
[Guarded(GuardFamily.Service)]
sealed partial class AdMobVideoImpl : Video, IFullScreenAdEvents
{
    readonly string networkInConfig;
    readonly string videoKey;
    readonly AdMobSlot slot;
    Status status;

    public AdMobVideoImpl(string network, string key)
    {
        Assertion.Check(!string.IsNullOrWhiteSpace(key), "AdMobVideoImpl] Constructor : key is null,empty or whitespace");
        (networkInConfig, videoKey, slot) = (network, key, new(AdType, this));
        App.QuitRequested.Add(_ => DecideBeforeTheEnd());
    }

    string TAG => $"AdMobVideoImpl({VideoNumber})";

    /// <summary>
    /// The placements are ignored. Video clears CreateInstance when the App resets, so this must
    /// run again afterwards.
    /// </summary>
    public static void Register() => CreateInstance += static (stype, key1, _) => new AdMobVideoImpl(stype, key1);

    public override void Initialize()
    {
        Log("Initialize()");
        status = Status.Init;
    }

    public override void Load(Action<bool>? onLoaded = null) => Frames.Post(() => LoadInternal(onLoaded));

    public override void Destroy()
    {
        Log("Destroy()");
        // Only a release that returns true resets the status, which makes IsLoadable true again.
        if (slot.Release())
        {
            status = Status.Init;
            Log("admob object Destroyed");
        }
        else
            Log("Destroy() : admob instance is null");
    }

    public override string? GetNetworkAdapterName() => slot.ResponseData.NetworkAdapterName;

    protected override bool IsLoadedImpl() => status == Status.Loaded;

    protected override bool IsLoadableImpl()
    {
        Log("IsLoadable()");
        return status is Status.None or Status.Init;
    }

    protected override bool IsAvailableImpl() => slot.CanShow;

    void Log(string text) => R7NLogger.Log($"{TAG}] {text}");

    void LoadInternal(Action<bool>? callback) =>
        AdMobMediationHelper.DoWithInitSafety(() => Request(callback), () => AdmanagerCallback.RefuseLoad(callback));

    void Request(Action<bool>? callback)
    {
        Log("Load()");
        // An open show refuses the load, because the Destroy below would take away the ad being
        // shown. Only the caller's own callback hears of it.
        if (slot.IsShowOpen)
        {
            callback?.Invoke(false);
            return;
        }
        if (slot.Ad != null)
            Destroy();
        // Lets a first load work without an earlier call of Initialize.
        if (status == Status.None)
            Initialize();
        AdmanagerCallback.OnAdLoad = callback ?? AdmanagerCallback.OnAdLoad;
        var start = Clock.UtcNow;
        IAdSdk.Current.LoadRewarded(videoKey, AdMobAdRequestFactory.Create(), AdMobSlot.Answer(
            ad => OnAdLoaded(ad, LogLoadTime(start)), error => OnAdFailedToLoad(error, LogLoadTime(start))));
    }

    /// <summary>
    /// The text has the constant TimeSpan format: 2.5 seconds become "00:00:02.5000000".
    /// </summary>
    string LogLoadTime(DateTime start)
    {
        var elapsed = (Clock.UtcNow - start).ToString();
        Log($"Video Load Time: {elapsed}");
        return elapsed;
    }

    void OnAdLoaded(IFullScreenAd ad, string elapsed)
    {
        ReportLoad("Success", elapsed, "Success");
        // An ad that the slot refuses has been reported as a success, but it changes no status and
        // calls no listener.
        if (!slot.Take(ad))
            return;
        Log($"OnAdLoaded [AdMob] : {slot.ResponseData}");
        Platform.SafeCallback(AdmanagerCallback.OnAdLoad, true);
        status = Status.Loaded;
    }

    /// <summary>
    /// Without an error object the report gets fixed texts and the code -1. The retry goes through
    /// LoadNext, so it does nothing if ads are prohibited or the slot has an ad by then.
    /// </summary>
    void OnAdFailedToLoad(AdError? error, string elapsed)
    {
        const string Unexpected = "Unexpected Error";
        Log("Rewarded ad failed to load an ad with error");
        ReportLoad(
            "Fail", elapsed, error?.Message ?? Unexpected, error?.Code ?? -1, error?.Domain ?? "Unknown Domain",
            error?.Cause?.ToString() ?? "No Underlying Cause", error?.ResponseInfo?.ToString() ?? "No Response Info",
            error?.ToString() ?? Unexpected);
        Log($"OnAdFailedToLoad Reason : {error?.Message}");
        Platform.SafeCallback(AdmanagerCallback.OnAdLoad, false);
        TaskManager.DoSecondsAfter(LoadNext, AdManager.VideoLoadRetryInterval);
    }

    /// <summary>
    /// Puts network and video in front: zone "z" with number 2 becomes "z-2". A success sends 5
    /// values, a failure 10.
    /// </summary>
    void ReportLoad(params object[] outcome) =>
        AnalyticsHelper.LogEvent("VideoLoadResult", ANALYTICS_TYPE.SKERRY, ["AdMob", $"{ZoneId}-{VideoNumber}", .. outcome]);

    void LoadNext()
    {
        if (!AdManager.IsProhibited && slot.Ad == null)
            Load();
    }
}
