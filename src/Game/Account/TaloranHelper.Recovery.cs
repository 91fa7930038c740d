namespace Cellora.Account;

// The way back when the device can't log in to its account: the network was late, the server has lost it, or the login is damaged.
partial class TaloranHelper
{
    /// <summary>Seconds of silence after which the server counts as still away.</summary>
    const float ProbeSeconds = 5;

    /// <summary>Seconds until a server is asked again that is there, but has let nobody in.</summary>
    const float RefusalPause = 60;

    static Task<bool>? attempt;
    static double nextAttempt;

    /// <summary>Only a new account leads on. On another server it is the player who decides that.</summary>
    public static bool IsAccountLost { get; private set; }

    /// <summary>
    /// The player has chosen none, or an address that the game must not call. One that only waits for a deleted account's file has
    /// its server back at its next start.
    /// </summary>
    public static bool HasNoServer => TaloranConfig.LoginUrl == "" && !AccountRemains.Any;

    /// <summary>The login has failed, and <see cref="TryAgain"/> can hardly help.</summary>
    public static bool NeedsRestart =>
        IsInitFinished && CurrentState == LoginState.Disconnected && !IsDisconnectedByServiceUnavailable
        && (TaloranConfig.LoginUrl == "" || CredentialStore.IsForBuiltInServer || IsAccountLost || LacksConsent);

    static bool MayRepeatLogin =>
        CurrentState == LoginState.Disconnected && Device.IsOnline && !IsServiceUnavailable && !IsAccountLost
        && !LacksConsent && Clock.RealTime >= nextAttempt;

    /// <summary>
    /// Repeats a login that has failed, if that can help: a laptop may be awake before its network. For the player's own steps to
    /// whatever needs the account, and for nothing in the background. As long as the server is away, this is one small question of
    /// which nobody hears.
    /// </summary>
    /// <returns>Whether the account is connected.</returns>
    public static Task<bool> TryAgain() => ShareAttempt(RepeatLogin);

    /// <summary>As a new start of the game would, for one whose place another has taken.</summary>
    public static Task LogInAnew() => ShareAttempt(RenewLogin);

    /// <summary>The progress on the device stays, and so does the file with the old login.</summary>
    /// <returns>Whether the new account is connected.</returns>
    public static async Task<bool> BeginNewAccount()
    {
        ForgetLogin();
        await ManualInitAsync();
        return IsReady;
    }

    /// <summary>Or each of those who come together would have its own, with a sync and a question behind it.</summary>
    static Task<bool> ShareAttempt(Func<Task<bool>> logIn) => attempt is { IsCompleted: false } ? attempt : attempt = logIn();

    static async Task<bool> RenewLogin()
    {
        if (!IsReady || !(await TaloranBackend.CheckNetwork()).Data || !IsReady) // that server is slow, perhaps, but was there
            return IsReady;
        CurrentState = LoginState.Disconnected;
        await ManualInitAsync();
        return IsReady;
    }

    static async Task<bool> RepeatLogin()
    {
        if (!IsInitFinished) // whoever was faster than the start's login needs it all the same
            await Frames.Until(static () => IsInitFinished);
        if (!MayRepeatLogin || !(await TaloranBackend.CheckNetwork(ProbeSeconds)).Data || !MayRepeatLogin)
            return IsReady;
        await ManualInitAsync();
        if (!IsReady)
            nextAttempt = Clock.RealTime + RefusalPause;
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
