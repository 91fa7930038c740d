namespace Cellora.Ads;

/// <summary>The rewarded video of an ad network. A network plugs in through <see cref="CreateInstance"/>.</summary>
[Guarded(GuardFamily.Platform)]
abstract class Video : FullScreenBackend<Video.Result>
{
    const string TAG = "Video";

    static Video() => App.Resetting += () => CreateInstance = null;

    public delegate Video? CreateInstanceEvent(string stype, string key1, string[] pID);

    /// <summary>Of several handlers the last one counts.</summary>
    public static event CreateInstanceEvent? CreateInstance;

    public enum Result
    {
        /// <summary>Watched: the only result that earns the reward.</summary>
        COMPLETE_SHOW,
        USER_CANCELED,
        SHOW_FAILED,

        /// <summary>The rules refused it; it was never tried.</summary>
        NOT_POSSIBLE_TO_SHOW,
        LOAD_TIMEOUT,
        DAILY_LIMIT_REACHED,
    }

    public enum AdShowStatus
    {
        SHOWABLE,
        DAILY_LIMIT_REACHED,
        NOT_SHOWABLE,
    }

    public AdManager.AdType AdType => AdManager.AdType.VIDEO;

    public VideoLimitManager VideoLimitManager { get; } = new();

    /// <summary>The key of its ad unit.</summary>
    public string ZoneId { get; private set; } = "";

    /// <summary>Its place among the videos of one order, from 1.</summary>
    public int VideoNumber { get; set; }

    /// <summary>The network would still show what it has loaded.</summary>
    public bool IsAvailable => IsAvailableImpl();

    protected AdManagerVideoCallbackListener AdmanagerCallback { get; } = new();

    public static Video? Create(string? stype, string? key1, string[]? pID)
    {
        if (!AdFactory.HasNames(stype, key1) || !AdFactory.HasPlacements(pID))
            return null;
        if (CreateInstance?.Invoke(stype, key1, pID) is not { } video)
            return AdFactory.Unknown<Video>(stype);
        video.ZoneId = key1;
        R7NLogger.Log($"{TAG} :: {stype}:{key1}] Video.Create Done");
        return video;
    }

    public bool IsLoaded() => IsLoadedImpl();

    /// <summary>Today's figures for a player who has reached the limit.</summary>
    public AdShowStatusResult GetAdShowStatusResult() => Figures(AdShowStatus.DAILY_LIMIT_REACHED);

    /// <summary>Today's figures while no video can be shown.</summary>
    public AdShowStatusResult SetDefaultAdShowStatusResult() => Figures(AdShowStatus.NOT_SHOWABLE);

    protected static void RegisterClosedCallbackSafeResolver(Action<Result> onClosed, Result result, float delay) =>
        AdManagerVideoClosedCallbackSafeResolver.SetCallback(onClosed, result, delay);

    protected abstract bool IsLoadedImpl();

    protected abstract bool IsAvailableImpl();

    AdShowStatusResult Figures(AdShowStatus status) => new(
        VideoLimitManager.TodayVideoExposureCount, VideoLimitManager.DailyAdViewLimit, status,
        VideoLimitManager.GetTimeRemainingUntilMidnight());

    public readonly record struct AdShowStatusResult(
        int TodayAdExposureCount, int MaxAdExposureCount, AdShowStatus AdShowStatus, TimeSpan TimeToNextAdReset)
    {
        public bool IsVideoExposureLimitReached() => TodayAdExposureCount >= MaxAdExposureCount;
    }
}
