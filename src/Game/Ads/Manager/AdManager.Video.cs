using Cellora.Analytics;

namespace Cellora.Ads;

// Videos that the player watches for a reward. The caller grants it.
partial class AdManager
{
    /// <summary>With no more megabytes than these, videos load one after another.</summary>
    public const int LowEndDeviceMemoryThreshold = 2048;

    public const int WaitForVideoLoadTimeOut = 100;
    public const int VideoLoadRetryInterval = 30;
    const float VideoLoadCheckInterval = 5;

    /// <summary>Whoever has sat through so many seconds has earned the reward, whatever the network says.</summary>
    const float WatchedAfter = 30;

    /// <summary>The next return to the game is only the end of a video.</summary>
    public bool VideoAdShown { get; set; }

    public async Task RunVideoAds()
    {
        R7NLogger.Log($"{TAG} :: RunVideoAds Start");
        if (IsProhibitedFor(nameof(RunVideoAds)))
            return;
        if (videoList.Count == 0)
            R7NLogger.LogWarning($"{TAG} :: RunVideoAds :: VideoInstanceCount is {VideoInstanceCount} but VideoInst is null");

        for (var i = 0; i < videoList.Count; i++)
        {
            R7NLogger.Log($"{TAG} :: RunVideoAds :: Loading video {i}");
            videoList[i].Load();
            if (SystemMemorySize <= LowEndDeviceMemoryThreshold && !await WaitForVideoLoad(videoList[i]))
                R7NLogger.Log($"{TAG} :: RunVideoAds :: Video failed to load within timeout");
        }
    }

    /// <summary>A video is ready. The daily limit is not looked at.</summary>
    public bool IsPossibleToShowVideo()
    {
        if (IsProhibited || Config == null)
            return false;
        if (VideoInst is { } video)
            return HasMemoryFor(nameof(IsPossibleToShowVideo)) && video.IsLoaded() && video.IsAvailable;
        R7NLogger.Log($"{TAG} :: IsPossibleToShowVideo :: video instance is null");
        return false;
    }

    /// <summary>True also when the daily limit is reached: the result tells.</summary>
    public bool IsPossibleToShowVideo(out Video.AdShowStatusResult result)
    {
        result = GetVideoStatus() ?? new(0, 0, Video.AdShowStatus.NOT_SHOWABLE, TimeSpan.Zero);
        return result.AdShowStatus != Video.AdShowStatus.NOT_SHOWABLE;
    }

    /// <param name="onClose">Called exactly once, whatever happens, and never inside this call.</param>
    /// <param name="onDailyLimitReached">Without it an alert tells the player of the limit.</param>
    public void ShowVideo(
        string? zone, Action<Video.Result>? onClose, Action<Video.AdShowStatusResult>? onDailyLimitReached = null)
    {
        Assertion.Check(zone != null, "zone is null");
        Assertion.Check(onClose != null, "onClose is null");
        if (zone == null || onClose == null || openShow != null || !IsPossibleToShowVideo() || VideoInst is not { } video)
            CallbackNextFrame(onClose, Video.Result.NOT_POSSIBLE_TO_SHOW);
        else if (video.VideoLimitManager.IsAdExposureLimitReached())
        {
            TellOfDailyLimit(video, onDailyLimitReached);
            CallbackNextFrame(onClose, Video.Result.DAILY_LIMIT_REACHED);
        }
        else
            ShowVideoAd(video, zone, onClose);
    }

    static async Task<bool> WaitForVideoLoad(Video video)
    {
        var start = Clock.RealTime;
        while (!video.IsLoaded())
        {
            if (Clock.RealTime - start > WaitForVideoLoadTimeOut)
                return false;
            await Frames.Delay(VideoLoadCheckInterval);
        }
        return true;
    }

    /// <summary>The limit is asked before the count is read: asking is what begins a new day.</summary>
    Video.AdShowStatusResult? GetVideoStatus()
    {
        if (VideoInst is not { } video)
            return null;
        if (IsProhibited || Config == null || !video.IsLoaded())
            return video.SetDefaultAdShowStatusResult();
        return video.VideoLimitManager.IsAdExposureLimitReached()
            ? video.GetAdShowStatusResult()
            : video.GetAdShowStatusResult() with { AdShowStatus = Video.AdShowStatus.SHOWABLE };
    }

    static void TellOfDailyLimit(Video video, Action<Video.AdShowStatusResult>? onDailyLimitReached)
    {
        R7NLogger.Log($"{TAG} ShowVideo :: Daily ad limit reached");
        var details = video.GetAdShowStatusResult();
        if (onDailyLimitReached != null)
            CallbackNextFrame(onDailyLimitReached, details);
        else
            VideoLimitManager.ShowDefaultAdLimitReachedDialog(details);
    }

    void ShowVideoAd(Video video, string zone, Action<Video.Result> innerOnClose)
    {
        R7NLogger.Log($"{TAG} :: ShowVideoAd");
        var show = BeginShow(AdType.VIDEO);
        var (showInvokeTime, isTimed) = (Now, true);
        if (!TryShowVideo(video, zone, Close))
            CallbackNextFrame(Close, Video.Result.SHOW_FAILED);
        isTimed = !IsAdInGameWindow; // such an ad knows what was seen of it; the clock also counts a minimised window

        void Close(Video.Result result)
        {
            R7NLogger.Log("CloseCallback");
            if (show != openShow)
                return;
            AdManagerVideoClosedCallbackSafeResolver.SetResolved();
            if (result == Video.Result.USER_CANCELED && isTimed && Now - showInvokeTime >= WatchedAfter)
            {
                AnalyticsHelper.LogEvent("UserCanceledRewardAds", "USER_CANCELED", "VIDEO", zone, video.GetNetworkAdapterName());
                result = Video.Result.COMPLETE_SHOW;
            }
            if (result == Video.Result.COMPLETE_SHOW)
                CountWatched(video);
            EndShow(AdType.VIDEO, innerOnClose, result);
        }
    }

    bool TryShowVideo(Video video, string zone, Action<Video.Result> onClosed)
    {
        try
        {
            return video.Show(zone, OnVideoShown, onClosed);
        }
        catch (Exception failure)
        {
            R7NLogger.LogError($"[ShowVideoAd] ScreenLock unlocked on exception : {failure}");
            return false;
        }
    }

    void OnVideoShown()
    {
        R7NLogger.Log("ShownCallback");
        OnShown.Raise(AdType.VIDEO);
    }

    static void CountWatched(Video video)
    {
        ActionEventManager.AddValue(AEO_Events.VIDEO, 1);
        video.VideoLimitManager.IncrementVideoExposureCount();
        video.VideoLimitManager.RaiseOnVideoShowSuccess();
    }
}
