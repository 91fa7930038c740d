using Cellora.Data;

namespace Cellora.Flow;

/// <summary>Which packages the page lists, in the order of the catalogue.</summary>
static class PackageShelves
{
    public static IEnumerable<Package> Released =>
        DataContainer.Data.packages.Where(static package => !package.isDaily && PlannerBuild.Includes(package.updateNumber));

    public static Package[] Basic => [.. Released.Where(static package => !IsSold(package) && !package.isRotateMode)];

    public static Package[] Rotate => [.. Released.Where(static package => !IsSold(package) && package.isRotateMode)];

    public static Package[] Premium => [.. Released.Where(static package => IsSold(package) && !package.isRotateMode)];

    public static bool IsSold(Package package) => !string.IsNullOrEmpty(package.iap);

    /// <summary>Nothing is sold to the players of a school.</summary>
    public static bool CanBeBought(Package package) => IsSold(package) && !Profile.IsEduUser;

    public static bool MayEnter(Package package) => !package.record.isLocked || Profile.IsEnableCheat;

    /// <summary>The popup that tells how a locked package opens, and sells it if it can.</summary>
    public static string LockPopupOf(Package package) => CanBeBought(package) ? "IapUnLockPackagePopup" : "UnLockPackagePopup";

    public static bool IsLastPlayed(Package package) => package.name == DataContainer.Data.options.record.quickPackageName;

    /// <summary>Where to go on: in the package last played, or else in the first open one that has levels left.</summary>
    public static Package? NextToPlay(IEnumerable<Package> shelf)
    {
        var unfinished = shelf.Where(static package => package.record is { isLocked: false, isClear: false }).ToList();
        return unfinished.Find(IsLastPlayed) ?? unfinished.FirstOrDefault();
    }
}
