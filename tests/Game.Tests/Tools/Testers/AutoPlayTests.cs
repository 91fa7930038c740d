/*
 * Runs the solver on real levels and checks the rows it writes to the scripted spreadsheet. One
 * test works the panel with clicks and keys, while the others hand their settings straight to
 * SolverManager. Each speeds up the clock and steps until the writes have come or the solver is
 * idle. The first write is the heading, so results are counted after it.
 */
using Cellora.Tools;

namespace Cellora.Game.Tests;

/// <summary>The automatic player in the real game.</summary>
public sealed class AutoPlayTests : SheetTest
{
    static SolverManager Solver => SolverManager.Instance;

    [Fact]
    public void The_solver_tab_plays_behind_the_panel_and_fills_its_sheet()
    {
        OpenSample("TesterSolver");
        Click($"1-{LevelNumbers.Last}");
        PressKey(Key.LeftControl, Key.A);
        Type("2,2\n");
        Clock.Scale = 10;
        Click("Solve");
        StepUntil(() => Writes.Count() == 3);
        var blocks = LevelNumbers.Find(2)!.Value.Level.blockcount;
        // The last two cells are the moves allowed and the moves used: a level of 4 blocks gives
        // 12 and 4.
        Assert.Equal([$"2 [2,WIN,0,{blocks * 3},{blocks}]", $"3 [2,WIN,0,{blocks * 3},{blocks}]"], Writes.Skip(1));
        Assert.Equal((2, "2,2"), (SolverView.JobNumber, Preferences.GetText("Solver.Levels")));
    }

    [Theory]
    [InlineData(false, true, 1, "WIN")]
    [InlineData(true, false, 1, "WIN")]
    [InlineData(true, false, 0.5f, "MOVE")]
    public void It_turns_blocks_leaves_decoys_and_keeps_to_its_moves(bool isHard, bool isRotate, float moves, string end)
    {
        this.OpenLevel(isHard, isRotate);
        var level = DataContainer.Data.currentLevel!;
        Clock.Scale = 10;
        // The last setting scales the allowed moves. With half of them the blocks cannot all go,
        // so the run ends with MOVE and the level stays unwon.
        Solver.StartSolver(new("s", $"{LevelNumbers.Of(level)}", false, 0, false, 1, moves));
        StepUntil(() => !Solver.IsActive);
        Assert.Contains(end, Writes.Last());
        Assert.Equal(end == "WIN", level.record.isClear);
    }

    [Fact]
    public void A_level_that_cannot_be_played_is_reported_and_the_run_goes_on()
    {
        ExpectError("could not play level 99999");
        this.StartForPlay();
        Clock.Scale = 10;
        Solver.StartSolver(new("s", "99999,1", false, 0, false, 1, 1));
        StepUntil(() => !Solver.IsActive);
        Assert.Equal(["INVALID_SOLVER", "WIN"], Writes.Skip(1).Select(static write => write.Split(',')[1]));
    }
}
