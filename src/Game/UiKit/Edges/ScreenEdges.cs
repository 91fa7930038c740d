namespace Cellora;

/// <summary>What covers the edges of the screen, in pixels.</summary>
static class ScreenEdges
{
    static ScreenEdges() => App.Resetting += () => Changed = null;

    /// <summary>The banner has come or gone, or a screen wants its margins worked out again.</summary>
    public static event Action? Changed;

    public static float Top => Math.Max(Screen.Height - Screen.SafeArea.Top, 0);

    public static float Bottom => Math.Max(Screen.SafeArea.Bottom, 0);

    public static float Banner => IBanner.Link.Other?.CurrentBannerHeightPx ?? 0;

    public static void Refresh() => Changed.Raise();
}
