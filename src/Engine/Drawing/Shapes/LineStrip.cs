using System.Numerics;

namespace Cellora.Engine;

/// <summary>Straight lines from point to point. Width and colour run evenly from the first point to the last.</summary>
public class LineStrip(string name = "") : Graphic(name)
{
    /// <summary>In the space of this object.</summary>
    public IReadOnlyList<Vector2> Points { get; set; } = [];

    public float StartWidth { get; set; } = 1;
    public float EndWidth { get; set; } = 1;
    public Color StartColor { get; set; } = Color.White;
    public Color EndColor { get; set; } = Color.White;

    public override Rect Bounds => Points.Count == 0
        ? default
        : Rect.Between(Points.Aggregate(Vector2.Min), Points.Aggregate(Vector2.Max)).Grow(Math.Max(StartWidth, EndWidth) / 2);

    protected internal override void Draw(Painter painter) =>
        painter.Ribbon(Points, (StartWidth, EndWidth), (StartColor * Color, EndColor * Color));
}
