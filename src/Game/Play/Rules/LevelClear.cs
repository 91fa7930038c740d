using Cellora.Flow;

namespace Cellora.Play;

/// <summary>The clear of a level of a package, and all that it leads to.</summary>
sealed class LevelClear
{
    const int ReviewFrom = 36;
    const int DataSyncFrom = 50;

    readonly Data.Root root;
    readonly Data.Package package;
    readonly Data.Level level;

    LevelClear(Data.Root root) => (this.root, package, level) = (root, root.currentPackage!, root.currentLevel!);

    public bool IsFirstClear { get; private set; }

    /// <summary>This very clear has finished the package.</summary>
    public bool IsPackageClear { get; private set; }

    /// <summary>The names of the packages that it opened, as one text.</summary>
    public string UnlockedPackages { get; private set; } = "";

    public bool UnlocksRotate { get; private set; }

    public bool UnlocksDaily { get; private set; }

    /// <summary>Coins come in the place of the usual praise.</summary>
    public bool HasReward => IsFirstClear && IsRoundLevel;

    public bool MayAskForReview => IsRoundLevel && level.num >= ReviewFrom
        && root.tutorialdata.record is { isOpendReview: false, isOpendReviewMail: false };

    public bool MayOfferDataSync => level.num + 1 >= DataSyncFrom;

    /// <summary>A beginner is not bothered with offers.</summary>
    public bool IsBeginner => LevelProgress.IsForBeginners(package);

    bool IsLastLevel => LevelProgress.IsLast(package, level);

    bool IsRoundLevel => LevelProgress.HasGift(package, level);

    /// <summary>
    /// Clears the catalogue's current level. All goes to the disk in one write: a game that is stopped must not keep the star and
    /// lose what it opens.
    /// </summary>
    public static LevelClear Save(Data.Root root, float playTime, int moveCount)
    {
        var clear = new LevelClear(root);
        SaveMarker.Around("PlaySceneHandler.OnClear", () =>
        {
            clear.KeepLevel(playTime, moveCount);
            clear.KeepPackage(); // first, for other packages wait for this one
            var stars = root.StarCount();
            clear.UnlockPackages(stars);
            clear.UnlockModes(stars);
        });
        return clear;
    }

    void KeepLevel(float playTime, int moveCount)
    {
        var record = level.record;
        var wasDone = LevelProgress.IsDone(level);
        IsFirstClear = !record.isClear;
        (record.isClear, record.isReplaying) = (true, false);
        (record.playTime, record.moveCount) = (Math.Min(record.playTime, playTime), Math.Min(record.moveCount, moveCount));
        level.SaveContext();
        UnfinishedLevels.Forget(level);
        if (IsLastLevel)
            return;
        var next = package.levels[level.num + 1];
        next.record.locked = false;
        next.SaveContext();
        if (!wasDone) // the next one may stand on another page, and the game be closed before it is begun
            package.record.page = next.num / LevelGrid.Capacity;
    }

    void KeepPackage()
    {
        IsPackageClear = IsLastLevel && !package.record.isClear;
        package.record.isClear |= IsPackageClear;
        package.SaveContext();
    }

    void UnlockPackages(int stars)
    {
        UnLockReporter.StarCount = stars;
        var opened = Array.FindAll(root.packages, static other =>
            PlannerBuild.Includes(other.updateNumber) && other.record.isLocked && UnLockReporter.IsSatisfy(other));
        foreach (var other in opened)
        {
            (other.record.isLocked, other.record.isNewUnlock) = (false, true);
            other.SaveContext();
        }
        UnlockedPackages = string.Join(", ", opened.Select(static other => other.display));
    }

    void UnlockModes(int stars)
    {
        var user = root.userdata.record;
        UnlocksRotate = user.isRotateLocked && stars >= Director.RotateUnlockCount;
        UnlocksDaily = user.isDailyLocked && stars >= Director.DailyUnlockCount;
        user.isRotateLocked &= !UnlocksRotate;
        user.isDailyLocked &= !UnlocksDaily;
        root.userdata.SaveContext();
    }
}
