using System.Numerics;

namespace Cellora;

/// <summary>Lets a button swell while it is pressed. Switch it off for one that is locked.</summary>
sealed class CanvasButtonTweener : Component, IPointerDown, IPointerUp, IPointerExit
{
    public Vector2 onDownScale = new(1.1f);
    public float tweenDuration = 0.1f;
    public Ease tweenMode = Ease.InQuad;

    /// <summary>When off, the button stays large after its first press.</summary>
    public bool canButtonBeHeldDown = true;

    Vector2 originScale = Vector2.One;
    Tween? scaling;

    // These three forget their listeners when the component is disabled.
    public event Action? onDown;
    public event Action? onUp;
    public event Action? onExit;

    public bool scaleRelativeToOrigin { get; set; }

    /// <summary>It shrinks back when the pointer leaves it, not when that is lifted.</summary>
    public bool UseOnReleaseInsteadOfOnUp { get; init; }

    public void OnPointerDown(PointerEvent pointer)
    {
        TweenScale(scaleRelativeToOrigin ? onDownScale * originScale : onDownScale);
        onDown.Raise();
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (canButtonBeHeldDown && !UseOnReleaseInsteadOfOnUp)
            TweenScale(originScale);
        onUp.Raise();
    }

    public void OnPointerExit(PointerEvent pointer)
    {
        if (canButtonBeHeldDown && UseOnReleaseInsteadOfOnUp)
            TweenScale(originScale);
        onExit.Raise();
    }

    protected override void OnEnabled() => originScale = Owner.ScaleXY;

    protected override void OnDisabled()
    {
        (onDown, onUp, onExit) = (null, null, null);
        Tweens.Kill(Owner, TweenKinds.Placement);
        Owner.ScaleXY = originScale;
    }

    void TweenScale(Vector2 target)
    {
        scaling?.Kill();
        if (Owner.ScaleXY != target)
            scaling = Owner.ScaleTo(target, tweenDuration, tweenMode);
    }
}
