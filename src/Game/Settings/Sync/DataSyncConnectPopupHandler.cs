using Cellora.Account;
using Cellora.Ads;
using Cellora.CloudSave;
using Cellora.Quests;

namespace Cellora.Settings;

/// <summary>
/// Ties the account to a sign-in and then syncs the progress. It stays open after a failed login, and closes after a sync.
/// </summary>
[Guarded]
sealed partial class DataSyncConnectPopupHandler : SyncPopup
{
    public const string PopupName = "DataSyncConnectPopup";
    const float SecondsWithoutAds = 30;
    const float LoginPatience = 2;

    bool hasLoggedIn;

    static DataSyncConnectPopupHandler() => App.Resetting += () => IsReconnecting = false;

    /// <summary>The account starts again for this popup, whose own sync follows: nobody else is to begin one.</summary>
    public static bool IsReconnecting { get; set; }

    /// <summary>This popup's own sync runs or is the next, so it tells of a failure itself.</summary>
    public bool IsSyncing => hasLoggedIn || TaloranHelper.CurrentState == LoginState.DuplicateLogin;

    public override void OnWillEnter(object? param) =>
        syncCodeButton.Active = TaloranHelper.IsCurrentPlatformSupported(SyncCodeSignIn.LoginType);

    /// <summary>What the button of a sign-in does.</summary>
    public Task OnClickConnect(LoginBridge.TYPE type)
    {
        var isUsable = type == LoginBridge.TYPE.FACEBOOK
            ? TaloranHelper.GetLoginBridge(type) is { IsReady: true }
            : TaloranHelper.IsCurrentPlatformSupported(type);
        if (TaloranHelper.IsServiceUnavailable || !isUsable)
            return TellFailure();
        if (TaloranHelper.CurrentState is LoginState.Disconnected or LoginState.TryConnect)
            return ReconnectAndConnect(type);
        return TaloranHelper.IsReadyToSocialLogin ? Connect(type) : TellFailure();
    }

    async Task ReconnectAndConnect(LoginBridge.TYPE type) => await (await Reconnect() ? Connect(type) : TellFailure());

    /// <summary>A login that takes longer goes on by itself, and the player can click again.</summary>
    static async Task<bool> Reconnect()
    {
        using var held = new ScreenLock(enableCurtain: true);
        IsReconnecting = TaloranHelper.CurrentState == LoginState.Disconnected;
        try
        {
            var (attempt, end) = (TaloranHelper.TryAgain(), Clock.UnscaledTime + LoginPatience);
            await Frames.Until(() => attempt.IsCompleted || Clock.UnscaledTime >= end);
            return TaloranHelper.IsReady;
        }
        finally { IsReconnecting = false; }
    }

    Task Connect(LoginBridge.TYPE type)
    {
        if (!TaloranHelper.IsCurrentPlatformSupported(type))
            return TellFailure();
        if (!Device.IsOnline)
            return Tell(SYNC_MESSAGE.NO_NETWORK);
        Platform.SetRecoverPoint("datasynclogin"); // coming back from a sign-in is no return from a pause
        if (!TaloranHelper.IsReadyToSocialLogin)
            return TellFailure();

        QuestReporter.SigninPlatform();
        if (type == LoginBridge.TYPE.FACEBOOK)
            QuestReporter.SigninFacebook();
        return ProcessLoginAndSync(type);
    }

    async Task ProcessLoginAndSync(LoginBridge.TYPE type)
    {
        LoginResult login;
        SyncResult? sync;
        DataConflictResolver.HasUserBackedOut = false;
        using (new ScreenLock(enableCurtain: true))
        {
            AdManager.Instance?.SkipInterstitial(SecondsWithoutAds);
            login = await TaloranHelper.SocialLogin(type);
            hasLoggedIn = login.IsSuccess();
            sync = hasLoggedIn ? await ImprintaHelper.SyncWithSocialLoginResult(login, type) : null;
        }

        var isCancelled = DataConflictResolver.HasUserBackedOut
            || (login == LoginResult.NativeLoginFail && TaloranHelper.GetLoginBridge(type) is { IsCancelled: true });
        if (sync is { } result)
            await OnCompleteSyncWhenSocialLogin(result);
        else if (!isCancelled)
            await TellFailure(login == LoginResult.ServiceUnavailable);
    }

    /// <summary>Without a sync the sign-in is dropped again, so that nobody believes their progress to be saved.</summary>
    async Task OnCompleteSyncWhenSocialLogin(SyncResult result)
    {
        if (result == SyncResult.Success)
            await SyncCodeSignIn.ShowNewCode();
        else
            await TaloranHelper.SocialLogout();
        Close();
        if (result == SyncResult.Success)
            PopupManager.Show("DataSyncSuccessPopup");
        else if (!DataConflictResolver.HasUserBackedOut)
            await TellFailure(result == SyncResult.ServiceUnavailable);
    }

    static Task TellFailure(bool isMaintenance = false) => isMaintenance || TaloranHelper.IsServiceUnavailable
        ? TaloranHelper.ShowServiceUnavailableAlert()
        : Tell(Device.IsOnline ? SYNC_MESSAGE.CONNECTION_FAIL : SYNC_MESSAGE.NO_NETWORK);

    static Task Tell(SYNC_MESSAGE reason)
    {
        PopupManager.Show(DataSyncFailPopupHandler.PopupName, reason);
        return Task.CompletedTask;
    }
}
