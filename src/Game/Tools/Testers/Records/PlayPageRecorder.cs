using Cellora.Play;

namespace Cellora.Tools;

/// <summary>Hands the clears of the play page to the play records, unless they are the solver's.</summary>
sealed class PlayPageRecorder : IPlayRecordHandler
{
    /// <summary>Resets of the board since the last clear.</summary>
    int retries;

    public string GetGoogleSheetId() => PlatformContext.ConfigurationTable.sheet_id;

    public void OnEntered(IHandler screen)
    {
        if (screen is not PlaySceneHandler page)
            return;
        retries = 0;
        page.Board.onPuzzleClear += OnClear;
        BoardEvents.Retried += OnRetried;
    }

    public void OnLeaving(IHandler screen)
    {
        if (screen is not PlaySceneHandler page)
            return;
        page.Board.onPuzzleClear -= OnClear;
        BoardEvents.Retried -= OnRetried;
    }

    void OnRetried() => retries++;

    /// <summary>A hand has no limit: the moves that were needed stand in the place of the allowed ones.</summary>
    void OnClear(float playTime, int moveCount)
    {
        if (PlayRecordManager.Instance.IsActive && !SolverManager.Instance.IsActive)
            PlayRecordManager.Instance.SendLog(new SolverResult
            {
                LevelIndex = LevelNumbers.Of(DataContainer.Data.currentLevel),
                EndResult = nameof(Match3GameEndReason.WIN),
                RetryCount = retries,
                InitialMoveCount = PlaySceneHandler.Instance!.Board.boxHintRootWidgets.Count,
                UsedMoveCount = moveCount,
            }).Forget();
        retries = 0;
    }
}
