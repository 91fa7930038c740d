/*
 * Clears the stored locks on packages and on the rotate and daily modes, going by the items owned
 * and the star count. SyncPackage walks through the locked packages that this build includes and
 * leaves the choice of reason to Sync, while SyncModes judges the two modes by itself. Only
 * records that are still locked are touched and nothing here locks one again, so both can be
 * called repeatedly.
 */
using Cellora.Data;
using Cellora.Store;

namespace Cellora.Flow;

/// <summary>Opens the packages and modes that the player has earned or bought, here or on another device.</summary>
[Guarded]
static class TitleUnlocks
{
    const string PackageWriter = "IntroSceneHandler.SyncPackage";

    public static void SyncPackage()
    {
        // Set before the loop, because Sync puts its question about conditions to the same
        // UnLockReporter.
        UnLockReporter.StarCount = DataContainer.Data.StarCount();
        foreach (var package in DataContainer.Data.packages)
            if (package.record.isLocked && PlannerBuild.Includes(package.updateNumber))
                Sync(package);
    }

    public static void SyncModes()
    {
        var (userdata, stars) = (DataContainer.Data.userdata, DataContainer.Data.StarCount());
        // Either the bought item or enough stars will do here; the daily mode below opens by stars
        // alone.
        if (userdata.record.isRotateLocked && (Owns(ItemIds.RotateMode) || stars >= Director.RotateUnlockCount))
            userdata.SaveMarked("IntroSceneHandler.SetSubBtn1", static user => user.isRotateLocked = false);
        if (userdata.record.isDailyLocked && stars >= Director.DailyUnlockCount)
            userdata.SaveMarked("IntroSceneHandler.SetSubBtn2", static user => user.isDailyLocked = false);
    }

    /// <summary>Only what was earned is marked as news.</summary>
    static void Sync(Package package)
    {
        // The first match wins, and its digit ends the writer's name. A package whose iap item
        // isn't owned falls through to its condition, and opens as "3" if it has none.
        if (Owns(ItemIds.UnlockAllPackages))
            package.SaveMarked(PackageWriter + "1", Unlock);
        else if (package.iap is { } id && LedgerwickContext.Instance?.GetInventoryItemByID(id) is not null && Owns(id))
            package.SaveMarked(PackageWriter + "2", Unlock);
        else if (package.unLockCondition is null)
            package.SaveMarked(PackageWriter + "3", Unlock);
        else if (UnLockReporter.IsSatisfy(package))
            package.SaveMarked(PackageWriter + "4", static record => (record.isLocked, record.isNewUnlock) = (false, true));
    }

    static void Unlock(Package.Record record) => record.isLocked = false;

    static bool Owns(string id) => Wallet.GetItemCount(id) > 0;
}
