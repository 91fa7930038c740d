namespace Cellora;

/// <summary>
/// Effects that a screen starts on an object with one call. Each brings the object's earlier ones to their end first, and returns
/// its tween, to be refined, awaited or stopped.
/// </summary>
[Guarded]
static partial class SceneObjectExt2
{
    /// <summary>Shows a picture of the world that was hidden, and wakes the object.</summary>
    public static void Activate(this SceneObject go)
    {
        if (Renderer(go) is { } renderer)
            renderer.Visible = true;
        go.Active = true;
    }

    /// <summary>Puts an object to sleep, or hides only its picture.</summary>
    public static void Deactivate(this SceneObject go, bool autoDestruct = false, Action? onComplete = null)
    {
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

    /// <summary>What shows itself in the world; elements of a canvas belong to the canvas.</summary>
    static Graphic? Renderer(SceneObject go) => go is Element ? null : go as Graphic;
}
