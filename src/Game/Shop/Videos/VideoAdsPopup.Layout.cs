/*
 * Builds the popup's picture, text and Watch button. OnWillEnter then sets picture and text by
 * zone. Closing the frame answers false through OnEscape, while Watch answers whether the device
 * is online.
 */
namespace Cellora.Shop;

partial class VideoAdsPopupHandler
{
    /// <summary>
    /// Assigned while Layout builds the tree, which must precede OnWillEnter.
    /// </summary>
    OfferWindow window = null!;
    Label desc = null!;

    protected override SceneObject Layout() => new PopupFrame("Watch a video", OfferCard.Wide)
    {
        Closed = OnEscape,
        Body =
        {
            Spacing = 24,
            With =
            {
                (window = new OfferWindow("coins_2", 192)),
                (desc = new Label("", Fonts.Body) { Wraps = true, Color = Palette.Slate }),
                new HexButton(ButtonLook.Amber, "Watch", "icon_video")
                {
                    // It may come up where "Play" lies on the title page.
                    Size = OfferCard.ButtonSize, IsSerious = true, Clicked = Watch,
                },
            },
        },
    };
}
