namespace Cellora.Ads;

/// <summary>A loaded interstitial or video. It can be shown once.</summary>
interface IFullScreenAd
{
    IFullScreenAdEvents? Listener { get; set; }

    AdResponseInfo? ResponseInfo { get; }

    /// <summary>Loaded ads go stale.</summary>
    bool CanShow { get; }

    /// <param name="onRewarded">Of a video. It may come before the close or shortly after.</param>
    void Show(Action? onRewarded);

    void Destroy();
}
