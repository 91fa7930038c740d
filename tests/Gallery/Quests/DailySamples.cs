/*
 * Shows the daily puzzle popups before, during and after play. The samples that need progress
 * start the store or the ads first, change the shared records in DataContainer and Director, and
 * show the popup last.
 */
using Cellora.Flow;
using Cellora.Quests;

namespace Cellora.Gallery;

static class DailySamples
{
    [Sample]
    static void DailyMenu(SteppedGame game)
    {
        game.StartStore();
        WinStars(80);
        Director.SetTodayDailyAheadCount("Daily1", 3);
        Director.SetTodayDailyAheadCount("Daily4", 1);
        Director.TodayBrainAheadCount = 2;
        PopupManager.Show("DailyPuzzlePopup");
    }

    [Sample]
    static void DailyMenuOfANewPlayer() => PopupManager.Show("DailyPuzzlePopup");

    [Sample]
    static void DailyLocked() => PopupManager.Show("DailyAssertPopup", DailyAssertPopupHandler.LockedHard);

    [Sample]
    static void DailySolved() => PopupManager.Show("DailyAssertPopup", DailyAssertPopupHandler.Cleared);

    [Sample]
    static void DailyStarsMissing() => PopupManager.Show("DailyUnLockPackagePopup");

    [Sample]
    static void DailyGift(SteppedGame game)
    {
        game.LoadVideo();
        Director.SetTodayDailyAheadCount("Daily3", 2);
        // The gift is reached by really solving a run of Daily3, and the time passed afterwards
        // lets the game react.
        game.Solve(game.OpenRun(new() { currentPackageName = "Daily3" }, "Daily3", "Daily3", "Daily3").Board);
        game.Pass(3);
    }

    [Sample]
    static void DailyGiftForAVideo(SteppedGame game) => OpenGift(game, DailyClearPopupHandler.Zone.STORE_REWARD);

    /// <summary>Marks so many levels as solved, from the first package on.</summary>
    public static void WinStars(int stars)
    {
        // Counts levels in catalogue order, solved or not: WinStars(80) marks the first 80, or
        // fewer if the catalogue is shorter.
        foreach (var level in DataContainer.Data.packages.SelectMany(package => package.levels).Take(stars))
            level.record.isClear = true;
    }

    static void OpenGift(SteppedGame game, DailyClearPopupHandler.Zone zone)
    {
        // The ads have to run before the popup opens, since StartShop waits for neither of them
        // afterwards.
        game.StartShop();
        PopupManager.Show(DailyClearPopupHandler.Name, zone);
        game.Pass(1.5f);
    }
}
