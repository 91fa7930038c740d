/*
 * Builds the popup that tells how a locked package opens: a motto, a row with a lock and the
 * condition, and an OK button. Layout leaves the title and both texts empty and keeps their
 * controls in fields; OnWillEnter fills them from the current package, so Layout has to run before
 * it.
 */
namespace Cellora.Flow;

partial class UnLockPackagePopupHandler
{
    PopupFrame frame = null!;
    Label motto = null!;
    Label desc = null!;

    protected override SceneObject Layout() => frame = new PopupFrame("", 544)
    {
        Closed = OnClick_close,
        Body =
        {
            Spacing = 24,
            With =
            {
                (motto = QuestionCard.Text("")),
                new Field
                {
                    Height = 0, Spacing = 16, Padding = 16,
                    With =
                    {
                        new Icon("icon_lock", 44, Palette.Slate),
                        (desc = new Label("", Fonts.Strong)
                        {
                            Grows = true, Wraps = true, Align = Align.Left, Color = Palette.Slate,
                        }),
                    },
                },
                new HexButton(ButtonLook.Amber, "OK") { Clicked = OnClickOk },
            },
        },
    };
}
