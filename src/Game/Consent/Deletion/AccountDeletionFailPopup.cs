using Cellora.Account;

namespace Cellora.Consent;

sealed class AccountDeletionFailPopup : AccountDeletionCommonOkPopupBase
{
    public SceneObject Layout() => Notice("Deletion failed", "icon_offline",
        "The server did not confirm the deletion. Your progress is still here. " + (TaloranHelper.NeedsRestart
            ? "Close the game, start it again and delete the account then."
            : "Please try again later."), "OK");
}
