/*
 * Offers coins for a video and shows the pause until the next one. OfferFreeCoins decides whether
 * the button appears and starts CountDown, which redraws it every second from FreeCoinsClock. A
 * click shows the video, and OnVideoClosed starts the pause, grants the reward and opens its
 * popup.
 */
using System.Collections;
using System.Globalization;
using Cellora.Ads;
using Cellora.Flow;
using Cellora.Net;
using Cellora.Quests;

namespace Cellora.Shop;

// Coins for a video, every ten minutes.
partial class StorePopupHandler
{
    const string StorePopupZoneName = "StoreButton";

    /// <summary>Whoever comes back may have waited for the next video, and only the server knows whether it is due.</summary>
    protected override void OnPaused(bool paused)
    {
        if (!paused)
            ServerTime.Instance.Refresh().Forget();
    }

    void OfferFreeCoins()
    {
        ServerTime.Instance.Refresh().Forget();
        freeCoins.Active = AdManager.Instance?.IsPossibleToShowVideo() == true && Director.CanShowAdMore() && Device.IsOnline;
        // Ends an earlier countdown first, or each further call would add another loop that never
        // ends.
        StopRoutines();
        Run(CountDown());
    }

    IEnumerator CountDown()
    {
        while (true)
        {
            ShowFreeCoins();
            yield return Wait.Seconds(1);
        }
    }

    void ShowFreeCoins()
    {
        var left = FreeCoinsClock.Left;
        var isReady = left <= TimeSpan.Zero;
        (freeCoins.Interactable, freeCoinTimer.Active) = (isReady, !isReady);
        (freeCoins.Text, freeCoins.Icon) = isReady ? ("Free coins", "icon_video") : ("", "");
        freeCoinTimerText.Text = string.Create(CultureInfo.InvariantCulture, $"{left.Minutes:D2}:{left.Seconds:D2}");
        // With 2:30 left of the ten minutes the text is 02:30 and the bar stands at 1 - 0.25 =
        // 0.75.
        freeCoinProgress.Value = (float)(1 - left / FreeCoinsClock.CoolDown);
    }

    /// <summary>The free coins.</summary>
    void OnClickFacebookLike()
    {
        Platform.SetRecoverPoint("CelloraFacebookLike");
        Platform.SetRecoverPoint("videoad");
        AdManager.Instance?.ShowVideo(StorePopupZoneName, OnVideoClosed);
    }

    void OnVideoClosed(Video.Result result)
    {
        // Any other result starts no pause, so the button stays ready.
        if (result != Video.Result.COMPLETE_SHOW)
            return;
        var reward = new DailyReward(DailyClearPopupHandler.Zone.STORE_REWARD);
        Preferences.InOneSave(() => // or a stopped game would keep the pause and lose the coins
        {
            FreeCoinsClock.Start();
            reward.Win();
        });
        // Shows the new pause at once instead of at the next tick of CountDown.
        ShowFreeCoins();
        Director.CountAdView();
        // The view was counted just before, so this may have been the last one allowed. The &= can
        // hide the button but never brings back a hidden one.
        PopupManager.Show(DailyClearPopupHandler.Name, reward, _ => freeCoins.Active &= Director.CanShowAdMore());
    }
}
