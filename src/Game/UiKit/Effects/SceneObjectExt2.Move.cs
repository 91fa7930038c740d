using System.Numerics;

namespace Cellora;

// Pops and slides. Where a tween has an ease with an overshoot, the last argument is how far it goes beyond its end.
partial class SceneObjectExt2
{
    const float Overshoot = 1.7f;

    public static Tween Popup(this SceneObject go, float dur)
    {
        Arrive(go);
        return go.ScaleTo(1, dur, Ease.OutBack).OnStart(go.Activate);
    }

    public static Tween Popout(this SceneObject go, float dur, bool autoDestruct)
    {
        Arrive(go);
        return go.ScaleTo(0, dur, Ease.InQuad).OnComplete(() => Deactivate(go, autoDestruct));
    }

    /// <summary>Jumps up and bounces where it lands, so many times. The height is a length of the world.</summary>
    public static Tween Bounce(this SceneObject go, float offsetY, int count, float period = 0.2f, object? tweenId = null)
    {
        Arrive(go);
        var ground = go.WorldPosition;
        void Show(float part) => go.WorldPosition = ground with { Y = ground.Y + offsetY * (1 - MathF.Abs(1 - 2 * part)) };
        var jumps = new ValueTween<float>(go, period, () => 0, Show, float.Lerp, 1)
            .Ease(Ease.OutBounce).Loop(count).Changes(TweenKinds.Placement);
        return tweenId is null ? jumps : jumps.Key(tweenId);
    }

    /// <summary>Moves by a way of the world.</summary>
    public static Tween Slide(this SceneObject go, Vector3 offset, float dur, Ease ease = Ease.OutQuad, float easeParam = Overshoot)
    {
        Arrive(go);
        return go.MoveWorldTo(go.WorldPosition + offset, dur, ease).Overshoot(easeParam);
    }

    public static Tween Slide2(this SceneObject go, Vector2 offset, float dur, Ease ease = Ease.OutQuad, float easeParam = Overshoot) =>
        Slide(go, new(offset, 0), dur, ease, easeParam);

    /// <summary>Moves by a way within the parent.</summary>
    public static Tween SlideLocal(this SceneObject go, Vector3 offset, float dur, Ease ease = Ease.OutQuad, float easeParam = Overshoot)
    {
        Arrive(go);
        return go.MoveTo(go.Position + offset, dur, ease).Overshoot(easeParam);
    }

    public static Tween SlideLocal2(this SceneObject go, Vector2 offset, float dur, Ease ease = Ease.OutQuad, float easeParam = Overshoot) =>
        SlideLocal(go, new(offset, 0), dur, ease, easeParam);

    public static Tween SlideX(this SceneObject go, float xPos, float dur, Ease ease = Ease.OutQuad, float easeParam = Overshoot) =>
        SlideLocal(go, new(xPos, 0, 0), dur, ease, easeParam);

    public static Tween SlideY(this SceneObject go, float yPos, float dur, Ease ease = Ease.OutQuad, float easeParam = Overshoot) =>
        SlideLocal(go, new(0, yPos, 0), dur, ease, easeParam);

    public static Tween SlideXYElastic(this SceneObject go, float xPos, float yPos, float dur, float amplitude, float period) =>
        SlideLocal(go, new(xPos, yPos, 0), dur, Ease.OutElastic).Elastic(amplitude, period);

    /// <summary>Moves to a place within the parent.</summary>
    public static Tween SlideLocalAbs(this SceneObject go, Vector3 offset, float dur, Ease ease = Ease.OutQuad, float easeParam = Overshoot)
    {
        Arrive(go);
        return go.MoveTo(offset, dur, ease).Overshoot(easeParam);
    }

    /// <summary>The height stays that of the world, also below a parent that was moved.</summary>
    public static Tween SlideXAbs(this SceneObject go, float xPos, float dur, Ease ease = Ease.OutQuad, float easeParam = Overshoot)
    {
        Arrive(go);
        return SlideLocalAbs(go, go.WorldPosition with { X = xPos }, dur, ease, easeParam);
    }

    public static Tween SlideYAbs(this SceneObject go, float yPos, float dur, Ease ease = Ease.OutQuad, float easeParam = Overshoot)
    {
        Arrive(go);
        return SlideLocalAbs(go, go.WorldPosition with { Y = yPos }, dur, ease, easeParam);
    }
}
