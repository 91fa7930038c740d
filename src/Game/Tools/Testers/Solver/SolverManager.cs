namespace Cellora.Tools;

/// <summary>
/// Has a list of levels played, each so many times, and passes every result on. How to play is the handler's matter.
/// </summary>
sealed partial class SolverManager : Singleton<SolverManager>
{
    ISolverHandler? solverHandler;
    List<int> levels = [];
    int levelOrder;

    public SolverSetting SolverSetting { get; private set; } = new("", "", false, 0, false, 1, 1);

    public bool IsActive { get; private set; }

    /// <summary>The attempts at the current level that are finished.</summary>
    public int CurrentPlayCount { get; private set; }

    /// <summary>Only while the list has levels.</summary>
    public int CurrentLevelIndex => levels[Math.Min(levelOrder, levels.Count - 1)];

    public int TotalLevelCount => levels.Count;

    /// <summary>The list may hold numbers that no level has.</summary>
    public bool HasLevel => GetLastLevelIndex() is var last && levels.Exists(level => level >= 1 && level <= last);

    public void SetSolverHandler(ISolverHandler? handler) => solverHandler = handler;

    public int GetLastLevelIndex() => solverHandler?.GetLastLevelIndex() ?? -1;

    public void StartSolver(SolverSetting solverSetting)
    {
        if (solverHandler is null)
        {
            NativeInterface.ShowAlert("Error", "Require ISolverHandler", "OK", null);
            return;
        }
        InitializeSolver(solverSetting);
        StartSolver();
    }

    public void InitializeSolver(SolverSetting solverSetting)
    {
        SendBlock(); // of a run that this one replaces
        SolverSetting = solverSetting;
        CreateLevels();
        IsActive = true;
        CreateLogger();
    }

    /// <summary>The next attempt, or the end of the run.</summary>
    public void StartSolver()
    {
        if (levelOrder >= levels.Count)
        {
            StopSolver();
            return;
        }
        solverHandler!.StartLevel(CurrentLevelIndex);
        solverHandler.StartSolver();
    }

    public void StopSolver()
    {
        IsActive = false;
        SendBlock();
        solverHandler?.StopSolver();
    }

    public void OnLevelFinished(bool isCleared, IBaseSheetData result)
    {
        if (!IsActive)
            return;
        JustFinishLevel(isCleared, result);
        var run = levels;
        TaskManager.DoNextFrame(() =>
        {
            if (IsActive && levels == run) // neither stopped nor replaced meanwhile
                StartSolver();
        });
    }

    /// <summary>Counts an attempt, and leaves it to the caller to start the next.</summary>
    public void JustFinishLevel(bool isCleared, IBaseSheetData result)
    {
        if (!IsActive)
            return;
        Log.Info($"<color=lime>OnLevelFinished: {isCleared}</color>");
        CurrentPlayCount++;
        SendLog(result);
        if (SolverSetting.advanceAfterWinning && isCleared || CurrentPlayCount >= SolverSetting.playCount)
            (CurrentPlayCount, levelOrder) = (0, levelOrder + 1);
    }

    void CreateLevels()
    {
        (levelOrder, CurrentPlayCount) = (0, 0);
        levels = LevelList.Read(SolverSetting.levels, GetLastLevelIndex());
        if (SolverSetting.randomMode)
            levels = [.. levels.OrderBy(static _ => Chance.Source.NextDouble()).Take(SolverSetting.randomModeCount)];
    }
}
