using System.Globalization;

namespace Cellora;

/// <summary>A cell of a grid: column and row. Compass directions count y towards the south.</summary>
struct Point : IEquatable<Point>
{
    public enum CardinalDirection { None = -1, N, NE, E, SE, S, SW, W, NW }

    public static readonly Point Empty = new(0, 0);

    static readonly Point[] compass =
        [new(0, -1), new(1, -1), new(1, 0), new(1, 1), new(0, 1), new(-1, 1), new(-1, 0), new(-1, -1)];

    public int X { get; set; }
    public int Y { get; set; }

    public Point(int x, int y) => Set(x, y);

    public Point(int x, int y, int min, int max) => Set(Clamp(x, min, max), Clamp(y, min, max));

    public Point(Point other) => Set(other);

    public static bool operator ==(Point a, Point b) => a.X == b.X && a.Y == b.Y;

    public static bool operator !=(Point a, Point b) => !(a == b);

    public static Point operator -(Point a, Point b) => new(a.X - b.X, a.Y - b.Y);

    public void Set(Point other) => this = other;

    public void Set(int x, int y) => (X, Y) = (x, y);

    public void SetFromOffset(Point a, Point b) => this = a - b;

    public void SetFromOffset(Point a, Point b, int min, int max) => this = new(a.X - b.X, a.Y - b.Y, min, max);

    public readonly float DistanceTo(Point other)
    {
        var offset = this - other;
        return MathF.Sqrt(offset.X * offset.X + offset.Y * offset.Y);
    }

    /// <summary>Where this point lies as seen from the other one.</summary>
    public readonly CardinalDirection DirectionTo(Point other) =>
        (CardinalDirection)Array.IndexOf(compass, new Point(X - other.X, Y - other.Y, -1, 1));

    /// <summary>True for the four orthogonal neighbours only.</summary>
    public readonly bool Adjacent(Point other) => DistanceTo(other) == 1;

    public readonly bool Equals(Point other) => this == other;

    public override readonly bool Equals(object? obj)
    {
        Debugger.Assert(obj != null);
        return obj is Point other && this == other;
    }

    public override readonly int GetHashCode() => X ^ Y;

    public override readonly string ToString() => string.Create(CultureInfo.InvariantCulture, $"[{X},{Y}]");

    // Not Math.Clamp: the upper limit counts first, and the limits may be crossed.
    static int Clamp(int value, int min, int max) => value > max ? max : value < min ? min : value;
}
