namespace Cellora;

/// <summary>Moves an element away from what covers the upper or the lower edge of the screen.</summary>
sealed class SafeAreaControlCanvas : Component
{
    public AlignOption uiAlign;

    float appliedGap;

    /// <summary>Pixels for one canvas unit.</summary>
    public static float CanvasScale() => Screen.Scale;

    public static float TopInsetCanvasPx() => ScreenEdges.Top / CanvasScale();

    protected override void OnEnabled()
    {
        Apply();
        SubscribeUntilDisabled(Screen.Resized, _ => Apply());
    }

    void Apply()
    {
        if (Owner is not Element element)
            return;
        var gap = uiAlign == AlignOption.TOP ? -TopInsetCanvasPx() : ScreenEdges.Bottom / CanvasScale();
        element.Y += gap - appliedGap;
        appliedGap = gap;
    }
}
