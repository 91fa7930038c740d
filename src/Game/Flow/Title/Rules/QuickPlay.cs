using Cellora.Data;

namespace Cellora.Flow;

/// <summary>Where "Continue" leads. A solved level, a finished package or an update must not leave the player without a puzzle.</summary>
static class QuickPlay
{
    /// <summary>
    /// The level begun last, as long as it waits to be solved or was left in its middle; else the next open one, first in that
    /// package, then in the others, and last in those that are only replayed. Null before the first level, and for whoever has
    /// solved them all.
    /// </summary>
    public static (Package Package, Level Level)? Next()
    {
        var options = DataContainer.Data.options.record;
        if (string.IsNullOrEmpty(options.quickPackageName))
            return null;
        foreach (var package in PackageShelves.Released.Where(PackageShelves.MayEnter)
            .OrderByDescending(PackageShelves.IsLastPlayed).ThenBy(LevelProgress.IsReplaying))
        {
            var level = PackageShelves.IsLastPlayed(package)
                ? Unfinished(package, options.quickLevelIndex) ?? LevelProgress.NextToPlay(package, options.quickLevelIndex)
                : LevelProgress.NextToPlay(package);
            if (level is not null)
                return (package, level);
        }
        return null;
    }

    /// <summary>The game was closed in the middle of it. It may have its star, and be solved once more.</summary>
    static Level? Unfinished(Package package, int last) =>
        package.levels.ElementAtOrDefault(last) is { } level && UnfinishedLevels.Find(level) is not null ? level : null;
}
