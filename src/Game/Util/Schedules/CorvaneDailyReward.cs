using System.Globalization;

namespace Cellora;

/// <summary>A cycle of numbered reward days: whether one is due, which, and which were taken.</summary>
[Guarded(GuardFamily.Utility)]
static class CorvaneDailyReward
{
    public const int CycleOver = -1;

    const string DayKey = "CorvaneDailyReward";
    const string TimeKey = "CorvaneDailyRewardDateTime";
    const int Week = 7;

    public static bool isRepeatDailyReward;

    /// <summary>Days that were missed are not lost.</summary>
    public static bool isProgressive;

    public static TIME_TYPE timeType;
    public static int limit = Week;

    static CorvaneDailyReward() =>
        App.Resetting += () => (isRepeatDailyReward, isProgressive, timeType, limit) = (false, false, TIME_TYPE.HOUR_24, Week);

    /// <summary>The next reward is due 24 hours after the last, or on another day of the calendar.</summary>
    public enum TIME_TYPE { HOUR_24, DAY_1 }

    static IEnumerable<int> Days => Enumerable.Range(1, Math.Max(limit, 0));

    /// <summary>A clock that is put back, as by an hour each autumn, makes none due, unless it was more than a day ahead.</summary>
    public static bool IsRewardDay() => StoredTime.Read(TimeKey) is not { } last
        || (timeType == TIME_TYPE.DAY_1 ? last.Date != Clock.Now.Date : (Clock.Now - last).Duration() > TimeSpan.FromDays(1));

    public static int GetRewardDay()
    {
        Debugger.Assert(IsRewardDay(), "DailyReward.GetRewardDay : IsRewardDay false");
        return isProgressive ? GetProgressiveTypeRewardDay() : GetNotProgressiveTypeRewardDay();
    }

    public static int GetProgressiveTypeRewardDay() => WithinCycle(Days.TakeWhile(HasReceivedReward).Count() + 1);

    public static int GetNotProgressiveTypeRewardDay() => StoredTime.Read(TimeKey) is { } last
        ? WithinCycle((DaysSince(last) is >= 0 and var days ? days : 1) + Days.LastOrDefault(HasReceivedReward, -1))
        : 1;

    public static bool HasReceivedReward(int rewardDay) => Preferences.GetInt(KeyOf(rewardDay)) > 0;

    public static void MarkTodayReward()
    {
        Preferences.Set(KeyOf(GetRewardDay()), 1);
        StoredTime.Save(TimeKey, Clock.Now);
    }

    public static void ResetRewardDays()
    {
        foreach (var day in Days)
            Preferences.Set(KeyOf(day), 0);
        Preferences.Save();
    }

    static int DaysSince(DateTime last) =>
        (timeType == TIME_TYPE.DAY_1 ? Clock.Now.Date - last.Date : Clock.Now - last).Days;

    static int WithinCycle(int day)
    {
        if (day <= limit)
            return day;
        if (!isRepeatDailyReward)
            return CycleOver;
        ResetRewardDays();
        return 1;
    }

    static string KeyOf(int day) => DayKey + day.ToString(CultureInfo.InvariantCulture);
}
