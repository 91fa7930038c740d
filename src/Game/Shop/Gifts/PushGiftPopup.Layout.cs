/*
 * Builds the gift popup and keeps its parts in fields, which the handler's other half fills from
 * the message. The picture window and both reward lines start inactive, because a message may have
 * nothing for them. The confirm button leads to OnClickOK, and the frame's own closing to
 * OnEscape.
 */
namespace Cellora.Shop;

partial class PushGiftPopupHandler
{
    PopupFrame frame = null!;
    OfferWindow window = null!;
    Label itemAniCount = null!;
    Label rewardInfo = null!;
    Label details = null!;
    Label description = null!;
    HexButton confirm = null!;

    /// <summary>
    /// The close button is mute because OnEscape plays the click sound itself.
    /// </summary>
    protected override SceneObject Layout() => frame = new PopupFrame("Notice", OfferCard.Wide)
    {
        Closed = OnEscape, CloseButton = { Sound = null },
        Body =
        {
            (window = new OfferWindow("", 224)
            {
                Active = false,
                With = { (itemAniCount = new Label("", Fonts.Headline) { Size = new(150, 56), X = 160, Fit = Fit.Shrink }) },
            }),
            (rewardInfo = new Label("", Fonts.Headline) { Fit = Fit.Shrink, Color = Palette.Slate, Active = false }),
            (details = new Label("", Fonts.Caption) { Fit = Fit.Shrink, Color = Palette.Umber, Active = false }),
            (description = new Label("", Fonts.Body) { Wraps = true, Color = Palette.Slate }),
            new Element(),
            (confirm = new HexButton(ButtonLook.Amber, "OK") { Size = OfferCard.ButtonSize, ClickedAsync = OnClickOK }),
        },
    };
}
