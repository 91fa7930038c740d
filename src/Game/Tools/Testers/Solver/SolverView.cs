using System.Globalization;
using static System.FormattableString;

namespace Cellora.Tools;

/// <summary>The tab on which a tester sets up a run of the solver. Its settings are kept from one run to the next.</summary>
sealed partial class SolverView : Component
{
    const string JobNumberKey = "SolverJobNumber";

    /// <summary>Part of the sheet's name; each press of "Solve" counts it up.</summary>
    public static int JobNumber
    {
        get => Preferences.GetInt(JobNumberKey, 1);
        set => Preferences.Set(JobNumberKey, value);
    }

    static SolverManager Solver => SolverManager.Instance;

    CheatPadElement[] Elements =>
    [
        customLabel, operatorName, levels, randomMode, randomModeCount, advanceAfterWinning, playCountText, allowedMoveMultiplier,
    ];

    protected override void OnEnabled()
    {
        UpdateUI();
        if (Clock.Scale > 0) // the hot keys change it too
            gameSpeed.Value = Clock.Scale;
        if (levels.Text.Length == 0)
            levels.Text = Invariant($"1-{Solver.GetLastLevelIndex()}");
    }

    void OnClickSolve()
    {
        Array.ForEach(Elements, static element => element.Save());
        Preferences.Save();
        var playCount = int.TryParse(playCountText.Text, CultureInfo.InvariantCulture, out var count) ? count : 1;
        Solver.StartSolver(new(
            sheetNameHandler.GetSheetName(), levels.Text, randomMode.IsOn, (int)randomModeCount.Value, advanceAfterWinning.IsOn,
            playCount, allowedMoveMultiplier.Value));
        JobNumber++;
        UpdateUI();
    }

    void OnClickStop()
    {
        Solver.StopSolver();
        UpdateUI();
    }

    static void OnChangedTimeScale(float timeScale) => Clock.Scale = timeScale;

    void UpdateUI()
    {
        Array.ForEach(Elements, static element => element.Interactable = !Solver.IsActive);
        (solveButton.Interactable, stopButton.Interactable) = (!Solver.IsActive, Solver.IsActive);
    }
}
