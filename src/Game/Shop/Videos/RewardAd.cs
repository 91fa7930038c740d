using Cellora.Ads;
using Cellora.Flow;

namespace Cellora.Shop;

/// <summary>Shows a video for a screen that rewards it. The reward is the screen's own business.</summary>
[Guarded]
static class RewardAd
{
    /// <summary>A video is loaded and the device may show it. Neither the network nor a cap is asked.</summary>
    public static bool IsVideoReady =>
        !LowMemoryHandler.IsMemoryLowWarning && !AdManager.IsProhibited && AdManager.Instance?.IsPossibleToShowVideo() == true;

    /// <summary>Whether this screen may offer a video now.</summary>
    public static bool IsAdInterstitialReward(string sceneName) =>
        Device.IsOnline && IsVideoReady && Director.CanShowAdMore() && new DailyRewardCount(sceneName).AllowsMore();

    public static void SetRewardCount(string sceneName) => new DailyRewardCount(sceneName).Add();

    /// <summary>Shows a video that counts towards the day's limits. The callback always comes: true if it was watched.</summary>
    public static void ShowVideoAds(string sceneName, Action<bool>? callback, string zoneName)
    {
        if (Device.IsOnline)
            ShowVideoAsync(sceneName, callback, zoneName).Forget();
        else
            callback.Raise(false);
    }

    /// <summary>Shows a video that counts nowhere. The callback only comes if it was watched.</summary>
    public static void ShowVideoAdsLite(string zoneName, Action? onWatchAds)
    {
        if (IsVideoReady && Device.IsOnline)
            ShowVideoLiteAsync(zoneName, onWatchAds).Forget();
        else
            NativeInterface.ShowAlert("Notice", "Reward Video is not ready", "OK", null);
    }

    static async Task ShowVideoAsync(string sceneName, Action<bool>? callback, string zoneName)
    {
        try
        {
            using var curtain = new ScreenMultiLock("Loading"); // counted: its end must not end the lock of the video
            await Show(zoneName, isWatched =>
            {
                if (isWatched)
                {
                    Director.CountAdView();
                    SetRewardCount(sceneName);
                }
                callback.Raise(isWatched);
            });
        }
        catch (Exception exception)
        {
            R7NLogger.Log($"[RewardAd] ShowVideoAsync failed: {exception}");
            callback.Raise(false);
        }
    }

    static async Task ShowVideoLiteAsync(string zoneName, Action? onWatchAds)
    {
        try
        {
            await Show(zoneName, isWatched =>
            {
                if (isWatched)
                    onWatchAds.Raise();
            });
        }
        catch (Exception exception)
        {
            R7NLogger.Log($"[RewardAd] ShowVideoLiteAsync failed: {exception}");
        }
    }

    /// <summary>Ends when the video was asked for, not when it is over.</summary>
    [NonTryCatchable]
    static async Task Show(string zoneName, Action<bool> closed)
    {
        await LowMemoryHandler.ClearMemory();
        if (AdManager.Instance is not { } ads)
        {
            closed(false);
            return;
        }
        ads.ShowVideo(zoneName, result =>
        {
            if (result == Video.Result.LOAD_TIMEOUT)
                PopupManager.Show("NoVideoPopup");
            closed(result == Video.Result.COMPLETE_SHOW);
        });
    }
}
