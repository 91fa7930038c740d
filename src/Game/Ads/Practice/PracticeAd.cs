namespace Cellora.Ads;

/// <param name="seconds">How long it must be watched for its reward; 0 for an interstitial.</param>
sealed class PracticeAd(float seconds) : IFullScreenAd
{
    PracticeAdCard? card;

    public IFullScreenAdEvents? Listener { get; set; }

    public AdResponseInfo ResponseInfo => PracticeAds.Source;

    public bool CanShow => card == null;

    public void Show(Action? onRewarded)
    {
        card = PracticeAdCard.Open(seconds, onRewarded, () => Listener?.OnAdFullScreenContentClosed());
        Listener?.OnAdFullScreenContentOpened();
        Listener?.OnAdImpressionRecorded();
    }

    public void Destroy() => card?.Close();
}
