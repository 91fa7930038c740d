/*
 * Builds one triangle strip with two corners for each point, one on either side of the line, and
 * draws it in a single call.
 */
using System.Numerics;
using SkiaSharp;

namespace Cellora.Engine;

partial class Painter
{
    /// <summary>A band through these points, whose width and colour change from one end to the other.</summary>
    public void Ribbon(IReadOnlyList<Vector2> points, (float Start, float End) width, (Color Start, Color End) color)
    {
        if (points.Count < 2)
            return;
        var last = points.Count - 1;
        var (edges, colors) = (new SKPoint[2 * points.Count], new SKColor[2 * points.Count]);
        for (var i = 0; i <= last; i++)
        {
            // The way runs from the previous point to the next, clamped at both ends. The part
            // goes by index, not distance: three points give 0, 0.5 and 1.
            var (way, part) = (points[Math.Min(i + 1, last)] - points[Math.Max(i - 1, 0)], i / (float)last);
            // Normalizing a zero vector would give NaN, so the band has no width here.
            var across = way == Vector2.Zero ? way : Vector2.Normalize(new(-way.Y, way.X));
            var side = across * float.Lerp(width.Start, width.End, part) / 2;
            (edges[2 * i], edges[2 * i + 1]) = (points[i] + side, points[i] - side);
            colors[2 * i] = colors[2 * i + 1] = Color.Lerp(color.Start, color.End, part).ToSkia(Opacity);
        }
        using var band = SKVertices.CreateCopy(SKVertexMode.TriangleStrip, edges, colors);
        var white = Fill(Color.White);
        white.Color = SKColors.White; // the corners have the opacity already
        Canvas.DrawVertices(band, SKBlendMode.Dst, white);
    }
}
