/*
 * Draws the practice banner as a plate along the top or bottom edge of its own canvas. Make builds
 * the canvas and adds the component to it, and from then on OnLate decides whether the plate is
 * seen. PracticeAds relies on this when it says that its banner covers no popups.
 */
using Cellora.Store;

namespace Cellora.Ads;

/// <summary>
/// The picture of the practice banner. It steps aside for popups, whose cards may reach down to it, and goes with the purchase
/// itself, as it promises.
/// </summary>
sealed class PracticeStrip : Component
{
    Plate strip = null!;

    public static Canvas Make(bool onBottom)
    {
        var picture = new PracticeStrip();
        var canvas = picture.Layout(onBottom);
        canvas.Add(picture);
        return canvas;
    }

    /// <summary>
    /// Only the plate is switched, not the canvas that owns this component, so the strip can come
    /// back when the popup has closed.
    /// </summary>
    protected override void OnLate() => strip.Active = PopupManager.CurrentPopup == null && !Ledgerwick.IsRich;

    /// <summary>
    /// The pivot lies on the same edge as the anchor. The height is the one that
    /// GetBannerHeightInPixel reports after scaling.
    /// </summary>
    Canvas Layout(bool onBottom) => new(nameof(PracticeStrip))
    {
        Order = DrawOrder.Banner,
        With =
        {
            (strip = new Plate(Palette.Ink)
            {
                Anchor = onBottom ? Anchor.FillBottom : Anchor.FillTop, Pivot = new(0.5f, onBottom ? 0 : 1),
                Height = PageFrame.BannerHeight,
                With =
                {
                    new Row
                    {
                        Spacing = 16,
                        With =
                        {
                            new Icon("walker_idle", 64),
                            new Column
                            {
                                new Label(PracticeAds.Mark, Fonts.Name) { Color = Palette.Mist },
                                new Label("It has no link. Any purchase removes it.", Fonts.Caption) { Color = Palette.IdleText },
                            },
                        },
                    },
                },
            }),
        },
    };
}
