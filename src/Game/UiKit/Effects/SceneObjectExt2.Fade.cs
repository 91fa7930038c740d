/*
 * Fades, blinks and recolours objects through tweens that the caller gets back. The popup effects
 * run a fade beside a scaling and return only the scaling. The recursive ones join several fades
 * in one sequence under the object's name, by which a later call ends it. FadeIn and FadeOut end
 * no earlier tween themselves; the effects built on them do that first.
 */
using System.Numerics;

namespace Cellora;

// Colour and opacity.
partial class SceneObjectExt2
{
    const float FadeScale = 2;

    /// <summary>
    /// Null for what is no Graphic, and then onComplete is not called.
    /// </summary>
    public static Tween? ChangeColor(this SceneObject go, float duration, Color targetColor, Action? onComplete = null)
    {
        Tweens.Complete(go, TweenKinds.Color | TweenKinds.Keyed);
        return (go as Graphic)?.ColorTo(targetColor, duration).OnComplete(onComplete);
    }

    /// <summary>Swings between invisible and visible and ends invisible. Only elements of a canvas blink.</summary>
    public static Tween? Blink2(this SceneObject go, int count, float period = 0.6f, float alphaMax = 1)
    {
        Tweens.Kill(go, TweenKinds.Color | TweenKinds.Keyed);
        if (go is not Element graphic)
            return null;
        graphic.Alpha = 0;
        // Two legs make a blink: 3 of 0.6 s are 6 legs of 0.3 s, the last one down to zero.
        return graphic.FadeTo(alphaMax, period / 2).Loop(count * 2, yoyo: true).OnStart(go.Activate);
    }

    public static Tween FadeIn(this SceneObject go, float duration = 0.5f, float targetAlpha = 1, Action? onComplete = null)
    {
        go.Active = true;
        return go.OpacityTo(targetAlpha, duration).From(0).OnComplete(onComplete);
    }

    public static Tween FadeOut(this SceneObject go, float duration = 0.5f, bool deActivate = false, Action? onComplete = null) =>
        go.OpacityTo(0, duration).OnComplete(() =>
        {
            if (deActivate)
                go.Active = false;
            onComplete?.Invoke();
        });

    /// <summary>Comes out of the eye of the player: from twice its size and from nothing.</summary>
    public static Tween PopupFadeIn(this SceneObject go, float dur = 1)
    {
        // Comes before ScaleXY is read: halfway through an earlier pop, a passing size would
        // become the final one.
        Tweens.Complete(go, TweenKinds.Placement | TweenKinds.Opacity);
        FadeIn(go, dur);
        return go.ScaleTo(go.ScaleXY, dur).From(new Vector2(FadeScale));
    }

    /// <summary>
    /// With autoDestruct the object is only deactivated at the end, not destroyed.
    /// </summary>
    public static Tween PopupFadeOut(this SceneObject go, float dur, bool autoDestruct = false)
    {
        Tweens.Complete(go, TweenKinds.Placement | TweenKinds.Opacity);
        FadeOut(go, dur, autoDestruct);
        return go.ScaleTo(FadeScale, dur);
    }

    /// <summary>Fades it and everything below that has an opacity of its own.</summary>
    public static Tween FadeInRecursively(this SceneObject go, float duration = 0.5f, float targetAlpha = 1, Action? onComplete = null)
    {
        Tweens.Complete(go.Name);
        return Together(go, item => FadeIn(item, duration, targetAlpha)).OnComplete(onComplete);
    }

    public static Tween FadeOutRecursively(this SceneObject go, float duration = 0.5f, bool deActivate = false, Action? onComplete = null)
    {
        Tweens.Complete(go.Name);
        // Deactivate passes onComplete on, but only if the object is still alive.
        return Together(go, item => FadeOut(item, duration, deActivate)).OnComplete(() => Deactivate(go, deActivate, onComplete));
    }

    static Tween Together(SceneObject go, Func<SceneObject, Tween> fade)
    {
        var sequence = new Sequence(go);
        // Goes first because FadeIn wakes the object, and the search below leaves out inactive
        // ones.
        sequence.Insert(0, fade(go));
        foreach (var item in go.FindAllBelow<SceneObject>(inactive: false))
            if (item != go && item.Opacity < 1)
                sequence.Insert(0, fade(item));
        return sequence.Key(go.Name);
    }
}
