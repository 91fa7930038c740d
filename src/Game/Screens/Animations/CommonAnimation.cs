namespace Cellora;

/// <summary>Lets a picture pulse to draw the eye. For players who prefer less motion it stands still.</summary>
[Guarded(GuardFamily.Platform)]
static class CommonAnimation
{
    const float Faint = 0.3f;

    /// <param name="gapTime">Seconds from full to faint.</param>
    public static void StartFadeInOutAnimation(Graphic obj, float gapTime = 1)
    {
        StopFadeInOutAnimation(obj);
        obj.Alpha = 1;
        if (!Device.PrefersLessMotion)
            new Sequence(obj).Append(obj.FadeTo(Faint, gapTime)).Append(obj.FadeTo(1, gapTime)).Loop().Key(PulseOf(obj));
    }

    /// <summary>The picture stays as faint as it is now.</summary>
    public static void StopFadeInOutAnimation(Graphic obj) => Tweens.Kill(PulseOf(obj));

    static object PulseOf(Graphic obj) => (nameof(CommonAnimation), obj.Id);
}
