using Cellora.Data;

namespace Cellora.Flow;

/// <summary>Where "Continue" leads. A solved level, a finished package or an update must not leave the player without a puzzle.</summary>
static class QuickPlay
{
    /// <summary>
    /// The level begun last, as long as it waits to be solved; else the next open one, first in that package, then in the others.
    /// Null before the first level, and for whoever has solved them all.
    /// </summary>
    public static (Package Package, Level Level)? Next()
    {
        var options = DataContainer.Data.options.record;
        if (string.IsNullOrEmpty(options.quickPackageName))
            return null;
        foreach (var package in PackageShelves.Released.Where(PackageShelves.MayEnter).OrderByDescending(PackageShelves.IsLastPlayed))
            if (LevelProgress.NextToPlay(package, PackageShelves.IsLastPlayed(package) ? options.quickLevelIndex : 0) is { } level)
                return (package, level);
        return null;
    }
}
