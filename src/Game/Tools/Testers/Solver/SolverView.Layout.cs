namespace Cellora.Tools;

partial class SolverView
{
    readonly CheatPadInputField customLabel = new() { Key = "Solver.CustomLabel" };
    readonly CheatPadInputField operatorName = new("Your name") { Key = "Solver.OperatorName" };
    readonly CheatPadInputField levels = new("1-20,35") { Key = "Solver.Levels" };
    readonly CheatPadInputField playCountText = new("1") { Key = "Solver.PlayCount" };
    readonly CheatPadToggle randomMode = new() { Key = "Solver.RandomMode" };
    readonly CheatPadToggle advanceAfterWinning = new() { Key = "Solver.AdvanceAfterWinning" };
    readonly CheatPadSliderField randomModeCount = new(1, 100, 10, isInteger: true) { Key = "Solver.RandomModeCount" };
    readonly CheatPadSliderField allowedMoveMultiplier = new(1, 5, 3) { Key = "Solver.AllowedMoveMultiplier" };
    readonly CheatPadSliderField gameSpeed = new(0.1f, 10, 1) { Changed = OnChangedTimeScale };
    SheetNameHandler sheetNameHandler = null!;
    Button solveButton = null!;
    Button stopButton = null!;

    public SceneObject Layout() => new Column
    {
        Spacing = 16,
        With =
        {
            this,
            new Recycler(),
            new ScrollColumn
            {
                Body =
                {
                    Spacing = 12,
                    With =
                    {
                        levels.Layout("Levels"),
                        playCountText.Layout("Attempts"),
                        advanceAfterWinning.Layout("Go on after a win"),
                        randomMode.Layout("A random sample"),
                        randomModeCount.Layout("Sample size"),
                        allowedMoveMultiplier.Layout("Moves allowed"),
                        gameSpeed.Layout("Game speed"),
                        (sheetNameHandler = new(customLabel, operatorName)).Layout(),
                    },
                },
            },
            new Row
            {
                Spacing = 16,
                ChildWidth = ChildSize.Fill,
                With =
                {
                    (stopButton = new HexButton(ButtonLook.Coral, "Stop") { Clicked = OnClickStop }),
                    (solveButton = new HexButton(ButtonLook.Amber, "Solve") { Clicked = OnClickSolve }),
                },
            },
        },
    };
}
