namespace Cellora.CloudSave;

[Guarded]
[SendInterface(typeof(DataConverterBase))]
sealed class PackageLevelDataConverter : DataConverterBase
{
    public override string Key => SnapshotKeys.Package;

    public override bool IsReadyToSync => true;

    static Data.Package[] Packages => DataContainer.Data.packages;

    public override int[] GetAllClientDataIndices() => [.. Enumerable.Range(0, Packages.Length)];

    public override DataObjectBase? LoadFromClient(int index)
    {
        var record = Packages[index].record;
        return new PackageLevelData
        {
            isClear = record.isClear,
            page = record.page,
            isLocked = record.isLocked,
            isAchieveRegist = record.isAchieveRegist,
            isNewUnlock = record.isNewUnlock,
            isClearAnimation = record.isClearAnimation,
            isUnlockAnimation = record.isUnlockAnimation,
            isNew = record.isNew,
            clearCount = Packages[index].ClearCount(-1),
        };
    }

    public override DataObjectBase? LoadFromJsonStr(string jsonStr) => SimpleJsonConverter.Deserialize<PackageLevelData>(jsonStr);

    public override bool SaveToClient(DataObjectBase data)
    {
        var saved = (PackageLevelData)data;
        if (Packages.ElementAtOrDefault(saved.Index) is not { } package) // a newer game's: no reason to refuse all the others
        {
            R7NLogger.LogWarning($"The catalogue has no package for {saved.Key}.");
            return true;
        }

        var record = package.record;
        (record.isClear, record.page, record.isLocked) = (saved.isClear, saved.page, saved.isLocked);
        record.isNew &= saved.isNew; // or an older game's copy would mark what the player has long known
        (record.isAchieveRegist, record.isNewUnlock) = (saved.isAchieveRegist, saved.isNewUnlock);
        (record.isClearAnimation, record.isUnlockAnimation) = (saved.isClearAnimation, saved.isUnlockAnimation);
        ForgetBoards(package, saved);
        foreach (var (at, level) in package.levels.Index())
            SaveLevel(level, isClear: at < saved.clearCount, isLocked: at > saved.clearCount, mayReplay: saved.isClear);
        package.SaveContext();
        return true;
    }

    public override Action? PrepareUndo() => static () =>
    {
        foreach (var package in Packages)
        {
            package.LoadContext();
            Array.ForEach(package.levels, static level => level.LoadContext());
        }
    };

    /// <summary>
    /// Of the levels that the copy closes, and of those that the player has solved elsewhere. Whoever comes back to this game finds
    /// the others as they left them, with the help they have paid for. Daily puzzles are neither open nor solved in the records.
    /// </summary>
    [NonTryCatchable]
    static void ForgetBoards(Data.Package package, PackageLevelData saved)
    {
        if (!package.isDaily)
            UnfinishedLevels.Forget([.. package.levels.Where((level, at) =>
                saved.isLocked || at > saved.clearCount || (at < saved.clearCount && !level.record.isClear))]);
    }

    /// <summary>Most of the thousands of levels were never played, and need no stored record.</summary>
    /// <param name="mayReplay">Only a solved package is played again: in any other one that would hide what is left to solve.</param>
    [NonTryCatchable]
    static void SaveLevel(Data.Level level, bool isClear, bool isLocked, bool mayReplay)
    {
        if (isLocked && level.record is { locked: true, isClear: false, isReplaying: false })
            return;
        (level.record.isClear, level.record.locked) = (isClear, isLocked);
        level.record.isReplaying &= isClear && mayReplay;
        level.SaveContext();
    }
}
