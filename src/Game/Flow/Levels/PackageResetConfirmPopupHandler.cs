namespace Cellora.Flow;

/// <summary>The second question before a finished package is played again. It closes with the answer.</summary>
[Guarded]
sealed class PackageResetConfirmPopupHandler : PopupHandler
{
    public override void OnEscape() => Close(false);

    // The answers change places, so that a double click on the first question doesn't answer this one too.
    protected override SceneObject Layout() => QuestionCard.Of("Are you sure?", OnEscape,
        QuestionCard.Text("You won't see the solved board of a level until you have solved it once more."),
        new HexButton(ButtonLook.Coral, "Start over") { Font = Fonts.Name, Clicked = () => Close(true) },
        new HexButton(ButtonLook.Quiet, "Keep boards") { Font = Fonts.Name, Clicked = OnEscape });
}
