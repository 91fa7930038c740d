/*
 * Builds the card for a completed package, with the praise on top and title, message and buttons
 * below. The handler's OnWillEnter fills the labels and hands title, messageRoot and btnRoot to
 * the praise, so whatever is put into one of these comes in with its group.
 */
namespace Cellora.Play;

partial class PackageClearPopupHandler
{
    Label title = null!;
    Column messageRoot = null!;
    Label message2 = null!;
    /// <summary>
    /// Switched off as a whole when no package was opened, or the "Unlocked" pill would stand there
    /// without a name.
    /// </summary>
    Field unlockParent = null!;
    /// <summary>
    /// May hold several package names in one text, hence the shrinking fit.
    /// </summary>
    Label unlockMessage = null!;
    Row btnRoot = null!;
    /// <summary>
    /// Starts inactive. The handler turns it on when the message comes, and leaves it off where the
    /// device prefers less motion.
    /// </summary>
    SceneObject coloredPaper = null!;

    protected override SceneObject Layout() => new PopupFrame
    {
        Body =
        {
            Spacing = 24, Padding = new(0, 0, 0, 24),
            With =
            {
                (praise = new Praise("crown", 224) { (coloredPaper = new HexBurst(224) { Active = false }) }),
                (title = new Label("Package complete", Fonts.Headline) { Color = Palette.Slate }),
                (messageRoot = new Column
                {
                    Width = 528, Spacing = 12, Align = Align.Top,
                    With =
                    {
                        new Label("You have cleared the", Fonts.Body) { Color = Palette.Umber },
                        (message2 = new Label("", Fonts.Title) { Fit = Fit.Shrink, Color = Palette.Slate }),
                        (unlockParent = new Field
                        {
                            Align = Align.Center,
                            With =
                            {
                                new Pill("Unlocked", Palette.Lagoon, Palette.Cream, "icon_check"),
                                (unlockMessage = new Label("", Fonts.Name) { Fit = Fit.Shrink, Color = Palette.Slate }),
                            },
                        }),
                    },
                }),
                (btnRoot = new Row
                {
                    Spacing = 16,
                    With =
                    {
                        ReplayButton(OnClickReplay),
                        new HexButton(ButtonLook.Amber, "OK") { Grows = true, Clicked = OnClickOk },
                    },
                }),
            },
        },
    };
}
