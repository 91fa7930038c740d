namespace Cellora.Play;

/// <summary>Asks whether to leave the level, and closes with the answer.</summary>
[Guarded]
sealed class PlayExitPopupHandler : PopupHandler
{
    public override void OnEscape() => OnClickClose();

    protected override SceneObject Layout() => QuestionCard.Of("Leave this level?", OnClickClose,
        QuestionCard.Text("You go back to the title, and the blocks go back to the tray."),
        new HexButton(ButtonLook.Quiet, "Stay") { Clicked = OnClickClose },
        new HexButton(ButtonLook.Coral, "Leave") { Clicked = OnClickOk });

    void OnClickOk() => Close(true);

    void OnClickClose() => Close(false);
}
