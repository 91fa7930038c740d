namespace Cellora.Settings;

/// <summary>Greets the player at the first start after an update.</summary>
[Guarded]
sealed class NoticePopupHandler : PopupHandler
{
    public override void OnEscape() => Close();

    protected override SceneObject Layout() => QuestionCard.Of("Cellora was updated", Close,
        QuestionCard.Text("You are playing a new version. Packages and quests that came with it are marked as new."),
        new HexButton(ButtonLook.Amber, "OK") { Clicked = Close });
}
