/*
 * Builds the exchange popup: a text, a row that leads from the hint count to the coin count, and
 * the OK button. Labels and button are kept in fields because OnWillEnter writes the counts and
 * OnClickOK disables the button, so Layout must have run before either.
 */
using Cellora.Shop;

namespace Cellora.Settings;

partial class MigratePopupHandler
{
    Label txtHintCount = null!;
    Label txtCoinCount = null!;
    /// <summary>
    /// It has no sound of its own: OnClickOK plays the click, once it knows that no animation is
    /// running.
    /// </summary>
    HexButton ok = null!;

    protected override SceneObject Layout() => new PopupFrame("Hints become coins", OfferCard.Wide)
    {
        Body =
        {
            Spacing = 24,
            With =
            {
                new Label("Hints now cost coins.\nYours are exchanged:", Fonts.Body) { Wraps = true, Color = Palette.Umber },
                new Field
                {
                    Height = 112, Spacing = 16, Align = Align.Center,
                    With =
                    {
                        new Icon("icon_hint", 56, Palette.Slate),
                        (txtHintCount = new Label("", Fonts.Headline) { Color = Palette.Slate }),
                        new Icon("icon_next", 40, Palette.Umber),
                        OfferCard.Amount(out txtCoinCount),
                    },
                },
                (ok = new HexButton(ButtonLook.Amber, "OK") { Sound = null, Clicked = OnClickOK }),
            },
        },
    };
}
