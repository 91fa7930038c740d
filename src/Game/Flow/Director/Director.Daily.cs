using System.Globalization;

namespace Cellora.Flow;

// The daily modes: the stars that open them, and how far the player has come in each today.
partial class Director
{
    /// <summary>The levels that each daily mode has for a day.</summary>
    public const int LevelsPerDay = 3;

    /// <summary>What the brain mode's count is kept under.</summary>
    public const string BrainPrefix = "braintry_";

    /// <summary>The daily modes that count their levels, the brain mode apart.</summary>
    public static IReadOnlyList<string> DailyIds { get; } = ["Daily1", "Daily2", "Daily3", "Daily4", "timeattack"];

    public static bool IsDailyEase { get; set; } = true;

    public static bool IsBrainMode { get; set; } = true;

    public static int DailyUnlockCount => 20;

    public static int DailyNormalUnlockCount => IsDailyEase ? 50 : 240;

    public static int DailyHardUnlockCount => IsDailyEase ? 80 : 320;

    public static int TimeattackUnlockCount => IsDailyEase ? 100 : 400;

    public static int RotateUnlockCount => IsDailyEase ? 120 : 560;

    public static int TodayBrainAheadCount
    {
        get => GetTodayDailyAheadCount(BrainPrefix);
        set => SetTodayDailyAheadCount(BrainPrefix, value);
    }

    public static string GetAheadKey(string prefix, DateTime day) =>
        prefix + day.ToString("MM/dd/yyyy", CultureInfo.InvariantCulture);

    public static int GetAheadCount(string key, DateTime day) => Preferences.GetInt(GetAheadKey(key, day));

    public static void SetAheadCount(string key, DateTime day, int value) => Saved.Set(GetAheadKey(key, day), value);

    public static int GetTodayDailyAheadCount(string key) => GetAheadCount(key, Clock.Now);

    public static void SetTodayDailyAheadCount(string key, int value) => SetAheadCount(key, Clock.Now, value);

    /// <summary>Whether a mode that the player has opened still has levels for today.</summary>
    public static bool IsDailyBadgeVisible()
    {
        if (TodayBrainAheadCount < LevelsPerDay)
            return true;
        var stars = DataContainer.Data.StarCount();
        return DailyIds.Any(id => IsDailyUnlocked(id, stars) && GetTodayDailyAheadCount(id) < LevelsPerDay);
    }

    public static bool IsDailyUnlocked(string id, int stars) => id switch
    {
        "Daily1" => stars >= DailyUnlockCount,
        "Daily2" => stars >= DailyHardUnlockCount,
        "Daily3" => !DataContainer.Data.userdata.record.isRotateLocked,
        "Daily4" => stars >= DailyNormalUnlockCount,
        "timeattack" => stars >= TimeattackUnlockCount,
        _ => false,
    };
}
