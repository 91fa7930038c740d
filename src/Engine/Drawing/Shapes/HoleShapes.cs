using SkiaSharp;

namespace Cellora.Engine;

/// <summary>Outlines of holes around the origin, one unit across.</summary>
static class HoleShapes
{
    static readonly SKPath disc = Polygon(0, 0);
    static readonly SKPath hexagon = Polygon(6, 0);
    // With its notches this far out, a star as large as Cover.OpenSize leaves a whole phone's screen free.
    static readonly SKPath star = Polygon(10, MathF.PI / 2, notch: 0.55f);

    public static SKPath Of(Hole hole) => hole switch
    {
        Hole.Hexagon => hexagon,
        Hole.Star => star,
        _ => disc,
    };

    static SKPath Polygon(int corners, float turn, float notch = 1)
    {
        using var path = new SKPathBuilder();
        if (corners == 0)
            path.AddCircle(0, 0, 0.5f, SKPathDirection.Clockwise);
        for (var i = 0; i < corners; i++)
        {
            var (sin, cos) = MathF.SinCos(turn + i * MathF.Tau / corners);
            var radius = i % 2 == 0 ? 0.5f : 0.5f * notch;
            if (i == 0)
                path.MoveTo(cos * radius, sin * radius);
            else
                path.LineTo(cos * radius, sin * radius);
        }
        path.Close();
        return path.Detach();
    }
}
