using System.Numerics;

namespace Cellora;

/// <summary>A rectangle, coloured or textured.</summary>
sealed class PlaneMeshObject : MeshBuilder
{
    public Rect region = new(-1, -1, 2, 2);
    public Rect uv = new(0, 0, 1, 1);
    public Vector2 scale = Vector2.One;

    /// <summary>Lower left, upper left, lower right, upper right. Any other number than four is ignored.</summary>
    public Color[]? colors;

    /// <summary>Of all corners. A rectangle without <see cref="colors"/> stays white.</summary>
    public Color color
    {
        get => colors is [var first, ..] ? first : Color.White;
        set
        {
            if (colors is null || AreAlike(color, value))
                return;
            Array.Fill(colors, value);
            BuildMesh();
        }
    }

    protected override void Build(Mesh mesh) => mesh.Set(
        Array.ConvertAll(Corners(region), corner => corner * scale),
        [0, 1, 3, 0, 3, 2],
        colors is { Length: 4 } ? [.. colors] : null,
        Corners(uv));

    static Vector2[] Corners(Rect rect) => [rect.Min, new(rect.Left, rect.Top), new(rect.Right, rect.Bottom), rect.Max];
}
