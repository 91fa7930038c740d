using System.Numerics;

namespace Cellora;

/// <summary>
/// A grid of flat-topped hexagons, centred on the origin of the object that owns it. Cells stand in columns, and every
/// odd column is raised by half a cell. Converts between cell index, grid point and local position.
/// </summary>
/// <remarks>
/// What is called for every cell again and again runs without the guard, which takes longer than the arithmetic.
/// </remarks>
[Guarded]
sealed class Coordinate
{
    public int width = 5;
    public int height = 5;
    public float sizeX = 1;
    public float sizeY = 0.866f;

    public Point IndexToPuzzle(int index) => IndexToPuzzle(index, width, height);

    public Point IndexToPuzzle(int index, int width, int height) => new(index % width, index / width);

    [NonTryCatchable]
    public int PuzzleToIndex(Point point) => PuzzleToIndex(point.X, point.Y);

    [NonTryCatchable]
    public int PuzzleToIndex(int x, int y) => x + y * width;

    public Vector3 PuzzleToWorld(Point point) => PuzzleToWorld(point.X, point.Y);

    public Vector3 PuzzleToWorld(int x, int y) => PuzzleToWorld(x, y, width, height);

    public Vector3 PuzzleToWorld(int x, int y, int width, int height)
    {
        var worldX = sizeX * (x - width * 0.5f + 0.5f) * 0.75f;
        var worldY = sizeY * (y - height * 0.5f + 0.5f);
        return new(worldX, IsOdd(x) ? worldY + sizeY * 0.5f : worldY, 0);
    }

    /// <summary>The nearest column, then the nearest cell in it: near a slanted edge that may be the neighbour's cell.</summary>
    public Point WorldToPuzzle(Vector3 position)
    {
        var x = (int)MathF.Round(position.X / (sizeX * 0.75f) + width * 0.5f - 0.5f);
        var y = IsOdd(x) ? position.Y - sizeY * 0.5f : position.Y;
        return new(x, (int)MathF.Round(y / sizeY + height * 0.5f - 0.5f));
    }

    [NonTryCatchable]
    public bool Contains(Point point) => point.X >= 0 && point.X < width && point.Y >= 0 && point.Y < height;

    /// <summary>The six cells around a cell: both on its left, both on its right, the one above and the one below.</summary>
    [NonTryCatchable]
    public static Point[] Neighbours(Point cell)
    {
        var (x, y) = (cell.X, cell.Y);
        var upper = IsOdd(x) ? y + 1 : y;
        return [new(x - 1, upper), new(x - 1, upper - 1), new(x + 1, upper), new(x + 1, upper - 1), new(x, y + 1), new(x, y - 1)];
    }

    /// <summary>
    /// Where a cell of a shape goes when the shape's first cell moves to a target and the shape keeps its look.
    /// </summary>
    [NonTryCatchable]
    public static Point Move(Point cell, Point first, Point target)
    {
        var moved = new Point(cell.X + target.X - first.X, cell.Y + target.Y - first.Y);
        if (IsOdd(target.X - first.X) && IsOdd(first.X) != IsOdd(cell.X))
            moved.Y += IsOdd(cell.X) ? 1 : -1;
        return moved;
    }

    static bool IsOdd(int x) => (x & 1) != 0;
}
