namespace Cellora;

/// <summary>Effects that a screen starts on an object with one call.</summary>
[Guarded]
public static partial class SceneObjectExt2
{
    /// <summary>Turns it by an angle, whole turns included.</summary>
    public static Tween Rotate(this SceneObject go, float eulerZ, float dur)
    {
        Tweens.Complete(go);
        return go.RotateBy(eulerZ, dur);
    }
}
