using System.Numerics;

namespace Cellora.Teams;

/// <summary>Lets a button without a side of its own shrink while it is held, on a spring.</summary>
[Guarded]
sealed class ButtonTweener : Component, IPointerDown, IPointerUp
{
    const float Pressed = 0.94f;

    Vector2 originScale;
    Vector2 onUpScale;
    Tween? tween;

    public float TweenDuration { get; init; } = 1.3f;

    public void OnPointerDown(PointerEvent pointer)
    {
        tween?.Complete();
        Owner.ScaleXY = onUpScale;
        TweenButton(onUpScale * Pressed);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        tween?.Complete();
        TweenButton(onUpScale);
    }

    /// <summary>Gives it another size at rest, as a multiple of the one it was made with.</summary>
    public void ChangeScale(float targetScale) => Owner.ScaleXY = onUpScale = originScale * targetScale;

    protected override void OnCreated()
    {
        originScale = Owner.ScaleXY;
        onUpScale = Math.Min(originScale.X, originScale.Y) < 0.1f ? Vector2.One : originScale; // it has yet to grow in
    }

    /// <summary>A list may use the button again, which must not find it half pressed.</summary>
    protected override void OnDisabled()
    {
        if (tween is null)
            return;
        tween.Kill();
        (tween, Owner.ScaleXY) = (null, onUpScale);
    }

    void TweenButton(Vector2 target)
    {
        if (TweenDuration <= 0 || Device.PrefersLessMotion)
            Owner.ScaleXY = target;
        else
            tween = Owner.ScaleTo(target, TweenDuration, Ease.OutElastic).Elastic(1.2f, 0.15f);
    }
}
