/*
 * Holds one package's state on its way between the game's record and JSON;
 * PackageLevelDataConverter fills it and applies it.
 */
namespace Cellora.CloudSave;

/// <summary>A package's record, and of its levels only how many are cleared. "==" compares just that count.</summary>
sealed class PackageLevelData : DataObjectBase
{
    public bool isClear;
    public int page;
    public bool isLocked;
    public bool isAchieveRegist;
    public bool isNewUnlock;
    public bool isClearAnimation;
    public bool isUnlockAnimation;
    public bool isNew;
    public int clearCount;

    public static bool operator ==(PackageLevelData? a, PackageLevelData? b) => a is not null && a.clearCount == b?.clearCount;

    public static bool operator !=(PackageLevelData? a, PackageLevelData? b) => !(a == b);

    public override string? ToJsonStr() => SimpleJsonConverter.Serialize(this);

    /// <summary>
    /// Either lead is enough, so two copies can each be ahead: 5 cleared but locked against 3
    /// cleared and open.
    /// </summary>
    public override bool IsAheadOf(DataObjectBase other) =>
        other is PackageLevelData theirs && (clearCount > theirs.clearCount || (!isLocked && theirs.isLocked));

    /// <summary>
    /// Unlike "==", this is identity: two copies with equal counts are not Equals.
    /// </summary>
    public override bool Equals(object? other) => ReferenceEquals(this, other);

    public override int GetHashCode() => 0;
}
