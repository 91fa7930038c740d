using Cellora.Data;

namespace Cellora.Flow;

/// <summary>What the pages ask about a package's levels, and the few changes that the level page makes to them.</summary>
static class LevelProgress
{
    const int GiftEvery = 20;

    /// <summary>The first package has neither gifts on the way nor offers.</summary>
    public static bool IsForBeginners(Package package) => package.name == "Novice";

    public static bool IsDone(Level level) => level.record is { isClear: true, isReplaying: false };

    /// <summary>The first level that is open and waits to be solved, for the first time or again.</summary>
    /// <param name="package">Its first level opens with itself.</param>
    /// <param name="from">The levels before this one come last.</param>
    public static Level? NextToPlay(Package package, int from = 0) => package.levels.OrderBy(level => level.num < from)
        .FirstOrDefault(static level => !IsDone(level) && (!level.record.locked || level.num == 0 || Profile.IsEnableCheat));

    public static bool IsLast(Package package, Level level) => level.num + 1 == package.levels.Length;

    /// <summary>The last level brings the crown instead.</summary>
    public static bool HasGift(Package package, Level level) =>
        (level.num + 1) % GiftEvery == 0 && !IsLast(package, level) && !IsForBeginners(package);

    /// <summary>The first level whose gift or crown is still to be won.</summary>
    public static Level? NextPrize(Package package) =>
        Array.Find(package.levels, level => !level.record.isClear && (HasGift(package, level) || IsLast(package, level)));

    public static bool IsReplaying(Package package) =>
        Array.Exists(package.levels, static level => level.record is { isClear: true, isReplaying: true });

    public static bool CanReplay(Package package) => package.record.isClear && !IsReplaying(package);

    public static void OpenFirstLevel(Package package)
    {
        if (package.levels[0].record.locked)
            Change(package.levels[..1], static record => record.locked = false);
    }

    /// <summary>Stars and crown stay. Whoever comes back to the package begins at its first level.</summary>
    public static void MarkForReplay(Package package)
    {
        Change(package.levels, static record => record.isReplaying = true);
        package.record.page = 0;
        package.SaveContext();
        if (!PackageShelves.IsLastPlayed(package))
            return;
        DataContainer.Data.options.record.quickLevelIndex = 0;
        DataContainer.Data.options.SaveContext();
    }

    public static void ClearAll(Package package)
    {
        Change(package.levels, static record => (record.isClear, record.isReplaying) = (true, false));
        package.record.isClear = true;
        package.SaveContext();
    }

    static void Change(Level[] levels, Action<Level.Record> change)
    {
        foreach (var level in levels)
        {
            change(level.record);
            level.SaveContext();
        }
        UnfinishedLevels.Forget(levels);
    }
}
