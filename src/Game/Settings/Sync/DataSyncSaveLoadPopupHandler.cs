/*
 * Offers save, load and disconnect in one frame. Save and Load share TellIfOffline, which only
 * checks the network, while Disconnect signs out and closes the popup.
 */
using Cellora.Account;

namespace Cellora.Settings;

/// <summary>The menu for saving and loading by hand. The game syncs by itself: nothing opens it, and it moves nothing.</summary>
[Guarded]
sealed class DataSyncSaveLoadPopupHandler : SyncPopup
{
    protected override SceneObject Layout() => new PopupFrame("Cloud save")
    {
        Closed = OnClickClose,
        Body =
        {
            Spacing = 24,
            With =
            {
                new LocalServerNote(),
                SideBySide(
                    new HexButton(ButtonLook.Petrol, "Save", "icon_cloud") { Clicked = TellIfOffline },
                    new HexButton(ButtonLook.Petrol, "Load", "icon_device") { Clicked = TellIfOffline }),
                new SmallButton(ButtonLook.Quiet, "Disconnect") { Width = 260, Clicked = OnClickFacebookLogOut },
            },
        },
    };

    void OnClickFacebookLogOut()
    {
        // The logout is not awaited, so the popup closes without waiting for its outcome.
        TaloranHelper.SocialLogout().Forget();
        Close();
    }

    static void TellIfOffline()
    {
        // Online, a click has no effect; offline, this popup gives way to the failure notice with
        // NO_NETWORK as its reason.
        if (!Device.IsOnline)
            BlockPopupTransition.CloseThenShow(DataSyncFailPopupHandler.PopupName, SYNC_MESSAGE.NO_NETWORK);
    }
}
