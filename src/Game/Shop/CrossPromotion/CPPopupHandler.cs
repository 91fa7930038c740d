using Cellora.Store;

namespace Cellora.Shop;

/// <summary>Offers one other game of ours. It closes with true when the player has gone to its store page.</summary>
[Guarded]
sealed class CPPopupHandler : PopupHandler
{
    public override void OnEscape() => Close(false);

    protected override SceneObject Layout() => new PopupFrame("One more puzzle?", 544)
    {
        Closed = OnEscape,
        Body =
        {
            Spacing = 32,
            With =
            {
                new Icon("icon_games", 96, Palette.Lagoon),
                new Label("We have made another game that you may like.", Fonts.Body) { Wraps = true, Color = Palette.Slate },
                new HexButton(ButtonLook.Amber, "Have a look") { Clicked = OnClickOk },
            },
        },
    };

    void OnClickOk()
    {
        Ledgerwick.OpenStore(CrossPromotionSettings.IdPrefix + CrossPromotionSettings.Instance.SiblingPackage, false);
        Close(true);
    }
}
