using System.Numerics;

namespace Cellora.Shop;

/// <summary>Puts the coin counter in the same place on every screen, so that a popup's lies exactly over the page's.</summary>
static class CoinBars
{
    public const string BundleBadgeTemplate = "BundleBadge";

    /// <summary>From the upper right corner of the game's column to the counter's middle.</summary>
    static readonly Vector2 coinUIFromTopRight = new(121.1f, TopLine.TOP_UI_FROM_CANVAS_TOP);

    /// <summary>A counter for the page that this is part of: in the corner of its frame, or else on its canvas.</summary>
    [Guarded]
    public static CoinUIControl? CreateCoinUI(SceneObject tr)
    {
        var canvas = FindScreenCanvas(tr);
        if (canvas?.FindBelow<PageFrame>() is { } frame)
            return Into(frame.Corner);
        if (canvas is not null)
            return CreateCanonicalCoinUI(canvas);

        R7NLogger.LogWarning("Top coin bar: no screen canvas found, falling back to the older bar.");
        var bar = Into(tr);
        bar.Scale = 1 / Screen.UnitsPerWorld; // it stands in the world
        return bar;
    }

    /// <summary>A counter above the dimming of the popup that this is part of; none if the popup has no canvas.</summary>
    public static CoinUIControl? CreatePopupCoinUI(SceneObject? offsetTr)
    {
        var bar = CreateCanonicalCoinUI(offsetTr?.FindAbove<Canvas>() ?? FindScreenCanvas(offsetTr));
        var others = Scenes.FindAll<CoinUIControl>().Where(other => other != bar);
        if (bar is not null && others.MaxBy(static other => other.FindAbove<PopupHandler>()?.GetSortingOrder() ?? 0) is { } covered)
            bar.Add(new CounterCover(bar, covered)); // a popup below this one may hide the page's
        return bar;
    }

    public static CoinUIControl? CreateCanonicalCoinUI(Canvas? canvas)
    {
        var bar = canvas is null ? null : Into(canvas);
        ApplyCanonicalCoinUIPlacement(bar, true, canvas, false);
        return bar;
    }

    /// <summary>For a popup that carries a counter in its own layout.</summary>
    public static void AlignEmbeddedCoinUI(Component? popupHandler) =>
        ApplyCanonicalCoinUIPlacement(popupHandler?.Owner.FindBelow<CoinUIControl>(), true, null, false);

    /// <summary>The place is held by anchors, so it stays right when the window changes.</summary>
    public static void ApplyCanonicalCoinUIPlacement(Element? coinRT, bool applyScale, Canvas? canvas, bool followSafeAreaTop)
    {
        canvas ??= coinRT?.FindAbove<Canvas>();
        if (coinRT is null || canvas is null)
            return;
        if (coinRT.Parent != canvas)
            coinRT.AttachTo(canvas);
        var inset = followSafeAreaTop ? SafeAreaControlCanvas.TopInsetCanvasPx() : 0;
        (coinRT.Anchor, coinRT.Pivot) = (Anchor.Top, new(0.5f));
        coinRT.Offset = new(PageFrame.ColumnWidth / 2 - coinUIFromTopRight.X, -coinUIFromTopRight.Y - inset);
        if (applyScale)
            coinRT.Scale = 1;
        coinRT.Index = canvas.Children.Count - 1;
    }

    /// <summary>The first canvas of the page or popup that this is part of.</summary>
    public static Canvas? FindScreenCanvas(SceneObject? anchor)
    {
        while (anchor is { Parent.Parent: not null } && anchor.FindComponent<ScreenHandler>() is null)
            anchor = anchor.Parent;
        return anchor?.FindBelow<Canvas>();
    }

    /// <summary>A coin that belongs to nobody yet.</summary>
    public static CoinFlyer CreateCoin() => new() { Size = new(CoinUIControl.CoinSize) };

    /// <summary>The badge that announces a bundle, at a local place of its new parent.</summary>
    [Guarded]
    public static SceneObject? CreateBadgeUI(Vector3 offset, SceneObject tr)
    {
        var badge = Templates.Make(BundleBadgeTemplate);
        badge?.AttachTo(tr);
        badge?.Position = offset;
        return badge;
    }

    static CoinUIControl Into(SceneObject parent)
    {
        var bar = new CoinUIControl();
        parent.Add(bar);
        return bar;
    }
}
