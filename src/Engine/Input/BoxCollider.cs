using System.Numerics;

namespace Cellora.Engine;

/// <summary>A box that rays hit, in the space of its object. Its depth is real: the box whose front is nearest is hit first.</summary>
public sealed class BoxCollider : Component
{
    static readonly List<BoxCollider> all = [];

    public Vector3 Center { get; set; }

    /// <summary>Without width or height it is never hit.</summary>
    public Vector3 Size { get; set; } = Vector3.One;

    /// <summary>All that are enabled on active objects.</summary>
    internal static IReadOnlyList<BoxCollider> All => all;

    protected internal override void OnEnabled() => all.Add(this);

    protected internal override void OnDisabled() => all.Remove(this);

    /// <summary>Where a ray at this place of the world meets the front of the box.</summary>
    internal Vector3? Hit(Vector2 world)
    {
        var area = Rect.Around(new(Center.X, Center.Y), new(Size.X, Size.Y));
        if (IsDestroyed || area is not { Width: > 0, Height: > 0 } || Owner.World.GetDeterminant() == 0)
            return null;
        return area.Contains(Owner.FromWorld(world)) ? new(world, Owner.WorldPosition.Z + Center.Z - Size.Z / 2) : null;
    }
}
