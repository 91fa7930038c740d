namespace Cellora.Game.Tests;

public sealed class TrayLayoutTests
{
    [Fact]
    public void Blocks_fill_the_tray_from_below_with_a_free_cell_between_them()
    {
        Point[] triangle = [new(2, 3), new(3, 3), new(3, 2)];
        var tray = new TrayLayout(new() { width = 7, height = 3 });

        Assert.Equal(new Point(1, 0), Deal());
        Assert.Equal(new Point(5, 0), Deal());
        Assert.Null(Deal());

        Point? Deal()
        {
            var place = tray.FindPlace(triangle);
            if (place is { } found)
                tray.Claim(triangle, found, 0);
            return place;
        }
    }

    [Fact]
    public void Six_turns_bring_a_block_back_and_fewer_do_not()
    {
        Point[] hook = [new(2, 0), new(2, 1), new(2, 2), new(3, 0)];
        var shapes = Enumerable.Range(0, 7).Select(times => BlockShape.Signature(BlockShape.Turn(hook, times))).ToArray();

        Assert.Equal(shapes[0], shapes[6]);
        Assert.Equal(6, shapes.Distinct().Count());
        Assert.Equal(shapes[0], BlockShape.Signature(BlockShape.Mirror(BlockShape.Mirror(hook))));
        Assert.Equal(shapes[0], BlockShape.Signature(Array.ConvertAll(hook, cell => Coordinate.Move(cell, hook[0], new(5, 1)))));
    }
}
