namespace Cellora.Data;

/// <summary>A pack of levels that unlocks as a whole.</summary>
sealed partial class Package : ContextHolder<Package.Record>
{
    public string? author;

    /// <summary>Identifies the package: quests, unlock conditions and record keys refer to it.</summary>
    public string name = null!;
    public string display = null!;
    public string? desc;

    /// <summary>"packageClear" or "star"; without one, only a purchase or an offer unlocks the package.</summary>
    public string? unLockCondition;

    /// <summary>The package to clear, or the number of stars.</summary>
    public string? unLockTarget;
    public string? iap;
    public string? achieveKey;
    public bool isRotateMode;

    /// <summary>The content update that brings the package; -1 lists it always.</summary>
    public int updateNumber = -1;
    public bool isDaily;
    public Level[] levels = [];

    /// <summary>Cleared levels among the first ones; -1 counts all.</summary>
    public int ClearCount(int lastIndex)
    {
        var count = 0;
        foreach (var level in levels.AsSpan(0, lastIndex == -1 ? levels.Length : lastIndex))
            if (level.record.isClear)
                count++;
        return count;
    }

    public int OpenCount() => levels.Count(level => !level.record.locked);

    public sealed class Record
    {
        public bool isClear;

        /// <summary>The page of the level list that holds the level last started.</summary>
        public int page;
        public bool isLocked = true;
        public bool isAchieveRegist;

        /// <summary>Unlocked and not yet opened.</summary>
        public bool isNewUnlock;
        public bool isClearAnimation;
        public bool isUnlockAnimation;

        /// <summary>An update has brought it, and the player has not opened it yet.</summary>
        public bool isNew = true;
    }
}
