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

    /// <summary>Whoever plays on after all, because something would be lost, finds the game and not this question.</summary>
    void OnClickOk()
    {
        Close();
        App.Close();
    }
}
