namespace Cellora.Settings;

/// <summary>Asks whether to leave the game.</summary>
[Guarded]
sealed class ExitPopupHandler : PopupHandler
{
    public override void OnEscape() => Close();

    protected override SceneObject Layout() => QuestionCard.Of("Quit Cellora?", Close,
        QuestionCard.Text("Your stars and coins will be here when you come back."),
        new HexButton(ButtonLook.Quiet, "Stay") { Clicked = Close },
        new HexButton(ButtonLook.Petrol, "Quit") { Sound = null, IsSerious = true, Clicked = OnClickOk });

    static void OnClickOk() => App.Close();
}
