/*
 * Turns a JSON list of achievements from the game's resources into a lookup by key. Instances come
 * only from Load, where an exception while reading becomes a warning and null.
 */
using System.Diagnostics.CodeAnalysis;

namespace Cellora.Services;

/// <summary>The achievements that ship with the game, by key in any letter case.</summary>
sealed class GameCenterSettings
{
    public const string ResourcePath = "R7NPlatform/GameCenter/GameCenterSettings";

    readonly Dictionary<string, GameCenterAchievementSettings> achievementMap = new(StringComparer.OrdinalIgnoreCase);

    GameCenterSettings(IEnumerable<GameCenterAchievementSettings?> achievements)
    {
        // Entries that are null or have a blank key are skipped silently. Of equal keys the first
        // wins: after "novice", an entry "Novice" is logged and dropped.
        foreach (var entry in achievements)
            if (!string.IsNullOrWhiteSpace(entry?.Key) && !achievementMap.TryAdd(entry.Key, entry))
                R7NLogger.LogWarning($"Duplicate Game Center achievement key ignored: {entry.Key}");
    }

    /// <summary>Nothing when the file is missing or broken.</summary>
    public static GameCenterSettings? Load() => Attempt.To("Game Center settings load", null, static () =>
        Resources.Text(ResourcePath) is { } text
            ? new GameCenterSettings(Json.Read<GameCenterAchievementSettings?[]>(text) ?? [])
            : null);

    public bool TryGetAchievement(string achievementKey, [NotNullWhen(true)] out GameCenterAchievementSettings? entry) =>
        achievementMap.TryGetValue(achievementKey, out entry);
}
