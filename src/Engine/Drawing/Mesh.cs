using System.Numerics;
using SkiaSharp;

namespace Cellora.Engine;

/// <summary>Triangles in the world, with a colour for each corner that runs into those of its neighbours.</summary>
public class Mesh(string name = "") : Graphic(name)
{
    Vector2[] points = [];
    Color[] colors = [];
    ushort[] triangles = [];
    Rect bounds;
    SKVertices? vertices;
    Color tint;

    public override Rect Bounds => bounds;

    /// <summary>Three numbers of points make a triangle, whichever way round. Without colours all corners are white.</summary>
    public void Set(Vector2[] points, ushort[] triangles, Color[]? colors = null)
    {
        if (colors is not null && colors.Length != points.Length)
            throw new ArgumentException($"{points.Length} points need as many colours, not {colors.Length}.");

        (this.points, this.triangles, vertices) = (points, triangles, null);
        this.colors = colors ?? [.. Enumerable.Repeat(Color.White, points.Length)];
        bounds = default;
        if (points.Length > 0)
            bounds = Rect.Between(points.Aggregate(Vector2.Min), points.Aggregate(Vector2.Max));
    }

    protected internal override void Draw(Painter painter)
    {
        var now = Color.Fade(painter.Opacity);
        if (vertices is null || tint != now)
            (vertices, tint) = (Build(now), now); // a copy of this object may still use the former ones
        painter.Canvas.DrawVertices(vertices, painter.Fill(Color.White));
    }

    SKVertices Build(Color tint) => SKVertices.CreateCopy(
        SKVertexMode.Triangles,
        Array.ConvertAll(points, static point => new SKPoint(point.X, point.Y)),
        null,
        Array.ConvertAll(colors, color => (color * tint).ToSkia()),
        triangles);
}
