namespace Cellora.Ads;

/// <summary>
/// The one door to all ads. It decides whether and when they may be shown; the back-ends of an ad network load and show them.
/// </summary>
[Guarded(GuardFamily.Platform)]
[SendInterface(typeof(IModuleContext))]
sealed partial class AdManager : IModuleContext
{
    public const string Version = "4.0";
    const string TAG = "AdManager";
    const string StatusKey = "ads_status";

    static IMediationHelper? mediationHelper;
    static IScreenLock screenLock = new DefaultScreenLock();

    bool useVideo;
    bool useInterstitial;
    bool useBanner;

    static AdManager() => App.Resetting += () =>
    {
        (Instance, Config, AdAllowedStatus) = (null, null, AdAllowedType.ALL);
        (mediationHelper, MediationInitTiming) = (null, MediationInitTiming.Awake);
        (screenLock, systemMemorySize) = (new DefaultScreenLock(), NotRead);
    };

    public AdManager() => Platform.OnEnterFromApplicationPause += OnEnterFromApplicationPause;

    /// <summary>The names are those of the configuration.</summary>
    public enum AdType
    {
        NONE,
        INTERSTITIAL,
        BANNER,
        VIDEO,
    }

    public enum AdAllowedType
    {
        PROHIBITED,
        RESTRICTED,
        ALL,
    }

    /// <summary>None before the platform's start has come to its modules.</summary>
    public static AdManager? Instance { get; private set; }

    /// <summary>None when it can't be read.</summary>
    public static AdConfiguration? Config { get; private set; }

    /// <summary>Once prohibited, ads stay so for the rest of the run.</summary>
    public static AdAllowedType AdAllowedStatus { get; private set; } = AdAllowedType.ALL;

    public static bool IsProhibited => AdAllowedStatus == AdAllowedType.PROHIBITED;

    public static MediationInitTiming MediationInitTiming { get; private set; }

    /// <summary>Held while an ad fills the window.</summary>
    [NonTryCatchable]
    public static IScreenLock ScreenLock
    {
        get => screenLock;
        set
        {
            ArgumentNullException.ThrowIfNull(value);
            R7NLogger.Log($"{TAG} :: ScreenLock setter :: {value.GetType().Name}");
            screenLock = value;
        }
    }

    /// <summary>Banner and interstitials are on. Videos, which the player asks for, need no run.</summary>
    public bool Running { get; private set; }

    /// <summary>The bits of the latest run, see <see cref="AdManagerMode"/>.</summary>
    public int Mode { get; private set; } = AdManagerMode.All;

    /// <summary>Before the first scene. Of two helpers the later one counts.</summary>
    public static void SetMediationHelper(IMediationHelper? helper, MediationInitTiming timing)
    {
        Assertion.Check(helper != null, "helper is null");
        Assertion.Check(mediationHelper == null, "Mediation Helper is already setted. Check Multi Mediation is included");
        (mediationHelper, MediationInitTiming) = (helper, timing);
    }

    /// <summary>What is on the screen stays; everything that is asked for from now on is refused.</summary>
    public static void ProhibitAds(string? reason)
    {
        if (string.IsNullOrEmpty(reason))
            Assertion.Check(false, "ProhibitAds reason is null or empty");
        else if (IsProhibited)
            R7NLogger.Log($"[Promotion] Ads already prohibited. ignored reason : {reason}");
        else
        {
            AdAllowedStatus = AdAllowedType.PROHIBITED;
            R7NLogger.LogWarning($"[Promotion] AdManager will not run because {reason}");
            SetFirebaseCustomKey(StatusKey, nameof(AdAllowedType.PROHIBITED));
        }
    }

    public void Initialize()
    {
        R7NLogger.Log("AdManager Initialize Start");
        Instance = this;
        ReportDevice();
        if ((Config = AdConfiguration.GetConfig()) == null)
        {
            ProhibitAds("Configuration is null.");
            return;
        }
        promotionSettings.ApplyConfiguration(Config);
        if (ApplicationUtil.IsRuntimeGoogleStore && !IsASTCSupported())
        {
            ProhibitAds("ASTC is not supported.");
            return;
        }

        StartMediation();
        if (IsProhibited)
            return;
        CreateAdsInstance(Config);
        if (useVideo)
            RunVideoAds().Forget();
        R7NLogger.Log($"AdManager Video Instance Count = {videoList.Count}");
        WillChangeMediationAsync().Forget();
    }

    /// <param name="m">The kinds of ads that are wanted, see <see cref="AdManagerMode"/>.</param>
    public void Run(int m)
    {
        R7NLogger.Log("AdManager.Run");
        if (!CanRun(m))
            return;

        (Mode, Running) = (m, true);
        R7NLogger.Log($"AdManager.Run - Mode : {m} Ads Type");
        useVideo = (m & AdManagerMode.Video) != 0;
        useInterstitial = (m & AdManagerMode.Interstitial) != 0;
        useBanner = (m & AdManagerMode.Banner) != 0;
        R7NLogger.Log($"AdManager.Run use Video : {useVideo}, Interstiial : {useInterstitial}, Banner : {useBanner}");

        if (!useVideo)
            videoList.ForEach(video => video.Destroy());
        if (useBanner && BannerInst != null)
            RunBannerAds();
        if (useInterstitial && InterstitialInst != null)
            RunInterstitialAds();
    }

    /// <summary>Takes the banner away and holds interstitials back, until the next run.</summary>
    public void Stop()
    {
        R7NLogger.Log($"{TAG} :: Stop");
        if (IsProhibited)
            return;
        if (!Running)
        {
            R7NLogger.LogWarning($"{TAG} :: Stop :: AdManager is not running..");
            return;
        }
        if (useBanner)
            DestroyBanner();
        Running = false;
    }

    public void SetAdsMuted(bool muted)
    {
        Assertion.Check(mediationHelper != null, "mediationHelper is null");
        mediationHelper?.SetAdsMuted(muted);
    }

    [NonTryCatchable]
    static void StartMediation()
    {
        if (mediationHelper == null)
            throw new InvalidOperationException(
                "No ad network is there: call AdManager.SetMediationHelper before the first scene.");
        if (mediationHelper is IMediationUnavailableReporter reporter)
            reporter.OnUnavailable += ProhibitAds;
        R7NLogger.Log("MediationHelper Initialize start");
        mediationHelper.Initialize();
        R7NLogger.Log("MediationHelper Initialize end");
    }

    bool CanRun(int m)
    {
        if (m is < AdManagerMode.Banner or > AdManagerMode.All)
            Assertion.Check(false, $"{m} is not AdType");
        else if (IsProhibited)
            R7NLogger.Log("AdManager.Run Failed - Ad is Prohibited in this device.");
        else if (Profile.IsBigMouth)
            R7NLogger.Log("AdManager.Run - Stop because user is BigMouth.");
        else if (Config == null)
            Assertion.Check(false, "AdManager.Run configuration is null");
        else if (Running)
            Assertion.Check(false, "AdManager.Run Already Running!");
        else
            return true;
        return false;
    }

    /// <summary>Says so in the log when it is.</summary>
    static bool IsProhibitedFor(string operation)
    {
        if (IsProhibited)
            R7NLogger.Log($"{TAG} :: {operation} :: Ad is Prohibited in this device.");
        return IsProhibited;
    }
}
