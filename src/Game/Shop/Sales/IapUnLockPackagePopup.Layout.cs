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
            (stars = new Field
            {
                new Label("Stars still missing", Fonts.Body) { Grows = true, Align = Align.Left, Color = Palette.Umber },
                new Icon("star", 36),
                (starCount = new Label("", Fonts.Name) { Color = Palette.Slate }),
            }),
            new Label("Unlock this package now", Fonts.Name) { Height = 48, Color = Palette.Slate },
            (itemPrice = new PriceButton(ButtonLook.Amber) { Size = OfferCard.ButtonSize, ClickedAsync = OnClickBuy }),
        },
    };
}
