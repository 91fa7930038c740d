namespace Cellora.Game.Tests;

public class PointTests
{
    [Theory]
    [InlineData(5, 5, 5, 6, Point.CardinalDirection.N)]
    [InlineData(5, 5, 3, 9, Point.CardinalDirection.NE)]
    [InlineData(5, 5, 0, 0, Point.CardinalDirection.SE)]
    [InlineData(5, 5, 9, 5, Point.CardinalDirection.W)]
    [InlineData(0, 0, 100, 1, Point.CardinalDirection.NW)]
    [InlineData(5, 5, 5, 5, Point.CardinalDirection.None)]
    internal void The_direction_tells_where_a_point_lies_as_seen_from_the_other(
        int x, int y, int otherX, int otherY, Point.CardinalDirection direction) =>
        Assert.Equal(direction, new Point(x, y).DirectionTo(new(otherX, otherY)));

    [Fact]
    public void Limits_hold_for_each_component_and_the_upper_one_counts_first()
    {
        Assert.Equal(new(5, 0), new Point(7, -3, 0, 5));
        Assert.Equal(new(1, 5), new Point(9, 0, 5, 1));
    }

    [Fact]
    public void Only_orthogonal_neighbours_are_adjacent()
    {
        Assert.True(new Point(2, 3).Adjacent(new(2, 4)));
        Assert.False(new Point(2, 3).Adjacent(new(3, 4)));
        Assert.False(new Point(2, 3).Adjacent(new(2, 3)));
    }
}
