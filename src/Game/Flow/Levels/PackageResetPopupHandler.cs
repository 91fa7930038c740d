namespace Cellora.Flow;

/// <summary>The first of two questions before a finished package is played again. It closes with the answer.</summary>
[Guarded]
sealed class PackageResetPopupHandler : PopupHandler
{
    public override void OnEscape() => Close(false);

    protected override SceneObject Layout() => QuestionCard.Of("Play it again?", OnEscape,
        QuestionCard.Text("Every level of this package gets an empty board again. Your stars and your crown stay yours."),
        new HexButton(ButtonLook.Quiet, "Not now") { Clicked = OnEscape },
        new HexButton(ButtonLook.Amber, "OK") { IsSerious = true, Clicked = () => Close(true) });
}
