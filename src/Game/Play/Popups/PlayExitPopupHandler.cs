namespace Cellora.Play;

/// <summary>Asks whether to leave the level, and closes with the answer.</summary>
[Guarded]
sealed class PlayExitPopupHandler : PopupHandler
{
    public override void OnEscape() => OnClickClose();

    protected override SceneObject Layout() => new PopupFrame("Leave this level?", 544)
    {
        Closed = OnClickClose,
        Body =
        {
            Spacing = 32,
            With =
            {
                new Label("You go back to the title, and the blocks go back to the tray.", Fonts.Body)
                {
                    Wraps = true, Align = Align.Left, Color = Palette.Umber,
                },
                new Row
                {
                    Spacing = 16, ChildWidth = ChildSize.Fill,
                    With =
                    {
                        new HexButton(ButtonLook.Quiet, "Stay") { Clicked = OnClickClose },
                        new HexButton(ButtonLook.Coral, "Leave") { Clicked = OnClickOk },
                    },
                },
            },
        },
    };

    void OnClickOk() => Close(true);

    void OnClickClose() => Close(false);
}
