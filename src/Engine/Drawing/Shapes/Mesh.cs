using System.Numerics;
using SkiaSharp;

namespace Cellora.Engine;

/// <summary>Triangles in the world, with a colour for each corner that runs into those of its neighbours.</summary>
public class Mesh(string name = "") : Graphic(name)
{
    Vector2[] points = [];
    Vector2[]? uvs;
    Color[] colors = [];
    ushort[] triangles = [];
    Rect bounds;
    SKVertices? vertices;
    SKShader? shader;
    Color tint;

    public override Rect Bounds => bounds;

    public IReadOnlyList<Vector2> Points => points;

    public IReadOnlyList<ushort> Triangles => triangles;

    public IReadOnlyList<Color> Colors => colors;

    /// <summary>
    /// For each point its place in the texture, from (0, 0) at the lower left to (1, 1); beyond that it repeats.
    /// </summary>
    public IReadOnlyList<Vector2> Uvs => uvs ?? [];

    /// <summary>Lays a copy of these pixels on the triangles, tinted by their colours. It is smoothed when drawn small.</summary>
    public void SetTexture(SKBitmap? texture) => shader = texture?.ToShader(
        SKShaderTileMode.Repeat,
        SKShaderTileMode.Repeat,
        new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear),
        SKMatrix.CreateScale(1f / texture.Width, -1f / texture.Height));

    /// <summary>Three numbers of points make a triangle, whichever way round. Without colours all corners are white.</summary>
    public void Set(Vector2[] points, ushort[] triangles, Color[]? colors = null, Vector2[]? uvs = null)
    {
        if (uvs is not null && uvs.Length != points.Length)
            throw new ArgumentException($"{points.Length} points need as many places in the texture, not {uvs.Length}.");
        if (colors is not null && colors.Length != points.Length)
            throw new ArgumentException($"{points.Length} points need as many colours, not {colors.Length}.");

        (this.points, this.triangles, this.uvs, vertices) = (points, triangles, uvs, null);
        this.colors = colors ?? [.. Enumerable.Repeat(Color.White, points.Length)];
        bounds = default;
        if (points.Length > 0)
            bounds = Rect.Between(points.Aggregate(Vector2.Min), points.Aggregate(Vector2.Max));
    }

    protected internal override void Draw(Painter painter)
    {
        if (triangles.Length == 0)
            return; // they may still come; without any Skia fails, or joins the points by itself

        var now = Color.Fade(painter.Opacity);
        if (vertices is null || tint != now)
            (vertices, tint) = (Build(now), now); // a copy of this object may still use the former ones
        var paint = painter.Fill(Color.White);
        paint.Shader = shader;
        painter.Canvas.DrawVertices(vertices, shader is null ? SKBlendMode.Dst : SKBlendMode.Modulate, paint);
    }

    SKVertices Build(Color tint) => SKVertices.CreateCopy(
        SKVertexMode.Triangles,
        ToSkia(points),
        uvs is null ? null : ToSkia(uvs),
        Array.ConvertAll(colors, color => (color * tint).ToSkia()),
        triangles);

    static SKPoint[] ToSkia(Vector2[] points) => Array.ConvertAll(points, static point => new SKPoint(point.X, point.Y));
}
