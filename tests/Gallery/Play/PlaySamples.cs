/*
 * Brings the play page, the tutorials and their popups into the states that the gallery shows.
 * Simple popups are opened directly, while the boards are reached through PlayHarness, which
 * starts the game if need be and plays by real input. Time often has to pass at the end, because
 * Solve returns in the very frame of the clear, before what follows it can appear.
 */
using Cellora.Play;

namespace Cellora.Gallery;

static class PlaySamples
{
    [Sample]
    static void PlayLevel(SteppedGame game)
    {
        // Levels count from 0, so this is the twelfth.
        var board = game.OpenLevel("Basic7", 11).Board;
        game.Lay(board, 0);
        game.Lay(board, 1);
    }

    [Sample]
    static void PlayHard(SteppedGame game) => game.OpenLevel(isHard: true, isRotate: false);

    [Sample]
    static void PlayRotate(SteppedGame game) => game.OpenLevel(isHard: false, isRotate: true);

    [Sample]
    static void PlaySolved(SteppedGame game)
    {
        // The game has to run before the record is marked, and the mark has to be there before the
        // level opens. OpenLevel finds the game running and does not start it again.
        game.StartForPlay();
        PlayHarness.Package("Novice").levels[3].record.isClear = true;
        game.OpenLevel("Novice", 3);
    }

    [Sample]
    static void PlayDaily(SteppedGame game) => game.OpenDailyRun();

    [Sample]
    static void PlayFreeOffer(SteppedGame game)
    {
        // The video has to be ready first, since the help that GetStuck plays for is offered in
        // return for one.
        game.LoadVideo();
        game.GetStuck(game.OpenLevel("Basic7", 11).Board);
        game.Pass(2);
    }

    [Sample]
    static void PlayTimeAttack(SteppedGame game)
    {
        game.Lay(game.OpenTimeAttack().Board, 0);
        // 45 steps of 0.3 seconds take 13.5 seconds off the clock.
        for (var frame = 0; frame < 45; frame++)
            game.Step(0.3f);
    }

    [Sample]
    static void PlayBrain(SteppedGame game) => game.Lay(game.OpenBrainRun().Board, 0);

    [Sample]
    static void PlayBrainClear(SteppedGame game)
    {
        game.Solve(game.OpenBrainRun().Board);
        // Waits for the text itself and not for a fixed time.
        game.StepUntil(() => Sight.Shows("Brain power!"));
    }

    [Sample]
    static void PlayClear(SteppedGame game)
    {
        game.Solve(game.OpenLevel("Basic7", 11).Board);
        game.Pass(3);
    }

    [Sample]
    static void PlayPackageClear(SteppedGame game)
    {
        game.StartForPlay();
        // The progress is set before the level is opened, so that solving this one completes the
        // package.
        MenuSamples.Progress("Novice", 19);
        game.Solve(game.OpenLevel("Novice", 19).Board);
        game.Pass(3);
    }

    [Sample]
    static void TutorialWelcome() => PopupManager.Show("TutorialPopup", true);

    /// <summary>
    /// With false the popup starts at the first level's board, which is also how OpenTutorial gets
    /// there.
    /// </summary>
    [Sample]
    static void TutorialFirstLevel() => PopupManager.Show("TutorialPopup", false);

    [Sample]
    static void TutorialSecondLevel(SteppedGame game)
    {
        game.OpenLevel();
        // Solves the tutorial's first board; the time after it brings on the second.
        game.Solve(game.OpenTutorial());
        game.Pass(1.2f);
    }

    [Sample]
    static void TutorialClear() => PopupManager.Show("TutorialClearPopup");

    [Sample]
    static void PlayExit() => PopupManager.Show("PlayExitPopup");

    [Sample]
    static void TimeAttackRetry() => PopupManager.Show("TimeAttackRetryPopup");

    [Sample]
    static void TimeAttackTutorial() => PopupManager.Show("TimeAttackTutorialPopup");

    [Sample]
    static void TimeAttackExit() => PopupManager.Show("TimeAttackExitPopup");

    [Sample]
    static void RotateTutorial(SteppedGame game)
    {
        PopupManager.Show("RotateTutorialPopup");
        game.Pass(2.35f);
    }

    [Sample]
    static void GiveHint(SteppedGame game)
    {
        game.StartForPlay();
        PopupManager.Show("GiveHintPopup", GiveHintPopupHandler.KIND.VIDEOAD_HINT2);
        game.Pass(1.5f);
    }

    [Sample]
    static void NoVideo() => PopupManager.Show("NoVideoPopup");
}
