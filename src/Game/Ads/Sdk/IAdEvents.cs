namespace Cellora.Ads;

/// <summary>What every kind of ad reports.</summary>
interface IAdEvents
{
    void OnAdClicked();

    void OnAdFullScreenContentOpened();

    void OnAdFullScreenContentClosed();

    void OnAdImpressionRecorded();

    void OnAdPaid(AdValue? adValue);
}
