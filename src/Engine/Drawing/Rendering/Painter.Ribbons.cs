/*
 * Traces the band as one outline, along its left side to the last point and back along its right,
 * then fills it with a colour for each end.
 */
using System.Numerics;
using SkiaSharp;

namespace Cellora.Engine;

partial class Painter
{
    /// <summary>A band through these points, whose width and colour change from one end to the other.</summary>
    /// <param name="isRound">Closes its last end with a half circle.</param>
    public void Ribbon(
        IReadOnlyList<Vector2> points, (float Start, float End) width, (Color Start, Color End) color, bool isRound = false)
    {
        // Width goes by distance, not index: with points at 0, 1 and 4 the middle one is a quarter
        // of the way.
        var (last, reached) = (points.Count - 1, new float[points.Count]);
        for (var i = 1; i <= last; i++)
            reached[i] = reached[i - 1] + Vector2.Distance(points[i - 1], points[i]);
        // No points or no length at all ends here, so Edge cannot divide by zero.
        if (reached is not [.., > 0])
            return;

        using var outline = new SKPathBuilder();
        outline.MoveTo(Edge(0, 1));
        for (var i = 1; i <= last; i++)
            outline.LineTo(Edge(i, 1));
        // The arc ends on the right edge, just where the way back starts.
        if (isRound)
            outline.ArcTo(new Vector2(width.End / 2), 0, SKPathArcSize.Small, SKPathDirection.CounterClockwise, Edge(last, -1));
        for (var i = last; i >= 0; i--)
            outline.LineTo(Edge(i, -1));

        using var band = outline.Detach();
        // The end colours leave out Opacity because the paint from Fill already carries it.
        Canvas.DrawPath(band, (points[0], color.Start.ToSkia()), (points[last], color.End.ToSkia()), Fill(Color.White));

        SKPoint Edge(int i, int side)
        {
            var way = points[Math.Min(i + 1, last)] - points[Math.Max(i - 1, 0)];
            var left = way == Vector2.Zero ? way : Vector2.Normalize(new(-way.Y, way.X));
            return points[i] + left * side * float.Lerp(width.Start, width.End, reached[i] / reached[last]) / 2;
        }
    }
}
