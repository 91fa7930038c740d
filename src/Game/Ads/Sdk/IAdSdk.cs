namespace Cellora.Ads;

/// <summary>What the back-ends need of an ad network's library. Its answers may come on any thread.</summary>
interface IAdSdk
{
    static IAdSdk() => App.Resetting += () => Current = new PracticeAds();

    /// <summary>Tests bring their own.</summary>
    static IAdSdk Current { get; set; } = new PracticeAds();

    /// <inheritdoc cref="IMediationHelper.IsAdInGameWindow"/>
    bool IsAdInGameWindow { get; }

    /// <summary>A network's banner lies above all that the game draws.</summary>
    bool BannerCoversPopups => true;

    void RaiseAdEventsOnMainThread();

    /// <summary>On iOS the game would otherwise run on behind an ad.</summary>
    void PauseGameBehindAds();

    /// <summary>Holds for all requests, and must come before <see cref="Initialize"/>.</summary>
    void SetRequestConfiguration(AdRequestConfiguration configuration);

    /// <param name="volume">From 0 to 1.</param>
    void SetSound(float volume, bool isMuted);

    void Initialize(Action<IReadOnlyList<AdapterStatus>> onDone);

    void LoadInterstitial(string unitId, AdRequest request, Action<IFullScreenAd?, AdError?> onDone);

    void LoadRewarded(string unitId, AdRequest request, Action<IFullScreenAd?, AdError?> onDone);

    IBannerView CreateBanner(string unitId, BannerFormat? format, bool onBottom);

    /// <summary>None when it can't tell.</summary>
    int? GetBannerHeightInPixel(BannerFormat? format);
}
