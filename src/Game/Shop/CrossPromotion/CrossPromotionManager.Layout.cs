/*
 * Builds the promotions' canvas, with one rolling frame and a scrolling strip, and places what is
 * on it. The frames start inactive and without an app; the manager's other half fills them on
 * Show. SizeStrip spreads the line-up each time it is shown and whenever the window is resized.
 */
using System.Numerics;

namespace Cellora.Shop;

partial class CrossPromotionManager
{
    const float RollingSize = 72;

    /// <summary>How much of its place in the strip a frame fills.</summary>
    const float LineupFill = 0.72f;

    Canvas canvas = null!;
    CrossPromotionFrame rollingFrame = null!;
    ScrollView strip = null!;
    Element content = null!;
    List<CrossPromotionFrame> lineupFrames = null!;

    LineupStrip Measures => new(PageFrame.ColumnWidth, Screen.Units.Y, apps.Count);

    /// <summary>From 0 to 1, from the lower left corner of the window.</summary>
    public void SetRollingViewportPosition(float vpX, float vpY, float scale)
    {
        SetRollingPositionByPercent(vpX * 100, vpY * 100);
        rollingFrame.Scale = scale;
    }

    /// <summary>
    /// 50 percent is the middle and gives no offset; 75 percent across a window 800 units wide
    /// gives 200.
    /// </summary>
    public void SetRollingPositionByPercent(float percentX, float percentY) =>
        SetRollingLocalPosition(Screen.Units * (new Vector2(percentX, percentY) / 100 - new Vector2(0.5f)));

    /// <summary>In canvas units, from the middle of the window.</summary>
    public void SetRollingLocalPosition(Vector2 localPos) => rollingFrame.Offset = localPos;

    protected override void OnCreated() => Subscribe(Screen.Resized, _ => SizeStrip());

    static CrossPromotionManager Make()
    {
        var manager = new CrossPromotionManager();
        // The manager sits beside the canvas, not under it, so OnFrame can switch the canvas off
        // and still be there to switch it on.
        Scenes.Keep(new SceneObject(nameof(CrossPromotionManager)) { manager, manager.Layout() });
        return manager;
    }

    Canvas Layout()
    {
        content = new("content") { Anchor = Anchor.Left, Pivot = new(0, 0.5f), Height = PageFrame.BannerHeight };
        // One frame for each app, paired by index when the line-up is shown. RotateOrder reorders
        // the apps but keeps their number.
        lineupFrames = apps.ConvertAll(_ => new CrossPromotionFrame(this) { Anchor = Anchor.Left, Active = false });
        lineupFrames.ForEach(content.Add);
        return canvas = new("promotions")
        {
            Order = DrawOrder.CoinBar, Active = false,
            With =
            {
                (rollingFrame = new(this) { Size = new(RollingSize), Active = false }),
                (strip = new("lineup")
                {
                    Anchor = Anchor.Bottom, Pivot = new(0.5f, 0), Size = new(PageFrame.ColumnWidth, PageFrame.BannerHeight),
                    Horizontal = true, Vertical = false, Active = false, With = { content },
                }),
            },
        };
    }

    /// <summary>
    /// With four apps, a column of 640 and a height of 1000, Icon is 112: the first middle lies at
    /// 94.4, and a frame measures 80.64 unless BannerHeight is less.
    /// </summary>
    void SizeStrip()
    {
        content.Width = Measures.Width;
        foreach (var (index, frame) in lineupFrames.Index())
            (frame.X, frame.Size) = (Measures.MiddleOf(index), new(Math.Min(Measures.Icon * LineupFill, PageFrame.BannerHeight)));
    }
}
