/*
 * Lays out the card for a clock that has run out: closing the frame answers false, while Retry
 * goes through OnClickOk.
 */
namespace Cellora.Play;

partial class TimeAttackRetryPopupHandler
{
    /// <summary>
    /// Kept because OnWillEnter chooses its icon and OnClickOk disables it.
    /// </summary>
    HexButton retry = null!;

    protected override SceneObject Layout() => new PopupFrame("Time is up", 544)
    {
        Closed = OnClickClose,
        Body =
        {
            Spacing = 24,
            With =
            {
                new Icon("icon_clock", 112, Palette.CoralText),
                new Label("Go on with a full clock?\nYour blocks stay where they are.", Fonts.Body)
                {
                    Wraps = true, Color = Palette.Slate,
                },
                (retry = new HexButton(ButtonLook.Amber, "Retry") { Clicked = OnClickOk }),
            },
        },
    };
}
