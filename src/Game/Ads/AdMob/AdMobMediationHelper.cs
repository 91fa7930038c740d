/*
 * Guards the one start of the ad library and queues what has to wait for it. TryInitialize checks
 * the consent and launches InitializeAsync, which waits for the age result, prepares the request
 * settings and asks the library to start. The library's answer arrives in OnMobileAdsInitialized.
 * Success and failure both end in EndInit, which lets the queued loads go on or be refused. The
 * two flags and the queue are static, so all callers share one start, and App.Resetting clears
 * them.
 */
using Cellora.Consent;

namespace Cellora.Ads;

/// <summary>
/// Starts the network's library, but not before the consent allows it and the player's age is known. Every load passes through
/// here, waits for that start, and tries it again if it was refused before.
/// </summary>
[Guarded(GuardFamily.Service)]
sealed partial class AdMobMediationHelper : IMediationHelper
{
    static bool isSDKInitialized;
    /// <summary>
    /// True from the launch until EndInit. When both flags are false, the next call that has
    /// consent starts again.
    /// </summary>
    static bool isSDKInitializing;
    static Action? afterInitAction;

    static AdMobMediationHelper() => App.Resetting += () =>
        (isSDKInitialized, isSDKInitializing, afterInitAction) = (false, false, null);

    public bool IsAdInGameWindow => IAdSdk.Current.IsAdInGameWindow;

    static IConsentSdk ConsentSdk => IConsentSdk.Current;

    public static void Register() => AdManager.SetMediationHelper(new AdMobMediationHelper(), MediationInitTiming.Awake);

    /// <summary>Does one of the two: at once, or when the start has ended.</summary>
    public static void DoWithInitSafety(Action action, Action? onFailure)
    {
        // Consent is checked on each call, so a load is refused after a withdrawal even when the
        // library runs. While the start is under way, the choice between the two actions is put
        // off until it has ended.
        if (!TryInitialize())
            onFailure?.Invoke();
        else if (isSDKInitialized)
            action();
        else
            afterInitAction += () => (isSDKInitialized && ConsentSdk.CanRequestAds ? action : onFailure)?.Invoke();
    }

    public void Initialize() => TryInitialize();

    public void SetAdsMuted(bool muted) => IAdSdk.Current.SetSound(muted ? 0 : 1, muted);

    /// <summary>
    /// True means that the start is done or under way, not that the library is ready.
    /// </summary>
    static bool TryInitialize()
    {
        if (!ConsentSdk.CanRequestAds)
        {
            R7NLogger.LogWarning($"[CMP] AdMob initialization blocked: {ConsentSdk.ConsentStatus}");
            return false;
        }
        if (!isSDKInitialized && !isSDKInitializing)
        {
            // Set before the call, because an async method runs on the spot up to its first
            // unfinished await. If it ended there, setting the flag afterwards would undo EndInit
            // and block later starts.
            isSDKInitializing = true;
            InitializeAsync().Forget();
        }
        return true;
    }

    /// <summary>A library that could not be told that a child plays is not started.</summary>
    static async Task InitializeAsync()
    {
        // Stays false if the wait or Prepare fails. The guard then calls EndInit, so waiting loads
        // are refused instead of left hanging. After a successful FinalizeInit that call is left
        // to OnMobileAdsInitialized.
        var isPrepared = false;
        using var ending = new DisposeGuard(end: () =>
        {
            if (!isPrepared || !FinalizeInit())
                EndInit();
        });
        // Prepare asks for the restrictions, which depend on this result.
        await Frames.Until(static () => Controllers.LastResult != null);
        isPrepared = Prepare();
    }

    static bool Prepare()
    {
        IAdSdk.Current.RaiseAdEventsOnMainThread();
        // Has to happen before FinalizeInit starts the library, so that no ad is requested without
        // the tag.
        if (Controllers.IsRestricted(Restrictions.TargetedAds))
            ApplyTFCD();
        return true;
    }

    /// <summary>Tags all requests for child-directed treatment. A failure must reach the caller.</summary>
    [NonTryCatchable]
    static void ApplyTFCD()
    {
        R7NLogger.Log($"[AGE] Restricted-targeting mode (IsMinor={Controllers.IsMinor}); applying TFCD.");
        IAdSdk.Current.SetRequestConfiguration(new(IsChildDirected: true, TreatsUserAsChild: true, MaxAdContentRating: "G"));
        R7NLogger.Log("[AGE] SetRequestConfiguration(TFCD=True, MaxAdContentRating=G) applied.");
    }

    /// <summary>The consent may have been taken back meanwhile.</summary>
    static bool FinalizeInit()
    {
        if (!ConsentSdk.CanRequestAds)
            return false;
        R7NLogger.Log($"[CMP] AdMob initialize: {ConsentSdk.ConsentStatus}, canRequestAds=True");
        IAdSdk.Current.Initialize(static adapters => Frames.Post(() => OnMobileAdsInitialized(adapters)));
        IAdSdk.Current.PauseGameBehindAds();
        return true;
    }

    static void OnMobileAdsInitialized(IReadOnlyList<AdapterStatus> adapters)
    {
        R7NLogger.Log($"finished initialize admob : {string.Join(", ", adapters.Select(adapter => adapter.Name))}");
        LogAdapterStatus(adapters);
        App.QuitRequested.Add(static _ => WantsToQuit());
        // Must be set before EndInit, since the queued actions read it when they run and would
        // otherwise take their failure branch.
        isSDKInitialized = true;
        EndInit();
    }

    static void EndInit()
    {
        // The queue is taken and cleared before it runs. A queued action may load again and even
        // launch a new start; clearing afterwards would wipe what that start had queued.
        var waiting = afterInitAction;
        (isSDKInitializing, afterInitAction) = (false, null);
        waiting.Raise();
    }

    static void LogAdapterStatus(IReadOnlyList<AdapterStatus> adapters)
    {
        R7NLogger.Log($"[AdMob] Adapter status map (count={adapters.Count})");
        foreach (var (name, isReady, latency, description) in adapters)
        {
            var state = isReady ? "Ready" : "NotReady";
            R7NLogger.Log($"[AdMob] Adapter: {name} | State: {state} | Latency: {latency}ms | Desc: {description}");
            R7NLogger.Log($"Adapter: {name} {(isReady ? "is initialized" : "not ready")}.");
        }
    }

    static void WantsToQuit()
    {
        R7NLogger.Log("AdMobMediationHelper] WantsToQuit");
        if (AdManager.Instance?.BannerInst is { } banner)
            Destroy("Banner", banner.Destroy);
        if (AdManager.Instance?.InterstitialInst is { } interstitial)
            Destroy("interstitial", interstitial.Destroy);
        if (AdManager.Instance?.VideoInst is { } video)
            Destroy("video", video.Destroy);
    }

    /// <summary>
    /// Logs before it acts, so the log names the ad being destroyed even if the call fails.
    /// </summary>
    static void Destroy(string what, Action destroy)
    {
        R7NLogger.Log($"AdMobMediationHelper] Destroy {what}");
        destroy();
    }
}
