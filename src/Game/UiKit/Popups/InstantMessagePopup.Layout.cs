/*
 * Builds the notice's frame, with a wrapping text above an OK button that closes it.
 */
namespace Cellora;

partial class InstantMessagePopupHandler
{
    /// <summary>
    /// Assigned in Layout, which must run before OnWillEnter writes to it.
    /// </summary>
    Label description = null!;

    protected override SceneObject Layout() => new PopupFrame("Notice", 544)
    {
        Body =
        {
            Spacing = 32,
            With =
            {
                (description = new Label("", Fonts.Body) { Wraps = true, Color = Palette.Slate }),
                new HexButton(ButtonLook.Amber, "OK") { Clicked = OnClickOk },
            },
        },
    };
}
