namespace Cellora.Consent;

sealed class AccountDeletionCompletePopup : AccountDeletionCommonOkPopupBase
{
    public SceneObject Layout() => Notice("Account deleted", "icon_bin",
        "Thank you for playing. The game closes now, and begins anew the next time you open it.", "Quit game");
}
