/*
 * Drives one banner through the ad library: create the view, load, show, hide, destroy. Initialize
 * has to come first, since without a view Request gives up and Show has nothing to work on. Loads
 * go through AdMobMediationHelper, which checks consent and waits for the library's start, and end
 * in Request. The view answers through its listener, and its load and revenue reports are posted
 * to Frames before they touch anything here. Show, Hide and the checks at the end all depend on
 * the status field.
 */
namespace Cellora.Ads;

/// <summary>Holds the one banner view. A load that fails is reported and not tried again.</summary>
[Guarded(GuardFamily.Service)]
sealed class AdMobBannerImpl : Banner, IBannerEvents
{
    const string TAG = "AdMobBannerImpl";

    readonly string? networkInConfig;
    readonly bool onBottom;
    readonly string adMobId;
    readonly AdSize bannerSize;
    IBannerView? admob;
    /// <summary>
    /// Starts as None, the first member. Initialize sets None and Destroy sets Init; both count as
    /// loadable, but IsLoadableImpl also wants a view.
    /// </summary>
    Status status;

    public AdMobBannerImpl(bool bannerOnBottom, string adMobId) : this(null, bannerOnBottom, adMobId, AdSize.None) { }

    public AdMobBannerImpl(string? network, bool bannerOnBottom, string adMobId, AdSize bannerSize)
    {
        Assertion.Check(!string.IsNullOrWhiteSpace(adMobId), $"{TAG}] Constructor : adMobId is null, empty or whitespace");
        (networkInConfig, onBottom, this.adMobId, this.bannerSize) = (network, bannerOnBottom, adMobId, bannerSize);
    }

    enum Status
    {
        None,
        Init,
        Loading,
        Loaded,
        Show,
        Hide,
    }

    /// <summary>Who has delivered the present ad.</summary>
    public string NetworkAdapterName { get; private set; } = AdMobResponseData.Unknown;

    public static void Register() => CreateInstance += static (stype, bannerOnBottom, key1, bannerSize) =>
        new AdMobBannerImpl(stype, bannerOnBottom, key1, bannerSize);

    public override void Initialize()
    {
        // A second call keeps the view that exists, yet status still goes back to None.
        admob ??= IAdSdk.Current.CreateBanner(adMobId, AdSizeUtil.ConvertPromotionAdSizeToGoogleAdSize(bannerSize), onBottom);
        (admob.Listener, status) = (this, Status.None);
    }

    public override void Load(Action<bool>? callback = null) =>
        AdMobMediationHelper.DoWithInitSafety(() => Request(callback), () => AdmanagerCallback.RefuseLoad(callback));

    public override void Reload() => AdMobMediationHelper.DoWithInitSafety(Renew, () => AdmanagerCallback.RefuseLoad(null));

    [Guarded(GuardFamily.Service, Failure = 0)]
    public override int GetBannerHeightInPixel()
    {
        var height = AdManager.GetBannerHeightInPixel();
        Log($"GetBannerHeightInPixelImpl :{height}");
        return height;
    }

    public override void Show()
    {
        Assertion.Check(admob != null, $"{TAG}] Show : admob is null");
        Log("Banner.Show");
        // A call before the ad has loaded shows nothing and is not remembered: OnBannerAdLoaded
        // doesn't show the banner by itself.
        if (IsLoaded)
        {
            admob!.Show();
            status = Status.Show;
        }
        Log($"Show::this.status : {status}");
    }

    /// <summary>Without a view there is nothing to hide: that is how it is for everybody who has paid.</summary>
    public override void Hide()
    {
        Log("OnHide");
        if (IsVisible)
        {
            admob!.Hide();
            status = Status.Hide;
        }
        Log($"Hide::this.status : {status}");
    }

    public override void Destroy()
    {
        Log("OnDestroy");
        if (admob is not { } view)
            return;
        // Hide needs both the view and the Show status, so it runs before they are cleared.
        Hide();
        (admob, view.Listener, status) = (null, null, Status.Init);
        view.Destroy();
    }

    public void OnBannerAdLoaded() => Frames.Post(() =>
    {
        // With "admob" in the config the adapter is read from the response. Another name is taken
        // as it stands, and null, which the short constructor passes, ends as Unknown.
        var adapter = networkInConfig == "admob" ? admob?.ResponseInfo?.MediationAdapterClassName : networkInConfig;
        NetworkAdapterName = string.IsNullOrEmpty(adapter) ? AdMobResponseData.Unknown : adapter;
        // When the view loads again without Request, a shown or hidden banner keeps its status.
        // Set to Loaded, a banner on the screen would no longer count as visible and Hide would
        // skip it.
        if (!IsLoaded)
            status = Status.Loaded;
        Log($"OnBannerAdLoaded::this.status : {status}");
        Log("Banner.LResult : success");
        Log($"adapterName : {NetworkAdapterName}");
        AdmanagerCallback.OnAdLoad?.Invoke(true);
    });

    public void OnBannerAdLoadFailed(AdError? error) => Frames.Post(() =>
    {
        Log($"OnBannerAdLoadFailed Reason : {error?.Message}");
        AdmanagerCallback.OnAdLoad?.Invoke(false);
    });

    public void OnAdClicked() => Log("Banner.Click");

    public void OnAdFullScreenContentOpened() => Log("OnAdFullScreenContentOpened");

    public void OnAdFullScreenContentClosed() => Log("OnAdFullScreenContentClosed");

    public void OnAdImpressionRecorded() => Log("OnAdImpressionRecorded");

    public void OnAdPaid(AdValue? adValue) =>
        Frames.Post(() => AdMobPaidEventReporter.Report(TAG, AdType, adValue, admob?.ResponseInfo));

    protected override bool IsVisibleImpl() => admob != null && status == Status.Show;

    protected override bool IsLoadableImpl() => admob != null && status is Status.None or Status.Init;

    /// <summary>
    /// The "or" joins patterns, not conditions, so the null check holds for all three states.
    /// </summary>
    protected override bool IsLoadedImpl() => admob != null && status is Status.Loaded or Status.Show or Status.Hide;

    protected override bool IsHiddenImpl() => admob != null && status == Status.Hide;

    static void Log(string text) => R7NLogger.Log($"{TAG}] {text}");

    /// <summary>The view may have been destroyed while the request waited for the network's start.</summary>
    void Request(Action<bool>? callback)
    {
        if (admob == null)
        {
            Log("Load : Banner Instance is null");
            return;
        }
        // Without a callback the earlier one stays, so the load that Renew starts answers whoever
        // gave the last one.
        AdmanagerCallback.OnAdLoad = callback ?? AdmanagerCallback.OnAdLoad;
        status = Status.Loading;
        admob.Load(AdMobAdRequestFactory.Create());
        Log($"Load::this.status : {status}");
    }

    void Renew()
    {
        if (admob == null)
        {
            Log("Reload() : admob instance is null");
            return;
        }
        // Initialize creates a view when the field is null; without Destroy the old one would be
        // kept.
        Destroy();
        Initialize();
        Load();
    }
}
