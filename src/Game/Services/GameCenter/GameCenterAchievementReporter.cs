namespace Cellora.Services;

/// <summary>
/// One rank for every five main levels that the player clears for the first time. Each is offered until the service takes it.
/// </summary>
static class GameCenterAchievementReporter
{
    const int ClearCountPerAchievement = 5;
    const string ClearCountPrefsKey = "GC_ACHIEVEMENT_CLEAR_COUNT";
    const string ReportedPrefsPrefix = "GC_ACHIEVEMENT_REPORTED_";

    /// <summary>Time for the sign-in and the cloud's copy of the count to arrive.</summary>
    const float SyncDelaySeconds = 15;

    static readonly string[] achievementKeys =
        ["novice", "beginner", "apprentice", "adept", "solver", "expert", "master", "grandmaster", "genius", "legend"];

    static int MaxClearCount => achievementKeys.Length * ClearCountPerAchievement;

    public static int LoadClearCount() => Preferences.GetInt(ClearCountPrefsKey);

    public static void SaveClearCount(int clearCount) => Saved.Set(ClearCountPrefsKey, clearCount);

    public static void ReportLevelClear()
    {
        if (LoadClearCount() >= MaxClearCount)
            return;
        SaveClearCount(LoadClearCount() + 1);
        ReportUnlocked();
    }

    /// <summary>Offers, a little later, what was unlocked while nobody was signed in.</summary>
    public static void SyncAchievements() => SyncLater().Forget();

    static async Task SyncLater()
    {
        await Frames.Delay(SyncDelaySeconds);
        ReportUnlocked();
    }

    static void ReportUnlocked()
    {
        foreach (var key in achievementKeys.Take(LoadClearCount() / ClearCountPerAchievement))
            if (Preferences.GetInt(ReportedPrefsPrefix + key) != 1)
                Report(key);
    }

    static void Report(string key) => GameCenterClient.ReportAchievementProgress(key, 100, isAccepted =>
    {
        if (isAccepted)
            Saved.Set(ReportedPrefsPrefix + key, 1);
    });
}
