/*
 * Tells the player that a video is missing; CoinVideo shows it by PopupName after a load timeout,
 * and the frame's close, the OK button and escape all end in the same Close without an answer.
 */
namespace Cellora.Play;

/// <summary>A video didn't load in time.</summary>
[Guarded]
sealed class NoVideoPopupHandler : PopupHandler
{
    public const string PopupName = "NoVideoPopup";

    public override void OnEscape() => Close();

    protected override SceneObject Layout() => new PopupFrame("No video", 544)
    {
        Closed = Close,
        Body =
        {
            Spacing = 24,
            With =
            {
                new Icon("icon_video", 96, Palette.Umber),
                new Label("No video is ready just now.\nPlease try again later.", Fonts.Body)
                {
                    Wraps = true, Color = Palette.Slate,
                },
                new HexButton(ButtonLook.Amber, "OK") { Clicked = Close },
            },
        },
    };
}
