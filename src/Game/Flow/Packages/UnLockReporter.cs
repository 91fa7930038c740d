using System.Globalization;
using Cellora.Data;

namespace Cellora.Flow;

/// <summary>Tells whether the player has done what a locked package asks for.</summary>
static class UnLockReporter
{
    public const string PackageClear = "packageClear";
    public const string Star = "star";

    static UnLockReporter() => App.Resetting += static () => StarCount = 0;

    /// <summary>Counting walks every level, so whoever is about to ask counts once and leaves the sum here.</summary>
    public static int StarCount { get; set; }

    [Guarded]
    public static bool IsSatisfy(Package package) => package.unLockCondition switch
    {
        PackageClear => PackageToClear(package)?.record.isClear == true,
        Star => StarCount >= StarsToCollect(package),
        _ => false,
    };

    /// <summary>The package that the target names, if there is one.</summary>
    public static Package? PackageToClear(Package package) =>
        Array.Find(DataContainer.Data.packages, other => other.name == package.unLockTarget);

    /// <summary>The stars that open the package; nothing when stars don't.</summary>
    public static int? StarsToCollect(Package package) =>
        package.unLockCondition == Star && int.TryParse(package.unLockTarget ?? "0", CultureInfo.InvariantCulture, out var stars)
            ? stars
            : null;
}
