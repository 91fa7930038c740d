using System.Numerics;

namespace Cellora.Engine;

/// <summary>Room that a layout group keeps free along its edges. A single number counts for all four.</summary>
public readonly record struct Padding(float Left, float Bottom, float Right, float Top)
{
    public Vector2 Sum => new(Left + Right, Bottom + Top);

    public static implicit operator Padding(float all) => new(all, all, all, all);
}
