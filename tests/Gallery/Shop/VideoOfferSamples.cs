/*
 * Shows the video popup for two zones, which are the only difference between the samples.
 */
using static Cellora.Shop.VideoAdsPopupHandler;

namespace Cellora.Gallery;

static class VideoOfferSamples
{
    [Sample]
    static void VideoForCoins() => PopupManager.Show("VideoAdsPopup", ZONE.STORE_POPUP);

    [Sample]
    static void VideoForRetry() => PopupManager.Show("VideoAdsPopup", ZONE.RETRY_DAILY_TIMEATTACK);
}
