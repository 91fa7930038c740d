using System.Numerics;

namespace Cellora.Engine;

/// <summary>A box that a ray went through, and where it went in.</summary>
public readonly record struct RayHit(BoxCollider Collider, Vector3 Point)
{
    public SceneObject Object => Collider.Owner;
}
