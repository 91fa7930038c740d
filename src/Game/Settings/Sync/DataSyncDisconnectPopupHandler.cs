using Cellora.Account;

namespace Cellora.Settings;

/// <summary>Signs this device out. On the server the sync code goes on leading to the account.</summary>
[Guarded]
sealed class DataSyncDisconnectPopupHandler : SyncPopup
{
    protected override SceneObject Layout() => QuestionCard.Of("Disconnect?", OnClickClose,
        QuestionCard.Text("This game forgets your sync code: write it down if you want to connect again. "
            + "Your progress is still saved to the same account."),
        new HexButton(ButtonLook.Quiet, "Show code") { Font = Fonts.Name, ClickedAsync = SyncCodeSignIn.ShowCode },
        new HexButton(ButtonLook.Coral, "Disconnect") { Font = Fonts.Name, Clicked = OnClickDisconnect });

    void OnClickDisconnect()
    {
        TaloranHelper.SocialLogout().Forget();
        Close();
    }
}
