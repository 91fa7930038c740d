/*
 * Opens the package and level pages with made-up progress. OpenPackages and OpenLevels start the
 * game if needed, write the progress into the package records and only then change the page. A
 * sample that needs another date must set it and start the game first, because StartOutOfSeason
 * leaves the date of a running game alone.
 */
using Cellora.Flow;

namespace Cellora.Gallery;

static class MenuSamples
{
    /// <summary>Boots the game on a day without a season, unless it is running.</summary>
    public static void StartOutOfSeason(this SteppedGame game)
    {
        // A Director in the scenes means that the game is running, perhaps on a date that a sample
        // has chosen.
        if (Scenes.Find<Director>() is null)
            game.Time.Set(new DateTime(2027, 9, 15));
        game.StartForPlay();
    }

    /// <summary>Opens a shipped package and solves its first levels, as playing them would.</summary>
    public static Data.Package Progress(string name, int solved)
    {
        // The changes go into this package's own records, and it is returned so that callers can
        // set more on it.
        var package = PlayHarness.Package(name);
        (package.record.isLocked, package.record.isClear) = (false, solved == package.levels.Length);
        // With 11 solved, the level with num 10 is clear, 11 is open but not clear, and 12 is
        // locked.
        foreach (var level in package.levels)
            (level.record.locked, level.record.isClear) = (level.num > solved, level.num < solved);
        return package;
    }

    [Sample]
    static void Packages(SteppedGame game) => OpenPackages(game, isRotate: false);

    [Sample]
    static void PackagesOnSale(SteppedGame game)
    {
        Director.NeedChangePremiumPage = true;
        OpenPackages(game, isRotate: false);
    }

    [Sample]
    static void PackagesToRotate(SteppedGame game) => OpenPackages(game, isRotate: true);

    [Sample]
    static void PackagesInSeason(SteppedGame game)
    {
        // Comes before OpenPackages, which would otherwise start the game on its September day.
        game.Time.Set(new DateTime(2027, 12, 24));
        game.StartForPlay();
        OpenPackages(game, isRotate: false);
    }

    [Sample]
    static void LockedPackage(SteppedGame game)
    {
        Packages(game);
        game.Click("Long shore");
    }

    [Sample]
    static void Levels(SteppedGame game) => OpenLevels(game, "Basic2", 11);

    [Sample]
    static void LevelsOfLongPackage(SteppedGame game) => OpenLevels(game, "ExpertB", 34);

    [Sample]
    static void LevelsAllSolved(SteppedGame game) => OpenLevels(game, "ColorB", 26);

    [Sample]
    static void LevelsReplayed(SteppedGame game)
    {
        // Goes one click further than ReplayConfirmation, which itself goes one further than
        // ReplayQuestion.
        LevelsAllSolved(game);
        game.Click("Replay all");
        game.Click("OK");
        game.Click("Start over");
    }

    [Sample]
    static void LevelsWithBundles(SteppedGame game)
    {
        // Must come first: it fixes the Saturday and starts the game before the page opens.
        OfferBundles(game);
        LevelsOfLongPackage(game);
    }

    [Sample]
    static void PackagesWithBundle(SteppedGame game)
    {
        OfferBundles(game);
        Packages(game);
    }

    [Sample]
    static void ReplayQuestion(SteppedGame game)
    {
        LevelsAllSolved(game);
        game.Click("Replay all");
    }

    [Sample]
    static void ReplayConfirmation(SteppedGame game)
    {
        ReplayQuestion(game);
        game.Click("OK");
    }

    /// <summary>A Saturday, and some levels played.</summary>
    static void OfferBundles(SteppedGame game)
    {
        game.Time.Set(new DateTime(2027, 9, 18, 12, 0, 0));
        game.StartForPlay();
        Director.PlayCount = 10;
    }

    static void OpenPackages(SteppedGame game, bool isRotate)
    {
        game.StartOutOfSeason();
        Progress("Novice", 20);
        // Progress returns the package, so one call both sets its levels and names it as the quick
        // package.
        DataContainer.Data.options.record.quickPackageName = Progress("Basic2", 11).name;
        Progress("ColorA", 4);
        Progress("Basic4", 0).record.isNewUnlock = true;
        Progress("SummerA", 3);
        Progress("RotateA", 7);
        PageManager.ChangeImmediate(PackageSceneHandler.PageName, isRotate);
    }

    static void OpenLevels(SteppedGame game, string name, int solved)
    {
        game.StartOutOfSeason();
        // The level page gets no package as an argument, so the current one is set before the
        // change. The remainder sends a fully solved package to page 0: 26 % 26 is 0.
        var package = DataContainer.Data.currentPackage = Progress(name, solved);
        package.record.page = solved % package.levels.Length / LevelGrid.Capacity;
        PageManager.ChangeImmediate(LevelSceneHandler.PageName);
    }
}
