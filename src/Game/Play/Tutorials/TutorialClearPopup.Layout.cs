/*
 * Builds the popup's column and keeps the prize, title, message and button in fields, because
 * OnWillEnter hands them to the entrance of the praise. Layout therefore has to run before the
 * popup is entered.
 */
namespace Cellora.Play;

partial class TutorialClearPopupHandler
{
    Label title = null!;
    Label textClear = null!;
    HexButton btnRoot = null!;

    protected override SceneObject Layout() => new PopupFrame(width: 544)
    {
        Body =
        {
            Spacing = 24,
            With =
            {
                (praise = new Praise("star", 192)),
                (title = new Label("Well done!", Fonts.Headline) { Color = Palette.Slate }),
                (textClear = new Label("That is all there is to it.\nEvery full board earns you a star.", Fonts.Body)
                {
                    Wraps = true, Color = Palette.Umber,
                }),
                (btnRoot = new HexButton(ButtonLook.Amber, "Next") { Clicked = OnClickNext }),
            },
        },
    };
}
