namespace Cellora.Account;

// The way back when the device can't log in to its account any more, now or ever: the server has lost it, or the login is damaged.
partial class TaloranHelper
{
    /// <summary>Only a new account leads on. On another server it is the player who decides that.</summary>
    public static bool IsAccountLost { get; private set; }

    /// <summary>
    /// The run has ended without a connection, and nothing repeats it. After a maintenance, the next attempt to go online does.
    /// </summary>
    public static bool NeedsRestart =>
        IsInitFinished && CurrentState == LoginState.Disconnected && !IsDisconnectedByServiceUnavailable;

    /// <summary>The progress on the device stays, and so does the file with the old login.</summary>
    /// <returns>Whether the new account is connected.</returns>
    public static async Task<bool> BeginNewAccount()
    {
        ForgetLogin();
        await ManualInitAsync();
        return IsReady;
    }

    static async Task HandleLostAccount(string reason, LoginBridge.TYPE kind)
    {
        R7NLogger.LogWarning($"The account is lost. {reason}");
        if (!CredentialStore.IsForBuiltInServer)
        {
            IsAccountLost = true;
            DealWithRequestError(reason, kind);
            return;
        }

        // There is nothing to ask: nobody else has this server, or could bring the account back. If it has no new one now, the next
        // start finds the old login again, and with it a reason to tell the player.
        if (!await HandleFirstLogin(kind, ForgetLogin))
            return;
        Alerts.Show(
            "New account on this computer",
            "The game's own server has lost your account, or the login for it was damaged. So you have a new account there. "
            + "Your progress is still here, but your team and your sync code are gone.").Forget();
    }

    static void ForgetLogin()
    {
        CredentialStore.PutAside();
        (info, IsAccountLost) = (null, false);
    }
}
