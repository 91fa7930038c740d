/*
 * Layout creates the star label and the price button, and OnWillEnter fills both at each entry.
 * The value given to Close is the popup's result: true only after a successful purchase, and false
 * from the escape key and the frame's close button, which share OnEscape.
 */
using System.Globalization;
using Cellora.Flow;
using Cellora.Shop;
using Cellora.Store;

namespace Cellora.Settings;

/// <summary>Tells how far the rotate mode still is, and sells it. It closes with true when it was bought.</summary>
[Guarded]
sealed class RotateUnLockPackagePopupHandler : PopupHandler
{
    Label starCount = null!;
    PriceButton itemPrice = null!;

    public override void OnWillEnter(object? param)
    {
        itemPrice.ShowPriceOf(ItemIds.RotateMode);
        // Shows the stars still missing: if 100 are needed and the player has 70, it reads 30.
        starCount.Text = (Director.RotateUnlockCount - DataContainer.Data.StarCount()).ToString(CultureInfo.InvariantCulture);
    }

    public override void OnEscape() => Close(false);

    protected override SceneObject Layout() => new PopupFrame("Rotate mode", OfferCard.Wide)
    {
        Closed = OnEscape,
        Body =
        {
            new OfferWindow("icon_rotate", 160) { Pile = { Color = Palette.Cream } },
            QuestionCard.Text("Turn each block before you lay it. The mode opens by itself when you have the stars."),
            OfferCard.MissingStars(out starCount),
            new Label("Or unlock it now", Fonts.Name) { Height = 48, Color = Palette.Slate },
            (itemPrice = new PriceButton(ButtonLook.Amber) { Size = OfferCard.ButtonSize, ClickedAsync = OnClick_buy }),
        },
    };

    async Task OnClick_buy()
    {
        // A purchase that returns false leaves the popup open, so the player can try again or
        // close it.
        if (await StoreHelper.Purchase(ItemIds.RotateMode))
            Close(true);
    }
}
