/*
 * Checks the parts of PackageGenerator that judge the rows of a sheet and reshape boards before
 * anything is generated. Row checks need a PackageReader that has listed the available board
 * sizes; the board helpers are static and change the array they are given. In these boards the
 * outer index is the column, -1 marks a cell of the board and 0 a place outside it.
 */
using Cellora.Tools;

namespace Cellora.Game.Tests;

public sealed class PackageGeneratorTests : PackageFolderTest
{
    [Theory]
    [InlineData(" 25 ", true, 25, 25)]
    [InlineData("3-7-9", true, 3, 7)]
    [InlineData("9-3", true, 9, 3)]
    [InlineData("-5", false, 0, 5)]
    [InlineData("many", false, 0, 0)]
    public void Ranges_are_a_number_or_two(string text, bool isRange, int min, int max)
    {
        Assert.Equal(isRange, PackageGenerator.ConvertMinMaxRange(text, out var from, out var to));
        // The two numbers mean something only on success. They come in the order written, so 9-3
        // gives 9 and 3 unsorted.
        if (isRange)
            Assert.Equal((min, max), (from, to));
    }

    [Theory]
    [InlineData("28-40", "3-7", true)]
    [InlineData("29", "3-7", false)] // seven blocks of four cells cover only 28
    [InlineData("29", "3-7-9", false)] // a run draws from the first two numbers
    [InlineData("29-40-28", "3-7", false)]
    [InlineData("5-28", "7", false)] // the catalogue has no board that small
    [InlineData("10", "6", false)]
    [InlineData("28", "few", false)]
    [InlineData("28", "7", false, "5-3")] // names no level
    public void A_row_that_cannot_be_made_is_refused(string boardSize, string blockCount, bool isValid, string index = "3-5")
    {
        // The files are empty: the sizes 10 and 40 can only come from their names.
        Write("PackData/PackData_Size10.csv", "");
        Write("PackData/PackData_Size40.csv", "");
        var reader = new PackageReader();
        reader.InitMinMaxBoardCount();

        // Blocks have 2 to 4 cells, so seven cover 14 to 28: a smallest board of 28 passes and one
        // of 29 does not. Six need at least 12, too many for a board of 10.
        Assert.Equal(isValid, new PackageGenerator(reader).IsValidInfo(
            new() { index = index, boardSize = boardSize, blockCount = blockCount, minBlockTile = 2, maxBlockTile = 4 }));
    }

    [Fact]
    public void The_rows_of_a_package_leave_no_level_out()
    {
        // Each package is followed separately, so the row of B does not break the sequence of A.
        // In the second list level 11 is missing.
        Assert.True(PackageGenerator.IsValidInfoList([Row("A", "1-10"), Row("B", "1-5"), Row("A", "11-20")]));
        Assert.False(PackageGenerator.IsValidInfoList([Row("A", "1-10"), Row("A", "12-20")]));

        static PackageGenerator.Info Row(string package, string index) => new() { packName = package, index = index };
    }

    /// <summary>
    /// The column of zeros splits the board into areas of 4 and 2 cells. With a smallest block of 2
    /// the second area is not larger, so it counts as too small.
    /// </summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void An_area_must_be_larger_than_the_smallest_block(int minBlockTile, bool isTooSmall) =>
        Assert.Equal(isTooSmall, PackageGenerator.HasSmallArea([[-1, -1], [-1, -1], [0, 0], [-1, -1]], minBlockTile));

    [Fact]
    public void Boards_are_mirrored_flipped_and_rid_of_lone_cells()
    {
        int[][] board = [[-1, -1, 0], [-1, 0, 0], [0, 0, 0], [0, 0, -1]];

        // Removes the lone cell at (3, 2), which has no neighbour. The calls below build on each
        // other, because they all work on this same array.
        Assert.Equal(1, PackageGenerator.ClearIsolateBlock(board));
        Assert.Equal(2, PackageGenerator.GetNeighborBlockCount(board, new(0, 0)));
        // This place was just cleared, and a place outside the board gives -1 instead of a count.
        Assert.Equal(-1, PackageGenerator.GetNeighborBlockCount(board, new(3, 2)));

        PackageGenerator.ReverseBasedX(board);
        Assert.Equal([[0, 0, 0], [0, 0, 0], [-1, 0, 0], [-1, -1, 0]], board);
        PackageGenerator.ReverseBasedY(board);
        Assert.Equal([[0, 0, 0], [0, 0, 0], [0, 0, -1], [0, -1, -1]], board);
    }
}
