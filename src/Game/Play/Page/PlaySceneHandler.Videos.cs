using System.Numerics;
using Cellora.Ads;
using Cellora.Analytics;
using Cellora.Flow;
using Cellora.Quests;
using Cellora.Shop;
using ZONE = Cellora.Shop.VideoAdsPopupHandler.ZONE;

namespace Cellora.Play;

// Help for a video: the video button, and what is offered when the shop has closed.
partial class PlaySceneHandler
{
    const float BounceHeight = 33.6f;

    Tween? bounceAnimation;
    bool videoWasShownInTimeAttack;

    /// <summary>From the click to the video's end, however long it takes to load.</summary>
    bool isWatchingVideo;

    public static bool IsAvailableVideoAd() => AdManager.Instance?.IsPossibleToShowVideo() == true && Director.CanShowAdMore();

    public static bool IsAvailableVideoAdTimes(VIDEO_REWARD_TYPE type) => VideoRewardLimit.Allows(type);

    /// <summary>Shows a video whose reward is a hint, and more in some zones.</summary>
    public void ShowVideoAds(ZONE zone)
    {
        EnableAdsButton(false);
        if (!Device.IsOnline)
            PopupManager.Show("ConnectFailPopup");
        if (!Device.IsOnline || !IsAvailableVideoAd())
            return;
        Platform.SetRecoverPoint(CoinVideo.RecoverPoint);
        isWatchingVideo = true;
        AdManager.Instance!.ShowVideo(VideoAdsPopupHandler.ConvertZoneToName(zone), result => OnCloseVideo(zone, result));
    }

    void OnClickVideoAds() => WatchFor("TimeAttackHint", "rvzone", () =>
    {
        GiveHint();
        EnableAdsButton(Director.CanShowAdMore());
    });

    void WatchFor(string sceneName, string zoneName, Action reward)
    {
        if (isWatchingVideo)
            return;
        isWatchingVideo = true;
        RewardAd.ShowVideoAds(sceneName, isWatched =>
        {
            isWatchingVideo = false;
            if (isWatched)
                reward();
        }, zoneName);
    }

    void OnCloseVideo(ZONE zone, Video.Result result)
    {
        isWatchingVideo = false;
        if (result == Video.Result.LOAD_TIMEOUT)
            PopupManager.Show(NoVideoPopupHandler.PopupName);
        if (result == Video.Result.COMPLETE_SHOW)
        {
            ShowVideoSuccessCallback(zone);
            Director.CountAdView();
        }
        CheckAdsAfterDelay(result == Video.Result.COMPLETE_SHOW ? 0.5f : 1);
    }

    void ShowVideoSuccessCallback(ZONE zone)
    {
        if (zone == ZONE.PLAY_SCENE)
            VideoRewardLimit.SetVideoAdsInfo(VIDEO_REWARD_TYPE.PLAY);
        if (zone == ZONE.STORE_POPUP)
            PopupManager.Queue(DailyClearPopupHandler.Name, DailyReward.Won(DailyClearPopupHandler.Zone.STORE_REWARD));
        videoWasShownInTimeAttack |= zone == ZONE.RETRY_DAILY_TIMEATTACK;
        GiveHint();
    }

    void GiveHint() => Give(puzzleCtrl.UseHint, "inst_hint", HintPrice);

    void GiveRemover() => Give(puzzleCtrl.UseRemover, "inst_remover", RemoverPrice);

    void Give(Func<bool> use, string item, int price)
    {
        if (IsOnPlayingGame && NeedsHelp && use())
        {
            KeepBoard();
            Preferences.Save(); // the video is counted already
            var value = price * LedgerwickLogger.coinPrice;
            LedgerwickLogger.SendLog(LedgerwickStatus.Earn_ad, LedgerwickWhere.playscene, item, 1, value);
            LedgerwickLogger.SendLog(LedgerwickStatus.Use, LedgerwickWhere.playscene, item, 1, value, isNewTransaction: false);
        }
        CloseFreeHint();
        ShowTools();
    }

    /// <summary>In the time attack the button is lit only once the first puzzle is cleared.</summary>
    void CheckAds()
    {
        var isAllowed = run.isTimeAttack
            ? !videoWasShownInTimeAttack && ClearedInRun > 0
            : IsAvailableVideoAdTimes(VIDEO_REWARD_TYPE.PLAY);
        var enable = isAllowed && IsAvailableVideoAd() && Device.IsOnline;
        EnableAdsButton(enable);
        StartBounceAnimation(enable && CanHint);
    }

    void CheckAdsAfterDelay(float delay)
    {
        EnableAdsButton(false);
        KillBounceAnimation();
        CancelLater(CheckAds);
        Later(delay, CheckAds);
    }

    /// <summary>Only its look changes: a video may have come since the last check.</summary>
    void EnableAdsButton(bool enable) =>
        btnVideoAds.IsPale = !enable || run.isTimeAttack && videoWasShownInTimeAttack;

    void StartBounceAnimation(bool bounce)
    {
        KillBounceAnimation();
        if (bounce && !Device.PrefersLessMotion)
            bounceAnimation = btnVideoAds.Bounce(BounceHeight * btnVideoAds.WorldScale.Y, 5, 2);
    }

    void KillBounceAnimation()
    {
        bounceAnimation?.Kill();
        (bounceAnimation, btnVideoAds.Y) = (null, 0);
    }

    void OnMouseDown(Vector3 position) => KillBounceAnimation();
}
