using Cellora.Analytics;

namespace Cellora.Ads;

/// <summary>
/// The one full-screen ad that a back-end holds, and what goes with showing it: the game's sound, the "impression" events and
/// the report of what it has earned.
/// </summary>
[Guarded(GuardFamily.Service)]
sealed class AdMobSlot(AdManager.AdType adType, IFullScreenAdEvents listener)
{
    /// <summary>Seconds that the network is given, once the game is back, to report the close.</summary>
    public const float CloseDelay = 2;

    string? targetZone;
    bool wasSoundPaused;

    public IFullScreenAd? Ad { get; private set; }

    public AdMobResponseData ResponseData { get; } = new();

    public bool CanShow => Ad is { CanShow: true };

    /// <summary>A show has begun and has no result yet.</summary>
    public bool IsShowOpen { get; private set; }

    /// <summary>The ad of the latest show has reached the screen.</summary>
    public bool HasOpened { get; private set; }

    public float SecondsSinceShow => (float)(Clock.RealTime - ShowInvokeTime);

    double ShowInvokeTime { get; set; }

    /// <summary>For the library's loads: one of the two is called, in the frame after its answer.</summary>
    public static Action<IFullScreenAd?, AdError?> Answer(Action<IFullScreenAd> loaded, Action<AdError?> failed) =>
        (ad, error) => Frames.Post(ad != null && error == null ? () => loaded(ad) : () => failed(error));

    /// <summary>
    /// Of two ads the newer is kept, unless the older is on the screen. False when the new one was thrown away.
    /// </summary>
    public bool Take(IFullScreenAd ad)
    {
        if (IsShowOpen)
        {
            ad.Destroy();
            return false;
        }
        Release();
        (Ad, ad.Listener) = (ad, listener);
        ResponseData.Update(ad.ResponseInfo);
        return true;
    }

    /// <summary>False when there was none.</summary>
    public bool Release()
    {
        if (Ad is not { } ad)
            return false;
        (Ad, ad.Listener) = (null, null);
        ad.Destroy();
        return true;
    }

    public void ReportChance(string zone) => ReportImpression("chance", zone);

    /// <summary>A library that throws is reported like one that says it has failed.</summary>
    public void Show(string zone, Action? onRewarded = null)
    {
        (IsShowOpen, HasOpened, targetZone) = (true, false, zone);
        (wasSoundPaused, ShowInvokeTime) = (Sounds.Paused, Clock.RealTime);
        ResponseData.SaveAsLastViewed(adType == AdManager.AdType.VIDEO ? "video" : "interstitial");
        if (!TryShow(onRewarded))
            listener.OnAdFullScreenContentFailed(null);
    }

    /// <summary>False for an opening that comes after its show was given up.</summary>
    public bool ReportOpened()
    {
        if (!IsShowOpen)
            return false;
        HasOpened = true;
        AnalyticsHelper.LogEvent("impression", "delay", targetZone, ResponseData.NetworkAdapterName, adType, SecondsSinceShow);
        return true;
    }

    /// <returns>The revenue.</returns>
    public float ReportPaid(AdValue? adValue) =>
        AdMobPaidEventReporter.Report(listener.GetType().Name, adType, adValue, Ad?.ResponseInfo);

    /// <summary>False when this show has ended before.</summary>
    public bool EndShow(bool isSuccess)
    {
        if (!IsShowOpen)
            return false;
        IsShowOpen = false;
        Sounds.Paused = wasSoundPaused;
        ReportImpression(isSuccess ? "success" : "fail", targetZone);
        return true;
    }

    bool TryShow(Action? onRewarded)
    {
        Ad!.Show(onRewarded);
        return true;
    }

    void ReportImpression(string moment, string? zone) => AnalyticsHelper.LogEvent(
        "impression", moment, zone, ResponseData.NetworkAdapterName, adType, ResponseData.ResponseId, ResponseData.AdSourceId);
}
