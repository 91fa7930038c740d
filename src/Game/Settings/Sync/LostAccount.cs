using Cellora.Account;
using Cellora.CloudSave;
using Cellora.Flow;

namespace Cellora.Settings;

/// <summary>Asks the player how to go on where the server no longer knows the account.</summary>
static class LostAccount
{
    const string Text =
        "This game can't log in any more: the server doesn't know your account, or the login for it was damaged. Your progress on "
        + "this computer is safe.\n\nBegin a new account on this server, or enter the sync code of another copy of Cellora?";

    public static async Task Ask()
    {
        var answer = await Alerts.Show("Account not found", Text, "New account", "Enter a code", "Not now");
        if (answer > 1)
            return;
        if (!await TaloranHelper.BeginNewAccount())
            PopupManager.Queue(DataSyncFailPopupHandler.PopupName, SYNC_MESSAGE.CONNECTION_FAIL);
        else if (answer == 1)
        {
            await Frames.Until(static () => // a new account first has its own sync
                SceneBridge.CurrentSceneName() == Director.TitlePage && !SceneBridge.IsChanging && !ImprintaHelper.IsSyncing);
            PopupManager.Queue(DataSyncConnectPopupHandler.PopupName);
        }
    }
}
