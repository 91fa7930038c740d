using System.Numerics;

namespace Cellora;

/// <summary>Lets a button seem to touch the ground: while it is held, its shadows creep under it.</summary>
[Guarded(GuardFamily.Utility)]
sealed class SelectableEffectShadow : Component, IPointerEnter, IPointerDown, IPointerUp, IPointerExit
{
    static readonly ColorBlock usual = new();

    List<(DropShadow Shadow, Vector2 Distance)> baseDistances = [];

    public Control SelectableTarget => (Control)Owner;

    // The button hears of the pointer before its components do, so its state is the new one here.
    public void OnPointerEnter(PointerEvent pointer) => Follow();

    public void OnPointerDown(PointerEvent pointer) => Follow();

    public void OnPointerUp(PointerEvent pointer) => Follow();

    public void OnPointerExit(PointerEvent pointer) => Follow();

    public void ResetDistance()
    {
        foreach (var (shadow, distance) in baseDistances)
        {
            Tweens.Kill(shadow, TweenKinds.Placement);
            shadow.Offset = distance;
        }
    }

    protected override void OnCreated() =>
        baseDistances = Owner.FindAllBelow<DropShadow>(inactive: false).ConvertAll(static shadow => (shadow, shadow.Offset));

    protected override void OnEnabled() => ResetDistance();

    /// <summary>A shadow that turns round on its way needs only the time for what is left.</summary>
    void Follow()
    {
        var seconds = ((Owner as ButtonGraphics)?.Colors ?? usual).FadeDuration;
        foreach (var (shadow, distance) in baseDistances)
        {
            var goal = SelectableTarget.State == ControlState.Pressed ? Vector2.Zero : distance;
            Tweens.Kill(shadow, TweenKinds.Placement);
            if (Vector2.Distance(shadow.Offset, goal) is > 0 and var way)
                shadow.OffsetTo(goal, seconds * Math.Min(way / distance.Length(), 1), Ease.Linear);
        }
    }
}
