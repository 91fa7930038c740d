using Cellora.Account;
using Cellora.CloudSave;
using Cellora.Consent;
using Cellora.Services;
using Cellora.Settings;

namespace Cellora.Flow;

// What the game does when the account has logged in, and when its session ends.
partial class Director
{
    /// <summary>Before the first scene, where the login begins.</summary>
    public static void SetTaloranCallback()
    {
        ColoredDebugger.Log("Director.SetTaloranCallback()");
        TaloranHelper.OnCompleteInit += static (result, type) => OnCompleteInitTaloran(result, type).Forget();
        TaloranHelper.OnSessionExpired += static () => OnSessionExpired().Forget();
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
            LostAccount.Ask().Forget();
        if (await ImprintaHelper.SyncWithInitLoginResult(result, type) == SyncResult.ServiceUnavailable)
        {
            Debugger.Log("Director.OnCompleteInitTaloran : sync service unavailable");
            if (DataConflictResolver.HasUserResolvedConflict) // or the player would believe that their choice has counted
                await TaloranHelper.ShowServiceUnavailableAlert();
        }
        if (!Platform.IsInitialized)
            await Frames.Until(static () => Platform.IsInitialized);
        Attempt(GameCenterClient.Authenticate, GameCenterAchievementReporter.SyncAchievements, GameStatsReporter.SyncProgress);
        ColoredDebugger.Log($"Gifts: {await ShowCustomReceiveItemsPopup()}");
        ColoredDebugger.Log($"UserId: {TaloranHelper.UserId}");
    }
}
