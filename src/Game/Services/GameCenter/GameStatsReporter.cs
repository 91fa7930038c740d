using System.Globalization;

namespace Cellora.Services;

/// <summary>
/// Tells the store's game service what the player does, and how far he is. Main levels are neither daily nor time attack.
/// </summary>
static class GameStatsReporter
{
    const string ProgressActivityEventName = "progressActivity";
    const string ClearStraightPrefsKey = "GAME_STATS_CLEAR_STRAIGHT";
    const string DailyClearDatePrefsKey = "GAME_STATS_DAILY_CLEAR_DATE";
    const string DailyClearCountPrefsKey = "GAME_STATS_DAILY_CLEAR_COUNT";

    /// <summary>A puzzle was left unsolved. That ends a streak only in a main level.</summary>
    public static void ReportPuzzleFail(bool isMainLevel)
    {
        if (isMainLevel)
            Preferences.Set(ClearStraightPrefsKey, 0);
        ReportActivity("puzzle_fail");
    }

    public static void ReportPuzzleRetry() => ReportActivity("puzzle_retry");

    public static void ReportUseItem() => ReportActivity("use_item");

    /// <summary>Also for a level that was cleared before.</summary>
    public static void ReportMainLevelClear()
    {
        ReportActivity("clear_straight", CountUp(ClearStraightPrefsKey));

        var today = Clock.Now.ToString("yyyyMMdd", CultureInfo.InvariantCulture);
        if (Preferences.GetText(DailyClearDatePrefsKey) != today)
            Preferences.Delete(DailyClearCountPrefsKey);
        Preferences.Set(DailyClearDatePrefsKey, today);
        ReportActivity("daily_clear_max", CountUp(DailyClearCountPrefsKey));
    }

    /// <summary>Reports the number of the level that the player has come to.</summary>
    public static void SyncProgress() => Attempt.To("Game Stats progress", static () =>
    {
        var root = DataContainer.Data;
        var total = root.packages.Where(package => !package.isDaily).Sum(package => package.levels.Length);
        var progress = Math.Min(root.StarCount() + 1, total);
        if (total == 0)
            R7NLogger.LogWarning("Game Stats main level data is unavailable.");
        else if (GameCenterClient.RecordGameStatsProgress(progress) is var result && IsFailed(result))
            R7NLogger.LogWarning($"Game Stats progress failed: {result}");
    });

    static int CountUp(string key)
    {
        var count = Preferences.GetInt(key) + 1;
        Preferences.Set(key, count);
        return count;
    }

    static void ReportActivity(string propertyName, long value = 1)
    {
        var activity = new GameStatsEvent.Builder(ProgressActivityEventName).AddProperty(propertyName, value).Build();
        var result = GameCenterClient.RecordGameStatsEvent(activity);
        if (IsFailed(result))
            R7NLogger.LogWarning($"Game Stats activity failed: {propertyName}, {result}");
    }

    static bool IsFailed(GameStatsRecordResult result) =>
        result is GameStatsRecordResult.InvalidEvent or GameStatsRecordResult.QueueFull or GameStatsRecordResult.FailedToRecord;
}
