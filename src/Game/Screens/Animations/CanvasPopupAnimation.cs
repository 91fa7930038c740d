/*
 * Moves a panel by its offset, in from one travel before its resting place and out to one travel
 * beyond it. PanelAnimation calls MoveIn and MoveOut, which both measure from the offset kept in
 * OnCreated. They share one tween key, so a new flight ends the one before.
 */
using System.Numerics;

namespace Cellora;

/// <summary>Lets the panel fly in and out on a spring.</summary>
/// <param name="bg">Is there from the opening until the panel starts to go.</param>
sealed class CanvasPopupAnimation(Element target, SceneObject? bg = null) : PanelAnimation
{
    const float Amplitude = 0.8f;
    const float Period = 0.625f;

    Vector2 originalPos;

    public DIRECTION ShowDirection { get; init; } = DIRECTION.UP;

    public DIRECTION CloseDirection { get; init; } = DIRECTION.DOWN;

    public float ShowDuration { get; init; } = 0.7f;

    public float CloseDuration { get; init; } = 0.3f;

    public Ease ShowEase { get; init; } = Ease.OutElastic;

    public Ease CloseEase { get; init; } = Ease.InElastic;

    public float OffsetDistance { get; init; } = 400;

    public float AdditionalGap { get; init; }

    protected override void OnCreated() => originalPos = target.Offset;

    protected override async Task MoveIn()
    {
        bg?.Active = true;
        Tweens.Kill(this);
        // With UP and a distance of 400 the panel starts 400 below its place and rises. NONE has
        // no travel, which puts it straight into place.
        target.Offset = originalPos - Travel(ShowDirection);
        if (ShowDirection != DIRECTION.NONE)
            await Fly(originalPos, ShowDuration, ShowEase);
    }

    protected override async Task MoveOut()
    {
        bg?.Active = false;
        Tweens.Kill(this);
        if (CloseDirection != DIRECTION.NONE)
            await Fly(originalPos + Travel(CloseDirection), CloseDuration, CloseEase);
    }

    Vector2 Travel(DIRECTION direction) => direction.ToVector() * (OffsetDistance + AdditionalGap);

    Tween Fly(Vector2 to, float seconds, Ease ease) => target.OffsetTo(to, seconds, ease).Elastic(Amplitude, Period).Key(this);
}
