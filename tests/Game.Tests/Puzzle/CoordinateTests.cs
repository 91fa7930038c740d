using System.Numerics;
using CsCheck;

namespace Cellora.Game.Tests;

public class CoordinateTests
{
    static readonly Coordinate board = new() { width = 9, height = 6, sizeX = 1.78f, sizeY = 1.54148f };

    static readonly Gen<Point> anyCell = Gen.Select(Gen.Int[-9, 9], Gen.Int[-9, 9], (x, y) => new Point(x, y));

    [Theory]
    [InlineData(0, 0, -5.34, -3.8537)]
    [InlineData(4, 2, 0, -0.77074)]
    [InlineData(5, 2, 1.335, 0)]
    [InlineData(8, 5, 5.34, 3.8537)]
    public void Cells_stand_in_columns_and_odd_ones_are_raised(int x, int y, float worldX, float worldY) =>
        Assert.True(Vector3.Distance(new(worldX, worldY, 0), board.PuzzleToWorld(x, y)) < 0.0001f);

    [Theory]
    [InlineData(0, 0, 4, 2)]
    [InlineData(0.6675, 0, 4, 2)]
    [InlineData(2.0025, 0, 6, 2)]
    [InlineData(1.335, 0.7708, 5, 3)]
    public void Half_way_positions_snap_to_the_even_column_and_row(float worldX, float worldY, int x, int y) =>
        Assert.Equal(new(x, y), board.WorldToPuzzle(new(worldX, worldY, 0)));

    [Fact]
    public void Every_cell_is_found_again_by_its_index_and_by_its_position()
    {
        foreach (var grid in new[] { board, BlockCoordinate.initCoordinate })
            for (var index = 0; index < grid.width * grid.height; index++)
            {
                var cell = grid.IndexToPuzzle(index);
                Assert.True(grid.Contains(cell));
                Assert.Equal(index, grid.PuzzleToIndex(cell));
                Assert.Equal(cell, grid.WorldToPuzzle(grid.PuzzleToWorld(cell)));
            }
        Assert.Equal(new(-1, 0), board.IndexToPuzzle(-1));
        Assert.False(board.Contains(new(-1, 0)));
    }

    [Fact]
    public void The_six_neighbours_touch_their_cell() => anyCell.Sample(cell =>
    {
        var around = Coordinate.Neighbours(cell);
        Assert.Equal(6, around.Distinct().Count());
        Assert.All(around, near =>
            Assert.Equal(1.54, Vector3.Distance(board.PuzzleToWorld(cell), board.PuzzleToWorld(near)), 0.01));
    });

    [Fact]
    public void A_moved_shape_keeps_its_look() => Gen.Select(anyCell, anyCell, anyCell).Sample((cell, first, target) =>
    {
        var before = board.PuzzleToWorld(cell) - board.PuzzleToWorld(first);
        var after = board.PuzzleToWorld(Coordinate.Move(cell, first, target)) - board.PuzzleToWorld(target);
        Assert.True(Vector3.Distance(before, after) < 0.001f);
    });
}
