namespace Cellora.Tools;

/// <summary>The game's own handler, and the end of the unattended run when it stops.</summary>
sealed class VaneSolverHandler(VaneSolverEnvironmentArgumentHandler argumentHandler, ISolverHandler internalHandler)
    : ISolverHandler
{
    public int GetLastLevelIndex() => internalHandler.GetLastLevelIndex();

    public void StartLevel(int levelIndex) => internalHandler.StartLevel(levelIndex);

    public void StartSolver() => internalHandler.StartSolver();

    public string GetGoogleSheetId() => internalHandler.GetGoogleSheetId();

    public void StopSolver()
    {
        internalHandler.StopSolver();
        argumentHandler.OnStopSolver();
    }
}
