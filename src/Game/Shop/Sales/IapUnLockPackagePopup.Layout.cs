/*
 * Builds the popup that sells a locked package. Layout assigns the four fields as it builds the
 * frame, so OnWillEnter can then set the title, the missing stars and the price.
 */
namespace Cellora.Shop;

partial class IapUnLockPackagePopupHandler
{
    PopupFrame frame = null!;
    Field stars = null!;
    Label starCount = null!;
    PriceButton itemPrice = null!;

    protected override SceneObject Layout() => frame = new PopupFrame("", OfferCard.Wide)
    {
        Closed = OnEscape,
        Body =
        {
            new OfferWindow("chest_closed", 224),
            (stars = OfferCard.MissingStars(out starCount)),
            new Label("Unlock this package now", Fonts.Name) { Height = 48, Color = Palette.Slate },
            (itemPrice = new PriceButton(ButtonLook.Amber) { Size = OfferCard.ButtonSize, ClickedAsync = OnClick_buy }),
        },
    };
}
