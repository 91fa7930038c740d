/*
 * Drives SolverManager without a game, by standing in as its handler. The solver calls StartLevel,
 * which notes the level, and Report answers through OnLevelFinished as a finished game would. The
 * order of attempts can thus be read from the started list, and the batches of results from
 * Writes. The handler must be set before a run starts, which the constructor does.
 */
using Cellora.Tools;

namespace Cellora.Game.Tests;

/// <summary>The course of a run, with a game that only notes what it is told.</summary>
public sealed class SolverRunTests : SheetTest, ISolverHandler
{
    readonly List<int> started = [];

    public SolverRunTests() => Solver.SetSolverHandler(this);

    static SolverManager Solver => SolverManager.Instance;

    /// <summary>
    /// The last level is 9, so "7-" ends there and "-2" begins at 1. Spaces are trimmed, repeats
    /// are kept, and "x" and empty entries are dropped. In the last case only 2-4-9 adds levels: 1
    /// is missing from the result, so the range up to 2147483647 gave nothing.
    /// </summary>
    [Theory]
    [InlineData("1-3,7", "1 2 3 7")]
    [InlineData("3, 3 ,x,", "3 3")]
    [InlineData("7-,-2", "7 8 9 1 2")]
    [InlineData("2-4-9,5-3,1-2147483647", "2 3 4")]
    public void Lists_of_levels(string text, string levels) => Assert.Equal(levels, string.Join(' ', LevelList.Read(text, 9)));

    [Theory]
    [InlineData(false, true, "1 1 2 2")]
    [InlineData(true, true, "1 2")]
    [InlineData(true, false, "1 1 2 2")]
    public void A_level_gets_its_attempts_unless_a_win_is_enough(bool advanceAfterWinning, bool isCleared, string levels)
    {
        Solver.StartSolver(new("", "1-2", false, 0, advanceAfterWinning, 2, 1));
        // Nine reports are more than the run can use, so the surplus ones must start nothing.
        Report(9, isCleared);
        Assert.Equal(levels, string.Join(' ', started));
        Assert.False(Solver.IsActive);
    }

    [Fact]
    public void A_random_sample_is_cut_from_the_list()
    {
        Solver.StartSolver(new("", "1-50", true, 5, false, 1, 1));
        Report(9);
        Assert.Equal(5, started.Distinct().Count());
        // Fails if the sample is simply the head of the list.
        Assert.NotEqual([1, 2, 3, 4, 5], started);
    }

    [Fact]
    public void Stop_starts_nothing_more_loses_no_result_and_leaves_no_count()
    {
        Solver.SendLogLevelCount = 2;
        Solver.StartSolver(new("s", "1-5", false, 0, false, 2, 1));
        // A batch is two levels of two attempts, so these four results fill rows 2 to 5 in one
        // write. The fifth is still waiting when the run is stopped and must go to row 6.
        Report(4);
        Solver.OnLevelFinished(true, new SheetHeader("last"));
        Solver.StopSolver();
        Pass(0.2f);
        Assert.Equal([1, 1, 2, 2, 3], started);
        Assert.Equal(["2 [[0],[1],[2],[3]]", "6 [[last]]"], Writes);

        started.Clear();
        Solver.StartSolver(new("", "8", false, 0, false, 2, 1));
        // Level 3 had one of its two attempts when the run stopped. Had that count stayed, level 8
        // would start only once.
        Report(9);
        Assert.Equal([8, 8], started);
    }

    int ISolverHandler.GetLastLevelIndex() => 9;

    void ISolverHandler.StartLevel(int levelIndex) => started.Add(levelIndex);

    void ISolverHandler.StartSolver() { }

    void ISolverHandler.StopSolver() { }

    string ISolverHandler.GetGoogleSheetId() => "doc";

    void Report(int attempts, bool isCleared = true)
    {
        for (var i = 0; i < attempts; i++)
        {
            Solver.OnLevelFinished(isCleared, new SheetHeader($"{i}"));
            // Gives the solver time to start the next attempt before the next result is reported.
            Pass(0.2f);
        }
    }
}
