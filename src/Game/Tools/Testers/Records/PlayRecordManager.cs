namespace Cellora.Tools;

/// <summary>While it records, writes each level that a tester finishes by hand as a row of a sheet.</summary>
sealed class PlayRecordManager : Singleton<PlayRecordManager>
{
    /// <summary>Below the header.</summary>
    const int FirstRow = 2;

    IPlayRecordHandler? playRecordHandler;
    SolverResultLogger? solverResultLogger;
    int recordRow;

    public bool IsActive { get; private set; }

    public IBaseSheetData? SheetHeader { get; set; }

    public void SetPlayRecordHandler(IPlayRecordHandler handler) => playRecordHandler = handler;

    public void StartRecord(string sheetName)
    {
        (recordRow, IsActive) = (FirstRow, true);
        CreateLogger(sheetName, SheetHeader).Forget();
    }

    public async Task CreateLogger(string sheetName, IBaseSheetData? header)
    {
        solverResultLogger = new(playRecordHandler!.GetGoogleSheetId());
        await solverResultLogger.Create(sheetName, header);
    }

    /// <summary>Takes its row at once: the next result may come before this one is written.</summary>
    public Task SendLog(IBaseSheetData result) =>
        IsActive && solverResultLogger is { } logger ? logger.SetRow(recordRow++, 1, result) : Task.CompletedTask;

    public void StopRecord() => (solverResultLogger, IsActive) = (null, false);
}
