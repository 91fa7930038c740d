using Cellora.Tools;

namespace Cellora.Game.Tests;

public sealed class LevelSolverTests
{
    // Two columns of cells: 0 2 4 6 on the left, 1 3 5 7 half a cell higher on the right.
    [Fact]
    public void All_solutions_are_found()
    {
        Assert.Equal(4, Solutions(3, [0, 2], [1, 3], [4, 5])); // the slanted pair lies above or below the others, which swap
        Assert.Equal(1, Solutions(2, [0, 2, 4], [1, 3, 5, 6]));
        Assert.Equal(2, Solutions(1, [0, 2, 4], [1, 3, 5])); // the decoy fits as well
    }

    [Fact]
    public void Blocks_may_be_turned_in_rotate_levels_only()
    {
        Assert.Equal(1, Solutions(1, [0, 2], [0, 1]));
        Assert.Equal(2, Solutions(1, rotates: true, [0, 2], [0, 1]));
    }

    static int Solutions(int blocks, params byte[][] pieces) => Solutions(blocks, rotates: false, pieces);

    static int Solutions(int blocks, bool rotates, params byte[][] pieces) =>
        new LevelSolver(new(2, 4, pieces, blocks, rotates), 1000).Solutions;
}
