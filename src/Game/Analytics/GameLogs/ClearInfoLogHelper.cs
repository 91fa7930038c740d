using System.Globalization;

namespace Cellora.Analytics;

/// <summary>What the play page tells of a level, put into the terms of a <see cref="ClearInfoLogger"/>.</summary>
[Guarded]
static class ClearInfoLogHelper
{
    static ClearInfoLogger? clearInfoLogger;

    static ClearInfoLogHelper() => App.Resetting += () => clearInfoLogger = null;

    /// <summary>A level that is still open goes unreported.</summary>
    public static void OnStartGame(string? level, int easyStep, int totalMove, bool isFirstPlay)
    {
        clearInfoLogger?.Close();
        clearInfoLogger = new();
        clearInfoLogger.SetDynamicDifficulty(easyStep.ToString(CultureInfo.InvariantCulture));
        clearInfoLogger.SetAssetBundleVersion("MASTER");
        LedgerwickStage.SetStageName(level);
        clearInfoLogger.StartProcessWith(previousStar: -1, isFirstPlay, totalMove, startMissionInfos: null);
    }

    public static void OnContinueGame(int addMove)
    {
        clearInfoLogger?.OnEarnMoveCount(addMove);
        clearInfoLogger?.OnContinue();
    }

    public static void OnEndGame(bool isSuccess, int moveCount, int totalMove, int score)
    {
        clearInfoLogger?.SetNarrowness(CalcNarrowness(moveCount, totalMove));
        if (isSuccess)
            clearInfoLogger?.FinishProcessWith(WinInfo.WIN, currentStar: 1, totalMove - moveCount, finishMissionInfos: null,
                score);
        else
            clearInfoLogger?.FinishProcessWith(WinInfo.FAIL, currentStar: 0, leftMove: 0, finishMissionInfos: null, endScore: 0);
        clearInfoLogger = null;
    }

    /// <summary>Only for the beginning of a pause.</summary>
    public static void OnApplicationPause(int leftMove, int totalMove, int score, int restPieceCount)
    {
        clearInfoLogger?.SetNarrowness(CalcNarrowness(leftMove, totalMove));
        clearInfoLogger?.PauseProcessWith(currentStar: 0, leftMove, [new("restPiece", restPieceCount)], score);
    }

    /// <summary>The share of the moves that was used. What is rounded, to whole percent, is the share that is left.</summary>
    public static float CalcNarrowness(int moveCount, int totalMove) =>
        totalMove == 0 ? 0 : 1 - MathF.Round((float)(totalMove - moveCount) / totalMove * 100) / 100;
}
