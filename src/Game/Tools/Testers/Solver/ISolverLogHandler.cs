namespace Cellora.Tools;

/// <summary>Takes the results of a run in the place of the sheet.</summary>
interface ISolverLogHandler
{
    void OnEndGame(IBaseSheetData result);
}
