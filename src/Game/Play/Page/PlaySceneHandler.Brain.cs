namespace Cellora.Play;

// In the brain mode a walker goes one step for each block on the board.
partial class PlaySceneHandler
{
    void ResetBrainBar()
    {
        if (!run.isBrain)
            return;
        brainProgressBar.ResetProgress(CurrentLevel.blockcount);
        StepBrainBar(); // the board may be one that was left
    }

    /// <summary>
    /// Counts the blocks, not the moves: a popup can send a block home without one. Only a clear reaches the star.
    /// </summary>
    void StepBrainBar(bool exact = false)
    {
        if (!run.isBrain || brainCurtainObj.Active)
            return;
        var (bar, laid) = (brainProgressBar, puzzleCtrl.boxRootWidgets.Count(static block => block.isSet));
        var way = (onStateClear ? bar.LastMark : Math.Min(laid, bar.LastMark - 1)) - bar.Destination;
        for (var step = 0; step < Math.Abs(way); step++)
            bar.DoStep(way > 0, exact);
    }
}
