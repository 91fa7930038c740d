using System.Numerics;

namespace Cellora.Engine;

/// <summary>The part of the parent that a rectangle holds on to: a point, or an area whose size it follows. (0, 0) is the lower left.</summary>
public readonly record struct Anchor(Vector2 Min, Vector2 Max)
{
    public static readonly Anchor Center = At(0.5f, 0.5f);
    public static readonly Anchor Top = At(0.5f, 1);
    public static readonly Anchor Bottom = At(0.5f, 0);
    public static readonly Anchor Left = At(0, 0.5f);
    public static readonly Anchor Right = At(1, 0.5f);
    public static readonly Anchor TopLeft = At(0, 1);
    public static readonly Anchor TopRight = At(1, 1);
    public static readonly Anchor BottomLeft = At(0, 0);
    public static readonly Anchor BottomRight = At(1, 0);
    public static readonly Anchor Fill = new(Vector2.Zero, Vector2.One);
    public static readonly Anchor FillTop = new(new(0, 1), Vector2.One);
    public static readonly Anchor FillBottom = new(Vector2.Zero, new(1, 0));
    public static readonly Anchor FillLeft = new(Vector2.Zero, new(0, 1));
    public static readonly Anchor FillRight = new(new(1, 0), Vector2.One);
    /// <summary>As wide as the parent, at its middle height.</summary>
    public static readonly Anchor FillWidth = new(new(0, 0.5f), new(1, 0.5f));
    /// <summary>As high as the parent, at its middle.</summary>
    public static readonly Anchor FillHeight = new(new(0.5f, 0), new(0.5f, 1));

    public static Anchor At(float x, float y) => new(new(x, y), new(x, y));

    internal bool Spans(int axis) => Max[axis] > Min[axis];
}
