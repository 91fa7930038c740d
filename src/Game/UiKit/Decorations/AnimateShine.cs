/*
 * Rotates its object while enabled, a full turn in 4 * 8 = 32 seconds, unless the device prefers
 * less motion.
 */
namespace Cellora;

/// <summary>Turns its object slowly and evenly.</summary>
[Guarded]
sealed class AnimateShine : Component
{
    const float QuarterSeconds = 8;

    Tween? turning;

    protected override void OnEnabled()
    {
        if (!Device.PrefersLessMotion)
            turning = Owner.RotateBy(360, 4 * QuarterSeconds, Ease.Linear).Loop();
    }

    protected override void OnDisabled() => turning?.Kill();
}
