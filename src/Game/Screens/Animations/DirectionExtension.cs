using System.Numerics;

namespace Cellora;

static class DirectionExtension
{
    /// <summary>One unit that way. The random one is drawn anew each time.</summary>
    public static Vector2 ToVector(this DIRECTION direction) => direction switch
    {
        DIRECTION.UP => Vector2.UnitY,
        DIRECTION.DOWN => -Vector2.UnitY,
        DIRECTION.LEFT => -Vector2.UnitX,
        DIRECTION.RIGHT => Vector2.UnitX,
        DIRECTION.RANDOM => (DIRECTION.UP + Chance.ForLooks.Next(4)).ToVector(),
        _ => Vector2.Zero,
    };
}
