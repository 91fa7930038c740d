namespace Cellora.Ads;

/// <summary>
/// The ads of a desktop: the game draws them itself. They lead nowhere, earn nothing and use no data, so they have no need of
/// what a network must be told, and they are silent.
/// </summary>
sealed class PracticeAds : IAdSdk
{
    public const float VideoSeconds = 5;

    /// <summary>What marks each of them.</summary>
    public const string Mark = "Practice ad";

    public static readonly AdResponseInfo Source = new("practice", "practice");

    public bool IsAdInGameWindow => PracticeAdCard.IsOpen;

    /// <inheritdoc cref="PracticeStrip"/>
    public bool BannerCoversPopups => false;

    public void RaiseAdEventsOnMainThread() { }

    public void PauseGameBehindAds() { }

    public void SetRequestConfiguration(AdRequestConfiguration configuration) { }

    public void SetSound(float volume, bool isMuted) { }

    public void Initialize(Action<IReadOnlyList<AdapterStatus>> onDone) => onDone([]);

    public void LoadInterstitial(string unitId, AdRequest request, Action<IFullScreenAd?, AdError?> onDone) =>
        onDone(new PracticeAd(0), null);

    public void LoadRewarded(string unitId, AdRequest request, Action<IFullScreenAd?, AdError?> onDone) =>
        onDone(new PracticeAd(VideoSeconds), null);

    public IBannerView CreateBanner(string unitId, BannerFormat? format, bool onBottom) => new PracticeBanner(onBottom);

    /// <summary>Whatever the format, the strip fills the room that pages keep free.</summary>
    public int? GetBannerHeightInPixel(BannerFormat? format) => (int)MathF.Round(PageFrame.BannerHeight * Screen.Scale);
}
