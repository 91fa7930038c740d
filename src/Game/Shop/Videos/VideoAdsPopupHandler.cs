using Cellora.Flow;

namespace Cellora.Shop;

/// <summary>Asks whether the player would watch a video, and closes with yes or no. Whoever opened it shows the video.</summary>
[Guarded]
sealed partial class VideoAdsPopupHandler : PopupHandler
{
    /// <summary>Where the offer comes from. It is the popup's parameter.</summary>
    public enum ZONE { PLAY_SCENE, STORE_POPUP, EPISODE_CLEAR, RETRY_DAILY_TIMEATTACK }

    const string PopupName = "VideoAdsPopup";

    /// <summary>The same in every zone. The network is only looked at when the player has said yes.</summary>
    public static bool IsAvailableShowVideo(ZONE param) => RewardAd.IsVideoReady && Director.CanShowAdMore();

    /// <summary>The placement under which the ad network knows it.</summary>
    public static string ConvertZoneToName(ZONE zone) => zone switch
    {
        ZONE.STORE_POPUP => "StorePopupExitPopup",
        ZONE.RETRY_DAILY_TIMEATTACK => "TimeattackRetryPopup",
        _ => zone.ToString(),
    };

    /// <summary>Waits for its turn behind an open popup. Without a video the answer is no, at once.</summary>
    public static bool ShowVideoPopup(ZONE param, Action<object?>? onClose)
    {
        if (!IsAvailableShowVideo(param))
        {
            onClose.Raise(false);
            return false;
        }
        PopupManager.Queue(PopupName, param, onClose);
        return true;
    }

    /// <summary>Despite its name it opens at once, above an open popup. Without a video nobody is called back.</summary>
    public static bool QueueVideoPopup(ZONE param, Action<object?>? onClose)
    {
        if (!IsAvailableShowVideo(param))
            return false;
        PopupManager.Show(PopupName, param, onClose);
        return true;
    }

    public override void OnWillEnter(object? param)
    {
        var zone = (ZONE)param!;
        if (zone == ZONE.RETRY_DAILY_TIMEATTACK)
            (desc.Text, window.Picture) = ("Watch a short video,\nand go on with a full clock!", "walker_joy");
        else if (Enum.IsDefined(zone))
            (desc.Text, window.Picture) = ("Watch a short video,\nand get free coins!", "coins_2");
        else
            Debugger.Assert(false, $"VideoAdsPopupHandler _ OnEnterPopup _ wrong ZONE type : {zone}");
    }

    public override void OnEscape() => Close(false);

    void Watch() => Close(Device.IsOnline);
}
