namespace Cellora.Consent;

/// <summary>Tells how the deletion went. The back key is its one button.</summary>
abstract class AccountDeletionCommonOkPopupBase : AccountDeletionPopupBase
{
    event Action? OnDidClickOk;

    public void Initialize(Action ok) => OnDidClickOk += ok;

    public override void Cancel() => OnClickOkButton();

    protected SceneObject Notice(string title, string icon, string text, string button) =>
        On(DialogueWindows.Notice(title, icon, text, new(ButtonLook.Amber, button) { Clicked = OnClickOkButton }));

    void OnClickOkButton() => OnDidClickOk.Raise();
}
