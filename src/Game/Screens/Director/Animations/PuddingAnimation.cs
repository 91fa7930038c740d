/*
 * Swings the owner's width and height between the scale read at creation and TargetScale, with one
 * tween for each axis. Enabling the component or calling Do starts them, and disabling it restores
 * the scale. The tweens share this component as their key, so the kill in Reset ends them together
 * and a restart does not stack them.
 */
using System.Numerics;

namespace Cellora;

/// <summary>Lets its object wobble like jelly while it is active: wider first, and flatter a moment later.</summary>
sealed class PuddingAnimation : Component
{
    Vector2 originalScale;

    public Vector2 TargetScale { get; init; } = new(1.02f, 0.97f);

    /// <summary>Seconds there and back.</summary>
    public float Duration { get; init; } = 1.2f;

    public bool PlayOnce { get; init; }

    public float YDelay { get; init; } = 0.1f;

    public Ease Ease { get; init; } = Ease.InOutCubic;

    public static void Do(SceneObject target) =>
        (target.FindComponent<PuddingAnimation>() ?? target.Add<PuddingAnimation>()).Animate();

    protected override void OnCreated() => originalScale = Owner.ScaleXY;

    protected override void OnEnabled() => Animate();

    protected override void OnDisabled() => Reset();

    public void Reset()
    {
        Tweens.Kill(this);
        Owner.ScaleXY = originalScale;
    }

    public void TweenScaleToOriginal() => Owner.ScaleTo(originalScale, Duration / 2).Key(this);

    void Animate()
    {
        if (!IsActive || Device.PrefersLessMotion)
            return;
        Reset();
        // Each swing writes its own axis and keeps the other as it finds it, which lets the two
        // run out of step.
        Swing(originalScale.X, TargetScale.X, x => Owner.ScaleXY = Owner.ScaleXY with { X = x });
        Swing(originalScale.Y, TargetScale.Y, y => Owner.ScaleXY = Owner.ScaleXY with { Y = y })
            .After(YDelay)
            .OnComplete(TweenScaleToOriginal);
    }

    Tween Swing(float from, float to, Action<float> show) =>
        Tween.Number(from, to, Duration / 2, show, Ease).Loop(PlayOnce ? 1 : -1, yoyo: true).Key(this);
}
