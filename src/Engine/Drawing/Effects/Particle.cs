using System.Numerics;

namespace Cellora.Engine;

/// <summary>One piece of a burst. Its whole flight is known when it starts, so nobody has to move it.</summary>
readonly record struct Particle(
    float Birth, float Life, Vector2 Start, Vector2 Speed, float Angle, float Spin, float Size, Color Color, SpriteImage? Image)
{
    /// <summary>Where it is after so many seconds, when gravity pulls it and air slows it down.</summary>
    public Vector2 At(float age, Vector2 gravity, float drag)
    {
        if (drag <= 0)
            return Start + Speed * age + gravity * (age * age / 2);

        var fall = gravity / drag; // the speed that it tends to
        return Start + fall * age + (Speed - fall) * ((1 - MathF.Exp(-drag * age)) / drag);
    }
}
