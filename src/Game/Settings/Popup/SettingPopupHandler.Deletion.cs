using Cellora.Account;
using Cellora.Ads;
using Cellora.Analytics;
using Cellora.Consent;
using Cellora.Leaderboard;

namespace Cellora.Settings;

// Deleting the account: on the server at once, and on this device at the next start.
partial class SettingPopupHandler
{
    const float SecondsWithoutAds = 60;

    async Task OnClickDeleteAccount()
    {
        consentCurtain.Active = true;
        try { await ShowDeleteAccountPopup(); }
        finally { consentCurtain.Active = false; }
    }

    static async Task ShowDeleteAccountPopup()
    {
        if (!Device.IsOnline || TaloranHelper.HasNoServer)
            PopupManager.Show(DataSyncFailPopupHandler.PopupName, SYNC_MESSAGE.NO_NETWORK);
        else if (TaloranHelper.IsServiceUnavailable)
        {
            Debugger.Log("SettingPopupHandler.ShowDeleteAccountPopup : service unavailable");
            await TaloranHelper.ShowServiceUnavailableAlert();
        }
        else if (await AccountDeletionHelper.Show())
            await DeleteAndTell();
    }

    static async Task DeleteAndTell()
    {
        AdManager.Instance?.SkipInterstitial(SecondsWithoutAds);
        ErrorReason outcome;
        Scene.Lock();
        try { outcome = await ProcessDeleteAccount(); }
        finally { Scene.Unlock(); }
        if (outcome is not { IsOk: true })
        {
            TaloranHelper.TryAgain().Forget(); // for the player's next attempt
            await AccountDeletionHelper.ShowFailPopup(outcome);
            return;
        }
        await AccountDeletionHelper.ShowCompleteAndQuitPopup();
        App.Quit();
    }

    static async Task<ErrorReason> ProcessDeleteAccount()
    {
        var leaving = BillboardHelper.LeaveFormerRanks(); // what proves them the player's goes as well
        var outcome = TaloranHelper.IsReady ? await TaloranHelper.DeleteUser() : new(false, "taloran not connected");
        if (outcome.IsOk)
        {
            TaloranHelper.WipeAtNextStart(TaloranHelper.DeletedByPlayerKey); // before the notice, at which the game may be killed
            AnalyticsHelper.LogAccountDeleteSucceed(null);
        }
        await leaving; // only now, or a silent server would be waited for twice
        return outcome;
    }
}
