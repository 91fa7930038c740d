/*
 * Keeps a lower left corner and a size, and derives sides, corners and tests from them. Between
 * puts its two corners in order, so Union and Transform, which end in it, return no negative size.
 * The constructor, Around and Grow take sizes as they come.
 */
using System.Numerics;

namespace Cellora.Engine;

/// <summary>An upright rectangle; y points up, so <see cref="Y"/> is its lower side.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public static Rect Around(Vector2 centre, Vector2 size) => new(centre.X - size.X / 2, centre.Y - size.Y / 2, size.X, size.Y);

    public static Rect Between(Vector2 a, Vector2 b)
    {
        var (min, max) = (Vector2.Min(a, b), Vector2.Max(a, b));
        return new(min.X, min.Y, max.X - min.X, max.Y - min.Y);
    }

    public float Left => X;
    public float Right => X + Width;
    public float Bottom => Y;
    public float Top => Y + Height;
    public Vector2 Min => new(X, Y);
    public Vector2 Max => new(Right, Top);
    public Vector2 Size => new(Width, Height);
    public Vector2 Center => new(X + Width / 2, Y + Height / 2);

    /// <summary>
    /// Points on the edges count as inside, unlike in Overlaps, where a shared edge is not enough.
    /// </summary>
    public bool Contains(Vector2 point) => point.X >= Left && point.X <= Right && point.Y >= Bottom && point.Y <= Top;

    public bool Overlaps(Rect other) => other.Left < Right && other.Right > Left && other.Bottom < Top && other.Top > Bottom;

    /// <summary>What belongs to both; nothing where they only touch or one has no size.</summary>
    public Rect? Overlap(Rect other) =>
        Between(Vector2.Max(Min, other.Min), Vector2.Min(Max, other.Max)) is { Width: > 0, Height: > 0 } both && Overlaps(other)
            ? both
            : null;

    /// <summary>
    /// An empty rectangle still counts with its position: a default one stretches the result to the
    /// origin.
    /// </summary>
    public Rect Union(Rect other) => Between(Vector2.Min(Min, other.Min), Vector2.Max(Max, other.Max));

    /// <summary>
    /// Negative amounts shrink it, and too much turns the size negative: width 4 grown by -3 gives
    /// -2.
    /// </summary>
    public Rect Grow(float by) => new(X - by, Y - by, Width + 2 * by, Height + 2 * by);

    /// <summary>The upright rectangle around this one after a transformation.</summary>
    public Rect Transform(Matrix3x2 matrix)
    {
        // A rotation can make any corner the outermost, so all four are needed: a unit square
        // turned by 45 degrees becomes about 1.41 wide.
        var a = Vector2.Transform(Min, matrix);
        var b = Vector2.Transform(new(Right, Bottom), matrix);
        var c = Vector2.Transform(Max, matrix);
        var d = Vector2.Transform(new(Left, Top), matrix);
        return Between(Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)));
    }
}
