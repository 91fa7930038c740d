namespace Cellora.Ads;

interface IBannerEvents : IAdEvents
{
    /// <summary>Also for each new ad that the view fetches by itself.</summary>
    void OnBannerAdLoaded();

    void OnBannerAdLoadFailed(AdError? error);
}
