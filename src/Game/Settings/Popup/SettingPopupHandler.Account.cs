/*
 * Fills the account area of the settings popup and routes its connect, disconnect and copy
 * buttons. ShowAccount reads the login state anew each time and keeps none of it; SetBtn calls it
 * at every refresh, and OnClickConnect hands it on as the callback of the connect popup.
 */
using Cellora.Account;
using Cellora.CloudSave;
using Cellora.Net;
using Cellora.Teams;

namespace Cellora.Settings;

// The account: its id, and the ways to the cloud save.
partial class SettingPopupHandler
{
    /// <summary>The reminder on the connect button.</summary>
    public void RefreshNotiIcon(bool isSync) => facebookNoticeIcon.Active = !isSync;

    /// <summary>Only what is sent as it is played counts as connected.</summary>
    static string Connection =>
        TaloranHelper.IsAccountLost ? "Account not found"
        : !TaloranHelper.IsSocialLoggedIn ? "Not connected"
        : !TaloranHelper.IsReady ? "Offline"
        : ImprintaHelper.Gate.IsTakenOver ? "Saved by another copy"
        : TaloranHelper.IsCodeElsewhere || !ImprintaHelper.IsInStep ? "Not in sync"
        : "Connected";

    void OnClickTaloranId()
    {
        Device.Clipboard = TaloranHelper.UserId ?? "";
        if (!MessageBoxAnim.isShowing)
            MessageBoxAnim.Show("ID copied", 1000);
    }

    void OnClickConnect()
    {
        // An outage is tested before a lost account, so while the service is unavailable the
        // player gets that alert and this popup stays open.
        if (TaloranHelper.IsServiceUnavailable)
            TaloranHelper.ShowServiceUnavailableAlert().Forget();
        else if (TaloranHelper.IsAccountLost)
        {
            Close();
            LostAccount.Ask().Forget();
        }
        else
            BlockPopupTransition.CloseThenShow(DataSyncConnectPopupHandler.PopupName, null, _ => ShowAccount());
    }

    void OnClickDisconnect() => BlockPopupTransition.CloseThenShow("DataSyncDisconnectPopup");

    void ShowAccount()
    {
        // As a callback this can run after the popup is gone, when its controls must no longer be
        // touched.
        if (!IsAlive(this))
            return;
        // A lost account counts as unconnected even while the social login stands, which brings
        // back the connect button and with it the way to LostAccount.Ask.
        var isConnected = TaloranHelper.IsSocialLoggedIn && !TaloranHelper.IsAccountLost;
        (facebookLoginBtn.Active, facebookLogoutBtn.Active, codeButton.Active) = (!isConnected, isConnected, isConnected);
        connection.Text = Addresses.IsServerBuiltIn ? LocalServerNote.Caption : Connection;
        // True hides the reminder, so with IsBackup off it never shows, connected or not.
        RefreshNotiIcon(isConnected || !ImprintaConfig.IsBackup);
        (idLine.Active, idText.Text) = (!string.IsNullOrEmpty(TaloranHelper.UserId), "ID : " + TaloranHelper.UserId);
    }
}
