namespace Cellora.Tools;

/// <summary>The game's side of the solver. It reports each attempt to <see cref="SolverManager.OnLevelFinished"/>.</summary>
interface ISolverHandler
{
    int GetLastLevelIndex();

    void StartLevel(int levelIndex);

    /// <summary>Lets the automatic player begin on that level.</summary>
    void StartSolver();

    /// <summary>The whole run is over.</summary>
    void StopSolver();

    string GetGoogleSheetId();
}
