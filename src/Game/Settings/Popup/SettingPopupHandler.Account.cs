using Cellora.Account;
using Cellora.Net;
using Cellora.Teams;

namespace Cellora.Settings;

// The account: its id, and the ways to the cloud save.
partial class SettingPopupHandler
{
    /// <summary>The reminder on the connect button.</summary>
    public void RefreshNotiIcon(bool isSync) => facebookNoticeIcon.Active = !isSync;

    void OnClickTaloranId()
    {
        Device.Clipboard = TaloranHelper.UserId ?? "";
        if (!MessageBoxAnim.isShowing)
            MessageBoxAnim.Show("ID copied", 1000);
    }

    void OnClickConnect()
    {
        if (TaloranHelper.IsServiceUnavailable)
            TaloranHelper.ShowServiceUnavailableAlert().Forget();
        else
            BlockPopupTransition.CloseThenShow("DataSyncConnectPopup", null, _ => ShowAccount());
    }

    void OnClickDisconnect() => BlockPopupTransition.CloseThenShow("DataSyncDisconnectPopup");

    void ShowAccount()
    {
        if (!IsAlive(this))
            return;
        var isConnected = TaloranHelper.IsSocialLoggedIn;
        (facebookLoginBtn.Active, facebookLogoutBtn.Active, codeButton.Active) = (!isConnected, isConnected, isConnected);
        connection.Text = Addresses.IsServerBuiltIn ? LocalServerNote.Caption : isConnected ? "Connected" : "Not connected";
        RefreshNotiIcon(isConnected);
        (idLine.Active, idText.Text) = (!string.IsNullOrEmpty(TaloranHelper.UserId), "ID : " + TaloranHelper.UserId);
    }
}
