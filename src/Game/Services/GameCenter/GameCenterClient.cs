/*
 * Sends sign-in, achievements and statistics to one service, which is picked on first use and kept
 * until App.Resetting. An achievement key is first turned into the store's id through settings
 * that are loaded when needed; a key without an id ends in a callback with false. Statistics reach
 * the service only if it also implements IGameStats.
 */
namespace Cellora.Services;

/// <summary>The one door to the store's game service: sign-in, achievements and statistics. Nothing here fails outward.</summary>
static class GameCenterClient
{
    static IGameCenter? instance;
    static GameCenterSettings? settings;

    static GameCenterClient() => App.Resetting += () => (instance, settings) = (null, null);

    /// <summary>
    /// Google's service needs both the Google store and an SDK that is already set. An SDK that is
    /// set after the first use goes unnoticed until the next reset, because the mock is kept.
    /// </summary>
    static IGameCenter Instance => instance ??= ApplicationUtil.IsGoogleStore && IGameServiceSdk.Current is { } sdk
        ? new GooglePlayGameCenter(sdk)
        : new MockGameCenter();

    public static void Authenticate() => Instance.Authenticate();

    /// <summary>Signs the player in first, if he isn't.</summary>
    public static void ShowAchievements() => Instance.ShowAchievements();

    /// <param name="progress">From 0 to 100.</param>
    /// <param name="callback">Learns whether the service has accepted it.</param>
    public static void ReportAchievementProgress(string achievementKey, double progress, Action<bool>? callback)
    {
        // NaN meets neither bound, so the negated range refuses it too. The mock gets the key
        // itself, which spares it the settings lookup.
        if (progress is not (>= 0 and <= 100))
            R7NLogger.Log(FormattableString.Invariant($"Game Center achievement progress is invalid: {progress}"));
        else if ((Instance is MockGameCenter ? achievementKey : FindAchievementId(achievementKey)) is { } id)
        {
            Instance.ReportAchievementProgress(id, progress, callback);
            // From here the service answers the callback; going on would answer it a second time,
            // with false.
            return;
        }
        Attempt.To("Game Center achievement callback", () => callback?.Invoke(false));
    }

    /// <summary>From any thread.</summary>
    public static GameStatsRecordResult RecordGameStatsEvent(GameStatsEvent? gameStatsEvent)
    {
        if (gameStatsEvent is null)
            R7NLogger.LogWarning("Game Stats event is null.");
        // A builder that refused something gives null, and null ends as InvalidEvent like an
        // unsound event.
        return gameStatsEvent?.IsValid() == true
            ? (Instance as IGameStats)?.RecordGameStatsEvent(gameStatsEvent) ?? Unsupported()
            : GameStatsRecordResult.InvalidEvent;
    }

    public static GameStatsRecordResult RecordGameStatsProgress(long currentProgress) =>
        (Instance as IGameStats)?.RecordGameStatsProgress(currentProgress) ?? Unsupported();

    static GameStatsRecordResult Unsupported()
    {
        R7NLogger.Log("Game Stats is not supported on the current platform or store.");
        return GameStatsRecordResult.UnsupportedPlatform;
    }

    static string? FindAchievementId(string achievementKey)
    {
        // A failed load leaves the field null, so the next lookup tries again.
        settings ??= GameCenterSettings.Load();
        if (settings is null)
            R7NLogger.LogWarning($"Game Center settings not found: {GameCenterSettings.ResourcePath}");
        else if (!settings.TryGetAchievement(achievementKey, out var entry))
            R7NLogger.LogWarning($"Game Center achievement key not found: {achievementKey}");
        else if (string.IsNullOrWhiteSpace(entry.GooglePlayId))
            R7NLogger.LogWarning($"Game Center platform achievement ID is empty: {achievementKey}");
        else
            return entry.GooglePlayId;
        return null;
    }
}
