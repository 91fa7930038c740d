using Cellora.Ads;
using Cellora.Analytics;
using Cellora.Flow;
using Cellora.Shop;

namespace Cellora.Play;

/// <summary>The clock has run out. Closes with true for a new one, which costs a video where there is any.</summary>
[Guarded]
sealed partial class TimeAttackRetryPopupHandler : PopupHandler
{
    const VideoAdsPopupHandler.ZONE Zone = VideoAdsPopupHandler.ZONE.RETRY_DAILY_TIMEATTACK;

    static bool HasVideo => VideoAdsPopupHandler.IsAvailableShowVideo(Zone) && Device.IsOnline;

    public override void OnWillEnter(object? param) => retry.Icon = HasVideo ? "icon_video" : "icon_reset";

    public override void OnEscape()
    {
        CustomJxSoundHelper.Play(SoundButton.ClickSound);
        OnClickClose();
    }

    void OnClickClose() => Close(false);

    void OnClickOk()
    {
        retry.Interactable = false; // a second click must not start a second video
        if (!HasVideo)
        {
            Retry();
            return;
        }

        // However it ends: a video that fails is not the player's fault.
        AdManager.Instance!.ShowVideo(VideoAdsPopupHandler.ConvertZoneToName(Zone), _ =>
        {
            Director.CountAdView();
            Retry();
        });
    }

    void Retry()
    {
        ActionEventLogger.SendContinueCount();
        Close(true);
    }
}
