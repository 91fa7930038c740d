/*
 * Runs the cycle of one interstitial: load, show, report the result, load again. The status field
 * says where the cycle stands, while AdMobSlot owns the ad and knows whether a show is open.
 * Request fetches an ad once AdMobMediationHelper lets it through, and OnAdLoaded puts it in the
 * slot. Whichever end of a show comes first, a close, a failure or the fallback registered in
 * Show, takes effect through Finish, which answers the caller and starts the next load.
 */
namespace Cellora.Ads;

/// <summary>
/// Keeps one interstitial ready: it loads again after each show and after each failure. What the network reports is handled in
/// the next frame, on the main thread.
/// </summary>
[Guarded(GuardFamily.Service)]
sealed class AdMobInterstitialImpl : Interstitial, IFullScreenAdEvents
{
    const string TAG = "AdMobInterstitialImpl";
    const float RetrySeconds = 30;

    readonly string interstitialKey;
    readonly AdMobSlot slot;
    Status status;
    /// <summary>
    /// Set by a click, read at the close and cleared when the next ad is taken, so that a click
    /// counts for its own ad.
    /// </summary>
    bool didClicked;

    public AdMobInterstitialImpl(string key)
    {
        Assertion.Check(!string.IsNullOrWhiteSpace(key), $"{TAG}] Constructor : key is null,empty or whitespace");
        (interstitialKey, slot) = (key, new(AdType, this));
    }

    public static void Register() => CreateInstance += static (_, key1, _) => new AdMobInterstitialImpl(key1);

    public override void Initialize() => Log("OnInit()");

    public override void Load(Action<bool>? onLoaded = null) =>
        AdMobMediationHelper.DoWithInitSafety(() => Request(onLoaded), () => AdmanagerCallback.RefuseLoad(onLoaded));

    public override bool Show(string zone, Action? onShown, Action<Result>? onClosed)
    {
        Log("Show");
        // Comes before the prohibition check, so a show turned down there is counted as a chance
        // too. In that case neither callback is stored or called.
        slot.ReportChance(zone);
        R7NLogger.Log($"name = admob, networkAdapterName : {GetNetworkAdapterName()}");
        if (AdManager.IsProhibited)
            return false;

        (AdmanagerCallback.OnAdShown, AdmanagerCallback.OnAdClosed) = (onShown, onClosed);
        // An ad that did not reach the screen ends as SHOW_FAILED, whatever result is handed in
        // here. If the close was reported first, EndShow returns false and Finish does nothing.
        RegisterClosedCallbackSafeResolver(
            made => Finish(slot.HasOpened ? made : Result.SHOW_FAILED), Result.CLOSED, AdMobSlot.CloseDelay);
        Assertion.Check(slot.Ad != null, $"{TAG}] OnShow() : admob is null{status}");
        // Without a showable ad the answer waits a frame, until Show has returned. It bypasses
        // Finish, because EndShow refuses when no show is open.
        if (slot.CanShow)
            ShowAdMobInterstitial(zone);
        else
            TaskManager.DoNextFrame(() => AnswerAndReload(Result.NOT_LOADED));
        return true;
    }

    public override void Destroy()
    {
        Log("Destroy()");
        if (slot.Release())
            Log("admob object Destroyed");
        // IsLoadableImpl agrees to the next load in this state, but not in Loading or Show.
        status = Status.Init;
    }

    public override string? GetNetworkAdapterName() => slot.ResponseData.NetworkAdapterName;

    public void OnAdFullScreenContentOpened() => Frames.Post(() =>
    {
        Log("OnAdFullScreenContentOpened");
        // A late opening must not pause the sound: EndShow, which restores it, has already run for
        // that show.
        if (!slot.ReportOpened())
            return;
        Sounds.Paused = true;
        AdmanagerCallback.OnAdShown?.Invoke();
    });

    public void OnAdClicked() => Frames.Post(() =>
    {
        Log("OnAdClicked");
        didClicked = true;
    });

    public void OnAdFullScreenContentClosed() => Frames.Post(() =>
    {
        Log("OnAdFullScreenContentClosed");
        Log($"Interstitial.Close clicked : {didClicked}");
        Finish(didClicked ? Result.CLICKED : Result.CLOSED);
    });

    public void OnAdFullScreenContentFailed(AdError? error) => Frames.Post(() =>
    {
        Log($"OnAdFullScreenContentFailed Reason : {error?.Message}");
        Finish(Result.SHOW_FAILED);
    });

    public void OnAdPaid(AdValue? adValue) => Frames.Post(() => slot.ReportPaid(adValue));

    public void OnAdImpressionRecorded() => Log("(OnAdImpressionRecorded)");

    protected override bool IsLoadedImpl(string zone) => slot.Ad != null && status == Status.Loaded;

    protected override bool IsLoadableImpl() => status is Status.None or Status.Init;

    static void Log(string text) => R7NLogger.Log($"{TAG}] {text}");

    void Request(Action<bool>? onLoaded)
    {
        if (status is Status.Loading or Status.Show)
        {
            R7NLogger.LogWarning($"{TAG}] Load(). Not loadable status : {status}");
            return;
        }
        // Destroy sets Init, so it has to come before the status becomes Loading.
        if (slot.Ad != null)
            Destroy();
        AdmanagerCallback.OnAdLoad = onLoaded ?? AdmanagerCallback.OnAdLoad;
        status = Status.Loading;
        IAdSdk.Current.LoadInterstitial(
            interstitialKey, AdMobAdRequestFactory.Create(), AdMobSlot.Answer(OnAdLoaded, OnAdFailedToLoad));
    }

    void OnAdLoaded(IFullScreenAd ad)
    {
        if (!slot.Take(ad))
            return;
        Log($"OnAdLoaded [AdMob] : {slot.ResponseData}");
        (status, didClicked) = (Status.Loaded, false);
        AdmanagerCallback.OnAdLoad?.Invoke(true);
    }

    void OnAdFailedToLoad(AdError? error)
    {
        R7NLogger.Log($"Interstitial ad failed to load an ad with error : {error?.Message ?? "Unexpected Error"}");
        Log("OnAdFailedToLoad");
        // Brings the status from Loading back to Init. Otherwise LoadNext would find nothing
        // loadable after the 30 seconds and the retries would stop.
        Destroy();
        Platform.SafeCallback(AdmanagerCallback.OnAdLoad, false);
        TaskManager.DoSecondsAfter(LoadNext, RetrySeconds);
    }

    void ShowAdMobInterstitial(string zone)
    {
        status = Status.Show;
        slot.Show(zone);
    }

    /// <summary>Every show ends here, also one whose close was lost: the sound comes back and the next ad is fetched.</summary>
    void Finish(Result result)
    {
        // A click is what counts as success here: CLICKED is reported as "success", CLOSED and
        // SHOW_FAILED as "fail".
        if (slot.EndShow(result == Result.CLICKED))
            AnswerAndReload(result);
    }

    void AnswerAndReload(Result result)
    {
        // With the old ad gone first, the callback may start a load itself; LoadNext then finds
        // Loading and doesn't start a second one.
        Destroy();
        Platform.SafeCallback(AdmanagerCallback.OnAdClosed, result);
        LoadNext();
    }

    void LoadNext()
    {
        if (!AdManager.IsProhibited && IsLoadable)
            Load();
    }
}
