namespace Cellora;

/// <summary>
/// Effects that a screen starts on an object with one call. Each first ends the object's earlier ones of its own kind, and returns
/// its tween, to be refined, awaited or stopped.
/// </summary>
[Guarded]
static partial class SceneObjectExt2
{
    /// <summary>Shows a picture of the world that was hidden, and wakes the object.</summary>
    public static void Activate(this SceneObject go)
    {
        if (!IsAlive(go))
            return;
        if (Renderer(go) is { } renderer)
            renderer.Visible = true;
        go.Active = true;
    }

    /// <summary>Puts an object to sleep, or hides only its picture.</summary>
    public static void Deactivate(this SceneObject go, bool autoDestruct = false, Action? onComplete = null)
    {
        if (!IsAlive(go))
            return;
        if (autoDestruct)
            go.Active = false;
        else if (Renderer(go) is { } renderer)
            renderer.Visible = false;
        else
            Log.Warning($"{go} has no picture to hide; pass autoDestruct to deactivate it.");
        onComplete?.Invoke();
    }

    /// <summary>Places the lower edge of its picture so many pixels above the bottom of the main camera's view.</summary>
    public static void PositionFromBottom(this SceneObject go, float pixelOffset)
    {
        var half = Renderer(go)?.WorldBounds.Height / 2 ?? 0;
        var size = Camera.Main!.Size;
        go.Y = half - size + pixelOffset * (2 * size / Screen.Height);
    }

    /// <summary>A public field or property by its name; the default where there is none.</summary>
    public static T? GetPropValue<T>(object target, string name)
    {
        var type = target.GetType();
        var value = type.GetField(name) is { } field ? field.GetValue(target) : type.GetProperty(name)?.GetValue(target);
        return value is null ? default : (T)value;
    }

    public static void SetPropValue<T>(object target, string name, T val)
    {
        if (target.GetType().GetField(name) is { } field)
            field.SetValue(target, val);
        else
            target.GetType().GetProperty(name)?.SetValue(target, val);
    }

    /// <summary>Ends its moves, turns and pops; colours and fades go on.</summary>
    static void Arrive(SceneObject go) => Tweens.Complete(go, TweenKinds.Placement);

    /// <summary>What shows itself in the world; elements of a canvas belong to the canvas.</summary>
    static Graphic? Renderer(SceneObject go) => go is Element ? null : go as Graphic;
}
