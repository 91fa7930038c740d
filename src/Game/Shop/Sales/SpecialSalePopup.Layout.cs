/*
 * Builds the card of the special sale and the animation that grows it out of its button. Layout
 * assigns the fields, and OnWillEnter fills them with amounts and prices on each entry.
 */
namespace Cellora.Shop;

partial class SpecialSalePopupHandler
{
    GrowAnimation grow = null!;
    Label amount = null!;
    Field allPackages = null!;
    StruckLabel fullPrice = null!;
    PriceButton price = null!;

    protected override SceneObject Layout()
    {
        // The close button has no sound of its own because OnEscape, which Closed calls, plays the
        // click.
        var frame = new PopupFrame("Special sale", OfferCard.Wide)
        {
            Closed = OnEscape, CloseButton = { Sound = null },
            Body =
            {
                new OfferWindow("gift_open", 224),
                OfferCard.Amount(out amount),
                (allPackages = Benefit("icon_crown", "All packages unlocked")),
                Benefit("icon_check", "No ads"),
                (fullPrice = new StruckLabel()),
                (price = new PriceButton(ButtonLook.Amber) { Size = OfferCard.ButtonSize, ClickedAsync = OnClickSale }),
            },
        };
        // The animation needs the card and the dimming of a finished frame; its origin follows in
        // OnWillEnter.
        Owner.Add(grow = new GrowAnimation(frame.Card, frame.Dimming));
        return frame;
    }

    protected override void OnCreated() => CoinBars.CreatePopupCoinUI(Owner)?.DeActiveBtn();

    static Field Benefit(string icon, string text) => new()
    {
        Height = 60, With = { new Icon(icon, 32, Palette.Umber), new Label(text, Fonts.Strong) { Color = Palette.Slate } },
    };
}
