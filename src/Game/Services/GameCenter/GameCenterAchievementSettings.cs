namespace Cellora.Services;

/// <summary>The game's name for an achievement, and the ids that the stores have given it.</summary>
sealed record GameCenterAchievementSettings(string? Key, string? GooglePlayId, string? AppleGameCenterId);
