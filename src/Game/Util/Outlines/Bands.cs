using System.Numerics;

namespace Cellora;

/// <summary>Gathers bands of one width along any number of paths into one mesh.</summary>
sealed class Bands(float width, float uvScale)
{
    readonly List<Vector2> points = [];
    readonly List<Vector2> uvs = [];
    readonly List<int> triangles = [];

    /// <summary>Zero for a way that is too short to have a direction.</summary>
    public static Vector2 Unit(Vector2 way) => way.Length() > 1e-5f ? Vector2.Normalize(way) : Vector2.Zero;

    public void Add(Vector2[] path, bool flipY, bool closed, LineOffset offset)
    {
        var (right, left) = offset switch
        {
            LineOffset.Inner => (width, 0f),
            LineOffset.Outer => (0f, width),
            _ => (width / 2, width / 2),
        };
        var along = TextureAlong(path);
        var before = closed ? LeftOf(path[^1] - path[^2]) : Vector2.Zero;
        for (var i = 0; i < path.Length; i++)
        {
            var (first, isLast) = (points.Count, i == path.Length - 1);
            var ahead = isLast ? before : LeftOf(path[i + 1] - path[i]);
            var side = Unit(before + ahead);
            points.AddRange(path[i] - side * right, path[i] + side * left);
            uvs.AddRange(new Vector2(along[i], flipY ? 1 : 0), new Vector2(along[i], flipY ? 0 : 1));
            if (!isLast)
                triangles.AddRange(first, first + 3, first + 2, first, first + 1, first + 3);
            before = ahead;
        }
    }

    public Mesh ToMesh()
    {
        var mesh = new Mesh();
        mesh.Set([.. points], [.. triangles.Select(index => checked((ushort)index))], uvs: [.. uvs]);
        return mesh;
    }

    static Vector2 LeftOf(Vector2 way) => Unit(new(-way.Y, way.X));

    /// <summary>The length so far, stretched to end on a whole number: a repeating texture meets its own beginning.</summary>
    float[] TextureAlong(Vector2[] path)
    {
        var lengths = new float[path.Length];
        for (var i = 1; i < path.Length; i++)
            lengths[i] = lengths[i - 1] + Vector2.Distance(path[i - 1], path[i]);
        var total = lengths[^1];
        return total == 0 ? lengths : Array.ConvertAll(lengths, length => MathF.Floor(total + 0.5f) * uvScale * length / total);
    }
}
