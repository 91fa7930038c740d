/*
 * Builds the offline notice, whose close button and OK button share one handler. Title and button
 * text are looked up once, when Layout runs, while the label starts empty and carries a
 * LocalizationText with its key.
 */
namespace Cellora;

partial class NoNetworkPopupHandler
{
    protected override SceneObject Layout() => new PopupFrame(LocalizationHelper.GetString("uikit.no_network.title"), 544)
    {
        Closed = OnClickClose,
        Body =
        {
            Spacing = 24,
            With =
            {
                new Icon("icon_offline", 96, Palette.Umber),
                new Label("", Fonts.Body)
                {
                    Wraps = true, Color = Palette.Slate, With = { new LocalizationText("uikit.no_network.text") },
                },
                new HexButton(ButtonLook.Amber, LocalizationHelper.GetString("uikit.ok")) { Clicked = OnClickClose },
            },
        },
    };
}
