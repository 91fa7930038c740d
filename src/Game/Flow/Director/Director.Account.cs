using Cellora.Account;
using Cellora.CloudSave;
using Cellora.Consent;
using Cellora.Leaderboard;
using Cellora.Play;
using Cellora.Services;
using Cellora.Settings;

namespace Cellora.Flow;

// What the game does when the account has logged in, and when its session ends.
partial class Director
{
    static bool IsLevelPlayed => SceneBridge.CurrentSceneName() == PlaySceneHandler.PageName;

    /// <summary>The login has asked about it on the way to another account. The next visit to the title page asks again.</summary>
    static bool HasPutOffOwnCopy =>
        TaloranHelper.IsCodeElsewhere && ImprintaHelper.Gate.IsUndecided && DataConflictResolver.HasUserBackedOut;

    /// <summary>Before the first scene, where the login begins.</summary>
    public static void SetTaloranCallback()
    {
        ColoredDebugger.Log("Director.SetTaloranCallback()");
        TaloranHelper.OnCompleteInit += static (result, type) => OnCompleteInitTaloran(result, type).Forget();
        ImprintaHelper.OnCompleteDataSync += TellIfChoiceFailed;
        TaloranHelper.OnSessionExpired += static () => OnSessionExpired().Forget();
    }

    /// <summary>Or the player would believe that it has counted. The popup for connecting tells its failures itself.</summary>
    static void TellIfChoiceFailed(SyncResult result, ResolveDataConflictResult choice)
    {
        if (result == SyncResult.Success || !DataConflictResolver.HasUserResolvedConflict
            || choice is not (ResolveDataConflictResult.SelectClient or ResolveDataConflictResult.SelectServer)
            || PopupManager.GetOpenedPopups.Any(static popup => popup is DataSyncConnectPopupHandler { IsSyncing: true }))
            return;
        if (result == SyncResult.ServiceUnavailable)
            TaloranHelper.ShowServiceUnavailableAlert().Forget();
        else
            PopupManager.Show(DataSyncFailPopupHandler.PopupName,
                choice == ResolveDataConflictResult.SelectClient ? SYNC_MESSAGE.SAVE_FAIL : SYNC_MESSAGE.LOAD_FAIL);
    }

    static async Task OnSessionExpired()
    {
        ColoredDebugger.Log("Director.OnSessionExpired()");
        await SessionExpiredHelper.Show();
    }

    static async Task OnCompleteInitTaloran(LoginResult result, LoginBridge.TYPE type)
    {
        ColoredDebugger.Log($"Director.OnCompleteInitTaloran : {result}, {type}");
        if (DataSyncConnectPopupHandler.IsReconnecting)
        {
            Debugger.Log("Director.OnCompleteInitTaloran : skip auto sync while reconnecting");
            return;
        }
        if (TaloranHelper.IsAccountLost)
            AskAboutLostAccount().Forget();
        if (HasPutOffOwnCopy)
            result = LoginResult.R7NLoginFail; // to the sync, which would put the same question at once
        if (await ImprintaHelper.SyncWithInitLoginResult(result, type) == SyncResult.ServiceUnavailable)
            Debugger.Log("Director.OnCompleteInitTaloran : sync service unavailable");
        if (!Platform.IsInitialized)
            await Frames.Until(static () => Platform.IsInitialized);
        Attempt(
            GameCenterClient.Authenticate, GameCenterAchievementReporter.SyncAchievements, GameStatsReporter.SyncProgress,
            UploadMissedStars);
        await EndOfLevel();
        ColoredDebugger.Log($"Gifts: {await ShowCustomReceiveItemsPopup()}");
        ColoredDebugger.Log($"UserId: {TaloranHelper.UserId}");
    }

    static async Task AskAboutLostAccount()
    {
        await EndOfLevel();
        await LostAccount.Ask();
    }

    /// <summary>The login may end late, and nothing that it brings is worth a block in the player's hand.</summary>
    static Task EndOfLevel() => IsLevelPlayed ? Frames.Until(static () => !IsLevelPlayed) : Task.CompletedTask;

    /// <summary>
    /// The game may have been closed right after a clear, before the ranking heard of it. After the sync, which may have brought
    /// other progress. What has arrived before isn't sent again.
    /// </summary>
    static void UploadMissedStars()
    {
        if (!QualitySettingHandler.IsLowEffect && DataContainer.Data.StarCount() is > 0 and var stars)
            LeaderboardDataHelper.UploadPlayerData(stars, 0);
    }
}
