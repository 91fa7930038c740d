/*
 * Computes corners, colours and triangles from the public fields and hands them to the mesh in
 * Build, which runs at the start and whenever Paint takes new colours. Corners, colours and
 * triangle indices rely on one shared order, so a change to one must be made in all. A field
 * written directly shows only after the next BuildMesh.
 */
using System.Numerics;

namespace Cellora;

/// <summary>A disc, or with an inner radius a ring, whose colour runs from the inside to the rim.</summary>
sealed class PlaneRoundSpotObject : MeshBuilder
{
    public int divideCount = 36;
    public float innerRadius;
    public float outerRadius = 1;
    public Color innerColor = Color.White;
    public Color outerColor = Color.Black;

    /// <summary>One colour throughout.</summary>
    public Color color
    {
        get => innerColor;
        set => Paint(value, value);
    }

    /// <summary>One colour that fades out toward the rim.</summary>
    public Color colorOuterBlur
    {
        get => innerColor;
        set => Paint(value, value.Fade(0));
    }

    bool IsRing => innerRadius > 0;

    IEnumerable<int> Segments => Enumerable.Range(0, divideCount);

    /// <summary>
    /// A ring puts the inner corner of segment i at 2 * i and the outer at 2 * i + 1; a disc lists
    /// its rim first and its centre last, at index divideCount.
    /// </summary>
    public Vector2[] BuildVertices() => IsRing
        ? [.. Segments.SelectMany(i => new[] { Spoke(i) * innerRadius, Spoke(i) * outerRadius })]
        : [.. Segments.Select(i => Spoke(i) * outerRadius), Vector2.Zero];

    public Vector2[] BuildUvs() => new Vector2[IsRing ? 2 * divideCount : divideCount + 1];

    /// <summary>
    /// An index above 65535 throws here instead of wrapping round to a wrong corner.
    /// </summary>
    public ushort[] BuildTriangles() => [.. Segments.SelectMany(TrianglesOf).Select(index => checked((ushort)index))];

    public Color[] BuildColors() => IsRing
        ? [.. Segments.SelectMany(_ => new[] { innerColor, outerColor })]
        : [.. Segments.Select(_ => outerColor), innerColor];

    protected override void Build(Mesh mesh) => mesh.Set(BuildVertices(), BuildTriangles(), BuildColors(), BuildUvs());

    /// <summary>Clockwise; the first lies half a segment from the top.</summary>
    Vector2 Spoke(int index)
    {
        var (sin, cos) = MathF.SinCos((index + 0.5f) * (MathF.Tau / divideCount));
        return new(sin, cos);
    }

    int[] TrianglesOf(int i)
    {
        // The remainder closes the circle: of 36 segments, the last joins ring corners 70 and 71
        // to 0 and 1.
        var next = (i + 1) % divideCount;
        return IsRing ? [2 * i, 2 * i + 1, 2 * next + 1, 2 * i, 2 * next + 1, 2 * next] : [divideCount, i, next];
    }

    void Paint(Color inner, Color outer)
    {
        if (AreAlike(innerColor, inner))
            return;
        (innerColor, outerColor) = (inner, outer);
        BuildMesh();
    }
}
