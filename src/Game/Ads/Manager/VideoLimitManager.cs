using System.Globalization;
using Cellora.Net;

namespace Cellora.Ads;

/// <summary>
/// Counts the videos of one day. The count is stored, so all videos share it, and the day is the server's, so that setting the
/// device's clock brings no further rewards.
/// </summary>
[Guarded(GuardFamily.Platform)]
sealed class VideoLimitManager
{
    const string CountKey = "AdLimitManager_TodayVideoExposureCount";
    const string DateKey = "AdLimitManager_LastVideoWatchedDate";
    const string LongAgo = "2024-07-03";

    /// <summary>Today's count and the limit, after each video that counted.</summary>
    public event Action<string, string>? OnVideoShowSuccess;

    public int DailyAdViewLimit => AdManager.Instance?.RewardDailyLimit ?? RewardDailyLimitSetting.DefaultValue;

    /// <summary>Never more than the limit, which may have been lowered since.</summary>
    public int TodayVideoExposureCount
    {
        get => Math.Min(Preferences.GetInt(CountKey), DailyAdViewLimit);
        set => Saved.Set(CountKey, value);
    }

    public string LastVideoWatchedDateUtc
    {
        get
        {
            var date = Preferences.GetText(DateKey, LongAgo);
            R7NLogger.Log($"AdLimitManager :: Get LastVideoWatchedDate : {date}");
            return date;
        }
        set
        {
            R7NLogger.Log($"AdLimitManager :: Set LastVideoWatchedDate to {value}");
            Saved.Set(DateKey, value);
        }
    }

    string Today => GetTodayDateUtc().ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    /// <summary>Returns at once; nothing waits for the player's answer.</summary>
    public static void ShowDefaultAdLimitReachedDialog(Video.AdShowStatusResult result)
    {
        using var held = ScreenLock.IfFree(enableCurtain: true);
        var message =
            "Unable to watch more reward ads today due to daily limit restrictions. \n" +
            $"You have watched {result.TodayAdExposureCount} out of {result.MaxAdExposureCount} ads today.\n" +
            $"Please wait for {result.TimeToNextAdReset.Hours} hours " +
            $"and {result.TimeToNextAdReset.Minutes} minutes until tomorrow.";
        Platform.SystemAlert("Reward Ad Limit Reached Today", message, "OK", null, static _ => { });
    }

    public DateTime GetTodayDateUtc() => ServerTime.Instance.GetServerTime().Date;

    public TimeSpan GetTimeRemainingUntilMidnight()
    {
        var now = ServerTime.Instance.GetServerTime();
        return now.Date.AddDays(1) - now;
    }

    /// <summary>The first question of a day begins its count.</summary>
    public bool IsAdExposureLimitReached()
    {
        if (LastVideoWatchedDateUtc != Today)
            ResetTodayVideoExposureCount();
        return TodayVideoExposureCount >= DailyAdViewLimit;
    }

    public void ResetTodayVideoExposureCount() => (TodayVideoExposureCount, LastVideoWatchedDateUtc) = (0, Today);

    public void IncrementVideoExposureCount() => TodayVideoExposureCount++;

    public void RaiseOnVideoShowSuccess() => OnVideoShowSuccess.Raise(
        TodayVideoExposureCount.ToString(CultureInfo.InvariantCulture), DailyAdViewLimit.ToString(CultureInfo.InvariantCulture));
}
