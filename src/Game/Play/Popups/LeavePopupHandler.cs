namespace Cellora.Play;

/// <summary>Asks whether to leave what is being played, and closes with the answer.</summary>
[Guarded]
abstract class LeavePopupHandler(string question, string warning) : PopupHandler
{
    protected readonly Label consequence = QuestionCard.Text(warning);

    public override void OnEscape() => OnClickClose();

    protected override SceneObject Layout() => QuestionCard.Of(question, OnClickClose,
        consequence,
        new HexButton(ButtonLook.Quiet, "Stay") { Clicked = OnClickClose },
        new HexButton(ButtonLook.Coral, "Leave") { Clicked = OnClickOk });

    void OnClickOk() => Close(true);

    void OnClickClose() => Close(false);
}
