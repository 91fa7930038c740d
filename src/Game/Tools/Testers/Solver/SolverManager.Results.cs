namespace Cellora.Tools;

// Where the results go: to the log handler if there is one, else into the run's sheet.
partial class SolverManager
{
    /// <summary>Below the header.</summary>
    const int FirstRow = 2;

    ISolverLogHandler? solverLogHandler;
    SolverResultLogger? solverResultLogger;
    int logRow;

    public IBaseSheetData? SheetHeader { get; set; }

    /// <summary>From 2 on, the results of so many levels are written in one request.</summary>
    public int SendLogLevelCount { get; set; } = 1;

    /// <summary>Results that wait for their block to fill.</summary>
    public List<IBaseSheetData> LogDataList { get; } = [];

    bool IsReachedLogLevel => LogDataList.Count == SendLogLevelCount * SolverSetting.playCount
        || CurrentLevelIndex == levels[^1] && CurrentPlayCount == SolverSetting.playCount;

    public void SetSolverLogHandler(ISolverLogHandler? logHandler) => solverLogHandler = logHandler;

    void CreateLogger()
    {
        (solverResultLogger, logRow) = (null, FirstRow);
        if (string.IsNullOrWhiteSpace(SolverSetting.sheetName))
        {
            Log.Info("No logs are sent unless a sheet name is entered.");
            return;
        }
        solverResultLogger = new(solverHandler!.GetGoogleSheetId());
        solverResultLogger.Create(SolverSetting.sheetName, SheetHeader).Forget();
    }

    void SendLog(IBaseSheetData result)
    {
        if (solverLogHandler is not null)
            solverLogHandler.OnEndGame(result);
        else if (solverResultLogger is not null)
            SendLogToGoogleSheet(solverResultLogger, result);
    }

    void SendLogToGoogleSheet(SolverResultLogger logger, IBaseSheetData result)
    {
        if (SendLogLevelCount < 2)
        {
            logger.SetRow(logRow++, 1, result).Forget();
            return;
        }
        LogDataList.Add(result);
        if (IsReachedLogLevel)
            SendBlock();
    }

    void SendBlock()
    {
        if (LogDataList.Count == 0)
            return;
        solverResultLogger?.SetRange(logRow, 1, [.. LogDataList]).Forget();
        logRow += LogDataList.Count;
        LogDataList.Clear();
    }
}
