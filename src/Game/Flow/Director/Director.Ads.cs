using Cellora.Ads;
using Cellora.Services;
using Cellora.Shop;
using Cellora.Store;

namespace Cellora.Flow;

// Starts and stops the ads, and counts the videos of a day.
partial class Director
{
    const string VideoCountKey = "FIREBASE_REWARD_AD_COUNT";
    const string VideoCapKey = "FIREBASE_REWARD_CAP";
    const string VideoDayKey = "AD_RESET_DAY";
    const float AdStartSeconds = 15;

    /// <summary>Longer than any run.</summary>
    const float BeginnersPeaceSeconds = 100_000;

    /// <summary>A rewarded video is on the screen.</summary>
    public static bool ShownVideoAd { get; private set; }

    /// <summary>Any purchase ends the ads.</summary>
    public static bool IsAdFree => Ledgerwick.IsRich || Wallet.IsValid() && Wallet.GetItemCount(ItemIds.AdFree) > 0;

    /// <summary>Whether today's videos are still below their cap. Without a stored cap there is none.</summary>
    public static bool CanShowAdMore()
    {
        ResetAdEveryDay();
        var cap = Preferences.GetInt(VideoCapKey, -1);
        return cap < 0 || Preferences.GetInt(VideoCountKey) < cap;
    }

    /// <summary>A rewarded video was watched to its end.</summary>
    public static void CountAdView()
    {
        ResetAdEveryDay();
        Saved.Set(VideoCountKey, Preferences.GetInt(VideoCountKey) + 1);
    }

    public static void ResetAdEveryDay()
    {
        var now = Clock.Now;
        var today = now.Year * 10000 + now.Month * 100 + now.Day;
        if (Preferences.GetInt(VideoDayKey, -1) == today)
            return;
        Preferences.Set(VideoCountKey, 0);
        Saved.Set(VideoDayKey, today);
    }

    /// <summary>Starts all kinds of ads, not only the banner.</summary>
    public static void BannerCreate() => AdManager.Instance?.Run(AdManagerMode.All);

    /// <summary>Stops all kinds of ads, if they run: every coin of a paying player comes by here.</summary>
    public static void BannerDestroy()
    {
        if (AdManager.Instance is { Running: true } ads)
            ads.Stop();
    }

    /// <summary>Stops the ads, and gives the banner's room back to the pages.</summary>
    public static void RemoveBanner()
    {
        ColoredDebugger.Log("Director.RemoveBanner() run");
        if (AdManager.Instance is null)
            return;
        BannerDestroy();
        BannerAnchor.BannerActive = false;
    }

    /// <summary>A paying player gets no ads, and a beginner none between the pages.</summary>
    public static async Task RunAdManagerAsync()
    {
        if (await WaitForAdManager() is not { Running: false } ads)
            return;
        await R7NRemoteConfigHelper.InitializeAsync();
        if (Ledgerwick.IsRich)
            return;
        ads.Run(AdManagerMode.All);
        if (GetClearLevelCount < ads.InterstitialTriggerLevel)
            ads.SkipInterstitial(BeginnersPeaceSeconds);
    }

    static async Task<AdManager?> WaitForAdManager()
    {
        var end = Clock.UnscaledTime + AdStartSeconds;
        await Frames.Until(() => AdManager.Instance is not null || Clock.UnscaledTime >= end);
        if (AdManager.Instance is null)
            Debugger.Warning("The ad module has not started, so this run has no ads.");
        return AdManager.Instance;
    }

    static void ListenToAds()
    {
        if (AdManager.Instance is not { } ads)
            return;
        ads.OnClosed += ClosedInterstitial;
        ads.OnClosed += OnCloseAd;
        ads.OnPrevShow += OnPrevShowAd;
    }

    static void OnPrevShowAd(AdManager.AdType type) => ShownVideoAd |= type == AdManager.AdType.VIDEO;

    static void OnCloseAd(AdManager.AdType type) => ShownVideoAd &= type != AdManager.AdType.VIDEO;

    static void ClosedInterstitial(AdManager.AdType adType) =>
        LogInDevelop(adType == AdManager.AdType.INTERSTITIAL ? "Interstital Ad is end." : "Banner or Video Ad is end.");
}
