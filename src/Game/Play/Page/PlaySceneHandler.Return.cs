using Cellora.CloudSave;

namespace Cellora.Play;

// A phone keeps the game for a player who goes away. At a desk they close the window, and find the level again as they left it.
partial class PlaySceneHandler
{
    /// <summary>
    /// The level that comes back if the game ends now. A time attack doesn't, nor does what was left or given up.
    /// </summary>
    Data.Level? unfinished;

    /// <summary>For whoever takes the player off the page without a question: the level waits for them as it is.</summary>
    public static void PutBoardAside()
    {
        if (Instance is not { } page)
            return;
        page.KeepBoard();
        page.unfinished = null;
    }

    /// <summary>Goes on where the game was closed in the middle of this level.</summary>
    bool TakeUpBoard()
    {
        GoOnWithBoard();
        if (unfinished is null || UnfinishedLevels.Find(unfinished) is not { } left)
            return false;
        ShowBoard(isClearPosition: false);
        if (!puzzleCtrl.Resume(left.Board))
            return false;
        (hasPaid, removeCount) = (left.HasPaid, left.Removers);
        return true;
    }

    void KeepBoard()
    {
        if (unfinished is not null && NeedsHelp)
            UnfinishedLevels.Keep(unfinished, puzzleCtrl.State, hasPaid, removeCount, run.isDaily);
    }

    void ForgetBoard()
    {
        if (unfinished is not null)
            UnfinishedLevels.Forget(unfinished);
        unfinished = null;
    }

    /// <summary>
    /// Another copy of the progress may have come. It spares what was kept of its open levels, such as paid help. Any other level is
    /// no part of it, until the player goes on there.
    /// </summary>
    void SettleBoard(SyncResult result, ResolveDataConflictResult choice)
    {
        if (result == SyncResult.Success && choice == ResolveDataConflictResult.SelectServer
            && unfinished is not null && UnfinishedLevels.Find(unfinished) is null)
            unfinished = null;
    }

    void GoOnWithBoard() =>
        unfinished = run is { isTimeAttack: false, isSolver: false, isTrial: false } ? CurrentLevel : null;
}
