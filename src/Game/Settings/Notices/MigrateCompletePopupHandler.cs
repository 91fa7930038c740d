/*
 * Tells how many coins the exchange brought, by reading the static MigratePopupHandler.CoinCount
 * each time the popup is entered. It therefore has to be entered after the exchange has set that
 * count. OK and the escape key do no more than close it.
 */
using Cellora.Shop;

namespace Cellora.Settings;

/// <summary>Confirms the exchange of hints for coins.</summary>
[Guarded]
sealed class MigrateCompletePopupHandler : PopupHandler
{
    readonly Label txtContent = new("", Fonts.Body) { Wraps = true, Color = Palette.Slate };

    protected override void OnCreated() => CoinBars.CreatePopupCoinUI(Owner)!.DeActiveBtn();

    public override void OnWillEnter(object? param) => txtContent.Text =
        FormattableString.Invariant($"You got \"{MigratePopupHandler.CoinCount}\" coins from your\nprevious hint!");

    public override void OnEscape() => Close();

    protected override SceneObject Layout() => new PopupFrame("Exchanged", OfferCard.Wide)
    {
        Body =
        {
            Spacing = 24,
            With = { new OfferWindow("coins_3", 192), txtContent, new HexButton(ButtonLook.Amber, "OK") { Clicked = Close } },
        },
    };
}
