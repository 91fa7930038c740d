using System.Numerics;

namespace Cellora.Engine;

/// <summary>Asks which boxes stand under a point of the screen. As with drawing, the depth of the camera doesn't matter.</summary>
public static class Ray
{
    /// <summary>All hits, the nearest first.</summary>
    public static List<RayHit> Hits(Camera camera, Vector2 screenPoint)
    {
        var world = camera.ScreenToWorld(screenPoint);
        var hits = new List<RayHit>();
        foreach (var collider in BoxCollider.All)
            if (collider.Hit(world) is { } point)
                hits.Add(new(collider, point));
        hits.Sort(static (a, b) => a.Point.Z.CompareTo(b.Point.Z));
        return hits;
    }

    /// <summary>Whether a part of the interface lies above the camera's whole picture there and takes the press for itself.</summary>
    public static bool IsCovered(Camera camera, Vector2 screenPoint) => HitTest.IsCovered(camera, screenPoint);

    public static RayHit? First(Camera camera, Vector2 screenPoint) => Hits(camera, screenPoint) is [var first, ..] ? first : null;
}
