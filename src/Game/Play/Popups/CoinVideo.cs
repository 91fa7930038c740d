using Cellora.Ads;
using Cellora.Flow;
using Cellora.Quests;
using Cellora.Shop;

namespace Cellora.Play;

/// <summary>Asks whether the player would watch a video for coins, shows it, and opens the reward if it ran to its end.</summary>
static class CoinVideo
{
    public const string RecoverPoint = "videoad";

    const VideoAdsPopupHandler.ZONE Placement = VideoAdsPopupHandler.ZONE.STORE_POPUP;

    /// <summary>Nothing happens while no video is ready.</summary>
    public static void Offer(DailyClearPopupHandler.Zone reward) => VideoAdsPopupHandler.ShowVideoPopup(Placement, isAccepted =>
    {
        if (isAccepted is not true)
            return;
        Platform.SetRecoverPoint(RecoverPoint);
        AdManager.Instance?.ShowVideo(VideoAdsPopupHandler.ConvertZoneToName(Placement), result => OnClose(result, reward));
    });

    static void OnClose(Video.Result result, DailyClearPopupHandler.Zone reward)
    {
        if (result == Video.Result.LOAD_TIMEOUT)
            PopupManager.Show(NoVideoPopupHandler.PopupName);
        if (result != Video.Result.COMPLETE_SHOW)
            return;
        PopupManager.Queue(DailyClearPopupHandler.Name, DailyReward.Won(reward)); // its turn may come late, or never
        Director.CountAdView();
    }
}
