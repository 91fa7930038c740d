/*
 * Moves the target between its resting position and a point outside the camera's view, or fades it
 * when the device prefers less motion. CoShowAnimation and CoHideAnimation wrap AnimateShow and
 * AnimateClose for callers that wait in a coroutine. The resting position is read once in
 * OnCreated, so the target must stand there by then.
 */
using System.Collections;
using System.Numerics;

namespace Cellora;

/// <summary>Lets the body of one of the older director's popups spring in from outside the view, and out again.</summary>
sealed class PopupAnimation(Camera cam, SceneObject target) : Component, IAnimationHandler
{
    const float Amplitude = 0.8f;
    const float TimeAdjustment = 0.625f;

    Vector2 originalPos;

    /// <summary>Is there from the opening until the body starts to go.</summary>
    public SceneObject? BG { get; set; }

    public DIRECTION ShowDirection { get; set; }

    public DIRECTION CloseDirection { get; set; }

    public float ShowDuration { get; set; } = 0.7f;

    public float CloseDuration { get; set; } = 0.3f;

    public Ease ShowEase { get; set; } = Ease.OutElastic;

    public Ease CloseEase { get; set; } = Ease.InElastic;

    /// <summary>
    /// Serves as the period of the elastic ease, not as the length of the tween: 0.7 * 0.625 =
    /// 0.4375 with the defaults.
    /// </summary>
    public float AdjustedShowTime => ShowDuration * TimeAdjustment;

    public float AdjustedCloseTime => CloseDuration + CloseDuration * TimeAdjustment;

    protected override void OnCreated() => originalPos = target.Position.AsVector2();

    public IEnumerator CoShowAnimation()
    {
        yield return AnimateShow();
    }

    public IEnumerator CoHideAnimation()
    {
        yield return AnimateClose();
    }

    public Tween AnimateShow(Action? onComplete = null)
    {
        BG?.Active = true;
        // The kill comes before the reset, so that a close still running cannot move the body
        // again. The reset is needed because a finished close leaves the body outside the view or
        // at opacity 0.
        Tweens.Kill(this);
        (target.Position, target.Opacity) = (new(originalPos, target.Z), 1);
        var move = ShowDirection == DIRECTION.NONE ? Tween.Pause(0)
            : Device.PrefersLessMotion ? target.OpacityTo(1, LessMotion.Shorten(ShowDuration)).From(0)
            : target.MoveTo(originalPos, ShowDuration, ShowEase).From(-Outside(ShowDirection))
                .Elastic(Amplitude, AdjustedShowTime);
        return move.Key(this).OnComplete(onComplete);
    }

    public Tween AnimateClose(Action? onComplete = null)
    {
        BG?.Active = false;
        Tweens.Kill(this);
        // Without a direction there is still a tween, of 0 seconds, so that the key, onComplete
        // and a waiting coroutine work as in the other cases.
        var move = CloseDirection == DIRECTION.NONE ? Tween.Pause(0)
            : Device.PrefersLessMotion ? target.OpacityTo(0, LessMotion.Shorten(CloseDuration))
            : target.MoveTo(Outside(CloseDirection), CloseDuration, CloseEase).Elastic(Amplitude, AdjustedCloseTime);
        return move.Key(this).OnComplete(onComplete);
    }

    /// <summary>The view of the camera, in units of the world.</summary>
    public Vector2 GetScreenSize() => cam.View.Size;

    public Vector2 GetRandomDestination() => DIRECTION.RANDOM.ToVector() * GetScreenSize();

    Vector2 Outside(DIRECTION direction) =>
        direction == DIRECTION.RANDOM ? GetRandomDestination() : direction.ToVector() * GetScreenSize().Y;
}
