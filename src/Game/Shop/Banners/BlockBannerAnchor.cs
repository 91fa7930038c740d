using System.Numerics;
using Cellora.Ads;
using Cellora.Store;

namespace Cellora.Shop;

/// <summary>Watches the banner and the window's size for the screens that lay themselves out around them.</summary>
[Guarded]
static class BlockBannerAnchor
{
    /// <summary>The height of a mask above the bar that it belongs to, in world units.</summary>
    const float MaskOffset = 2;

    static int? queriedHeightPx;
    static (bool IsActive, bool IsRich, Banner? Banner, Vector2 Screen) last;

    static BlockBannerAnchor() => App.Resetting += () => (OnBannerChanged, queriedHeightPx, last) = (null, null, default);

    /// <summary>The banner has come, gone or been replaced, or the window has another size.</summary>
    public static event Action? OnBannerChanged;

    public static bool IsRich => Ledgerwick.IsRich;

    public static bool IsBannerActive =>
        !IsRich && AdManager.Instance is { Running: true, BannerInst: { IsLoaded: true, IsHidden: false } };

    /// <summary>0 while no banner shows. The network is asked once for each change.</summary>
    [Guarded(Failure = 0)]
    public static int CurrentBannerHeightPx => IsBannerActive ? queriedHeightPx ??= QueryBannerHeightPx() : 0;

    [Guarded(Failure = 0)]
    public static int QueryBannerHeightPx() => Math.Max(AdManager.GetBannerHeightInPixel(), 0);

    /// <summary>Once a frame.</summary>
    public static void Poll()
    {
        if (last.Screen == default)
            (last.Screen, last.IsRich) = (Screen.Size, IsRich);
        var now = (IsBannerActive, IsRich, AdManager.Instance?.BannerInst, Screen.Size);
        if (now == last)
            return;

        (last, queriedHeightPx) = (now, null);
        ScreenEdges.Refresh();
        OnBannerChanged.Each(Tell);
    }

    /// <summary>The banner's upper edge in the world; without a banner, that of the screen's obstructed strip.</summary>
    [Guarded(Failure = 0f)]
    public static float GetBannerPositionY() =>
        ((ScreenEdges.Bottom + CurrentBannerHeightPx) / Screen.Height - 0.5f) * GetScreenSize().Y
        + (Camera.Main?.WorldPosition.Y ?? 0);

    /// <summary>How much of the world the main camera sees; without one, how much the canvases cover.</summary>
    public static Vector2 GetScreenSize() => Camera.Main?.View.Size ?? Screen.Units / Screen.UnitsPerWorld;

    /// <summary>The spacing, at most the wished one, that fills the room between two masks evenly.</summary>
    [Guarded(Failure = 0f)]
    public static float GetWidgetInterval(SceneObject topMask, SceneObject bottomMask, float originalWidgetInterval)
    {
        var place = topMask.WorldPosition.AsVector2();
        var top = (Scene.CurrentScene()?.FromWorld(place) ?? place).Y;
        var total = Math.Abs(top - MaskOffset) + Math.Abs(bottomMask.Y);
        return originalWidgetInterval > 0 ? total / (MathF.Floor(total / originalWidgetInterval) + 1) : total;
    }

    /// <summary>Stands a bar and its mask on the banner.</summary>
    public static void SetBottomPosition(SceneObject bottomMask, SceneObject bottom, float addYPos)
    {
        var y = GetBannerPositionY() + addYPos;
        (bottomMask.Y, bottom.Y) = (y + MaskOffset, y);
    }

    static void Tell(Action subscriber)
    {
        try
        {
            subscriber();
        }
        catch (Exception exception)
        {
            R7NLogger.LogWarning($"[BlockBannerAnchor] OnBannerChanged subscriber threw: {exception}");
        }
    }
}
