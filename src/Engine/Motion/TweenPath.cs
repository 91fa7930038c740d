using System.Numerics;

namespace Cellora.Engine;

/// <summary>A way through points, walked at even speed.</summary>
sealed class TweenPath
{
    const int PartsOfCurve = 16;

    readonly List<Vector2> points = [];
    readonly List<float> lengths = [0];

    public TweenPath(IReadOnlyList<Vector2> corners, bool smooth)
    {
        if (corners.Count == 0)
            throw new ArgumentException("A path needs at least one point.", nameof(corners));

        points.Add(corners[0]);
        for (var i = 1; i < corners.Count; i++)
            if (smooth)
                AddCurve(corners[Math.Max(i - 2, 0)], corners[i - 1], corners[i], corners[Math.Min(i + 1, corners.Count - 1)]);
            else
                points.Add(corners[i]);

        for (var i = 1; i < points.Count; i++)
            lengths.Add(lengths[^1] + Vector2.Distance(points[i - 1], points[i]));
    }

    /// <summary>The place after a part of the way; an ease may ask for a little before the start or beyond the end.</summary>
    public Vector2 At(float part)
    {
        if (points.Count == 1 || lengths[^1] == 0)
            return points[^1];

        var way = part * lengths[^1];
        var next = Math.Clamp(lengths.FindIndex(length => length > way) is var at and >= 0 ? at : lengths.Count - 1, 1, lengths.Count - 1);
        var leg = lengths[next] - lengths[next - 1];
        return leg == 0 ? points[next] : Vector2.Lerp(points[next - 1], points[next], (way - lengths[next - 1]) / leg);
    }

    /// <summary>The piece of a Catmull-Rom curve from b to c.</summary>
    void AddCurve(Vector2 a, Vector2 b, Vector2 c, Vector2 d)
    {
        for (var i = 1; i <= PartsOfCurve; i++)
        {
            var t = i / (float)PartsOfCurve;
            points.Add(0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t));
        }
    }
}
