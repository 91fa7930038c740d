namespace Cellora.Settings;

/// <summary>Waits for the player who comes back from writing a review.</summary>
[Guarded]
sealed class ReviewCompletePopupHandler : PopupHandler
{
    public override void OnEscape() => Close();

    protected override SceneObject Layout() => QuestionCard.Of("Thank you!", Close,
        QuestionCard.Text("We are glad that you took the time. The next puzzle is waiting."),
        new HexButton(ButtonLook.Amber, "OK") { Clicked = Close });
}
