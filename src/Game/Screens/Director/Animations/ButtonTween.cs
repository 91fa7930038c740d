/*
 * Shrinks the owner on a press and springs it back on release, with the scale found at creation as
 * its resting size. A press goes through ButtonDown, a lift or slide-off through ButtonUp, and
 * both end in TweenButton, which replaces the tween keyed to this component. The isDown flag ties
 * the two together, so that a release without an accepted press moves nothing.
 */
using System.Numerics;

namespace Cellora;

/// <summary>Lets the control that it is on shrink under the finger and spring back.</summary>
sealed class ButtonTween : Component, IPointerDown, IPointerUp, IPointerExit
{
    const float Amplitude = 1.2f;
    const float Period = 0.15f;

    Vector2 onUpScale;
    bool isDown;

    public Vector2 OnDownScale { get; init; } = new(0.9f);

    /// <summary>With 0 it jumps.</summary>
    public float TweenDuration { get; init; } = 1.3f;

    /// <summary>Stays small when the finger slides off, until it is lifted.</summary>
    public bool UseOnReleaseInsteadOfOnUp { get; set; }

    protected override void OnCreated() => onUpScale = Owner.ScaleXY;

    protected override void OnEnabled()
    {
        Tweens.Kill(this);
        (Owner.ScaleXY, isDown) = (onUpScale, false);
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (Owner is not Control { Interactable: false })
            ButtonDown();
    }

    public void OnPointerUp(PointerEvent pointer) => ButtonUp();

    public void OnPointerExit(PointerEvent pointer)
    {
        if (!UseOnReleaseInsteadOfOnUp)
            ButtonUp();
    }

    public void ButtonDown()
    {
        isDown = true;
        TweenButton(onUpScale, OnDownScale);
    }

    public void ButtonUp()
    {
        // After a slide-off the lift calls this a second time; it then finds isDown false and does
        // not start the spring again.
        if (isDown)
            TweenButton(OnDownScale, onUpScale);
        isDown = false;
    }

    void TweenButton(Vector2 from, Vector2 to)
    {
        Tweens.Kill(this);
        if (TweenDuration <= 0 || Device.PrefersLessMotion)
            Owner.ScaleXY = to;
        else
            Owner.ScaleTo(to, TweenDuration, Ease.OutElastic).From(from).Elastic(Amplitude, Period).Key(this);
    }
}
