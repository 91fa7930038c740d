using System.Numerics;

namespace Cellora;

/// <summary>Lets its object swell and shrink without end. Without the focus it rests, and costs no pictures.</summary>
[Guarded]
sealed class AnimateScaleUpAndDown : Component
{
    public Vector2 upScale = new(1.1f);

    /// <summary>Seconds of each half.</summary>
    public float duration = 0.45f;

    Tween? seq;
    Vector2 orgScale;

    public void ScaleUpAndDown()
    {
        seq?.Kill();
        Owner.ScaleXY = orgScale;
        if (App.IsFocused && !Device.PrefersLessMotion)
            seq = new Sequence(Owner).Append(Owner.ScaleTo(upScale, duration)).Append(Owner.ScaleTo(orgScale, duration)).Loop();
    }

    protected override void OnCreated()
    {
        orgScale = Owner.ScaleXY;
        Subscribe(App.Focused, _ =>
        {
            if (IsActive)
                ScaleUpAndDown();
        });
    }

    protected override void OnEnabled() => ScaleUpAndDown();

    protected override void OnDisabled() => seq?.Kill();
}
