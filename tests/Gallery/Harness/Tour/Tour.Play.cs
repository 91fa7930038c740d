/*
 * Stages that solve boards, and the steps they share. A board is always awaited by AtBoard before
 * Solve drags its blocks, and SolveAndGoOn then follows the popup of a cleared level back to the
 * title page. Levels are marked as not cleared before they are played, since SetOut marks many as
 * cleared.
 */
using Cellora.Flow;
using Cellora.Play;
using static Cellora.Gallery.TourHand;

namespace Cellora.Gallery;

// Every kind of board.
partial class Tour
{
    static PuzzleCtrl Board => PlaySceneHandler.Instance!.Board;

    async Task PlayDailyModes()
    {
        const int boardsOfARun = 3;
        foreach (var mode in (string[])["Easy", "Brain", "Time attack"])
        {
            await Visit("Daily", mode);
            for (var board = 0; board < boardsOfARun; board++)
                await SolveBoard();
            await Until(static () => PopupManager.CurrentPopup is Quests.DailyClearPopupHandler);
            await Visit("OK");
            await BackToTitle();
        }
    }

    async Task PlayTutorial()
    {
        await Visit("Settings");
        await Open("TutorialPopup", false);
        // Board needs a play scene, but this board comes with a popup, so it is found by its flag.
        await Solve(Scenes.FindAll<PuzzleCtrl>().Find(static board => board.isTutorial)!);
        await Until(static () => Sight.Shows("tricky level"));
    }

    /// <summary>A plain level that is reached through the pages, one with turns, and a hard one.</summary>
    async Task PlayLevels()
    {
        var package = PackageShelves.Basic[0];
        package.levels[0].record.isClear = false;
        await Visit("Play");
        await BackUntil(static () => PopupManager.CurrentPopup is null);
        await Visit(package.display, "01");
        await AtBoard();
        await Visit("hint");
        await SolveAndGoOn();
        await PlayFirst(static level => level.isRotate);
        await PlayFirst(static level => level.isFake, "remover");
    }

    async Task PlayFirst(Func<Data.Level, bool> isWanted, params string[] helps)
    {
        // A match in the last place does not count, so there is a level after the chosen one. Of
        // 20 levels with matches at index 4 and 19, the one at 4 is played; with a match only at
        // 19, the package is passed over.
        var package = PackageShelves.Released.First(package => package.levels[..^1].Any(isWanted));
        var level = package.levels.First(isWanted);
        level.record.isClear = false;
        PlayHarness.SetLast(package, Array.IndexOf(package.levels, level));
        await Visit("Continue");
        await AtBoard();
        await Visit(helps);
        await SolveAndGoOn();
    }

    async Task SolveAndGoOn()
    {
        await SolveBoard();
        await Until(static () => PopupManager.CurrentPopup is not null);
        await Look();
        await Click("Next");
        await BackToTitle();
    }

    async Task SolveBoard()
    {
        await AtBoard();
        await Look();
        await Solve(Board);
    }

    /// <summary>
    /// The pattern comes first, so Board is not read while there is no play scene.
    /// </summary>
    static Task AtBoard() => Until(static () => PlaySceneHandler.Instance is { IsPlayerAtBoard: true } && Board.RestCount() == 0);
}
