namespace Cellora;

/// <summary>
/// Fades of a single picture or text by its colour, where <see cref="SceneObjectExt2"/> fades all below an object.
/// </summary>
static class JxCommonSceneObjectExt2
{
    /// <summary>A move or turn before it jumps to its end, and its actions are left out.</summary>
    public static Tween Round(SceneObject go, int count, float dur, bool clockwise)
    {
        Tweens.Complete(go, TweenKinds.Placement, callbacks: false);
        return go.Round(count, dur, clockwise);
    }

    /// <summary>From unseen. Nothing for an object that has no picture.</summary>
    public static Tween? FadeIn(SceneObject go, float duration, float targetAlpha = 1, Action? onComplete = null) =>
        (go as Graphic)?.FadeTo(targetAlpha, duration).From(0)
            .OnStart(() => ((Graphic)go).Visible = go.Active = true)
            .OnComplete(onComplete);

    /// <summary>
    /// Hides the picture at the end, or deactivates the whole object. A fade before it jumps to its end, and its actions are left out.
    /// </summary>
    public static Tween? FadeOut(SceneObject go, float duration, bool deActivate = false, Action? onComplete = null)
    {
        Tweens.Complete(go, TweenKinds.Color | TweenKinds.Keyed, callbacks: false);
        return (go as Graphic)?.FadeTo(0, duration).OnComplete(() =>
        {
            if (deActivate)
                go.Active = false;
            else
                ((Graphic)go).Visible = false;
            onComplete?.Invoke();
        });
    }
}
