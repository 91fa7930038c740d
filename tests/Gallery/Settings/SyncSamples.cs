/*
 * Shows the popups for cloud saves, lost connections and account deletion. Some are shown by name
 * with made-up data; others come from the game's own helpers, whose tasks are started and not
 * awaited. The two that need a login and a server go through OpenWithOwnServer.
 */
using Cellora.CloudSave;
using Cellora.Consent;
using Cellora.Net;
using Cellora.Settings;

namespace Cellora.Gallery;

static class SyncSamples
{
    /// <summary>
    /// Built anew at each read, so samples do not share one object.
    /// </summary>
    static UserGameData OnServer => new() { starCount = 143, coinCount = 860 };

    [Sample]
    static void SyncConnect(SteppedGame game) => OpenWithOwnServer(game, "DataSyncConnectPopup");

    [Sample]
    static void SyncSuccess(SteppedGame game) => OpenWithOwnServer(game, "DataSyncSuccessPopup");

    [Sample]
    static void SyncDisconnect() => PopupManager.Show("DataSyncDisconnectPopup");

    [Sample]
    static void SyncFail() => PopupManager.Show("DataSyncFailPopup", SYNC_MESSAGE.NO_NETWORK);

    /// <summary>
    /// Neither side is plainly better: the first has fewer stars, 98 against 143, but more coins,
    /// 1240 against 860.
    /// </summary>
    [Sample]
    static void SyncChoice() =>
        PopupManager.Show("SelectDataPopup", new SelectDataParam(new() { starCount = 98, coinCount = 1240 }, OnServer));

    /// <summary>
    /// Both sides have the same counts, so the change of account is what the player is asked about.
    /// </summary>
    [Sample]
    static void SyncChoiceOfAccount()
    {
        Preferences.Set(Teams.Band.UserNameKey, "Ada"); // whoever has a name may have a team
        PopupManager.Show("SelectDataPopup", new SelectDataParam(OnServer, OnServer, changesAccount: true));
    }

    [Sample]
    static void SyncChoiceConfirm() =>
        PopupManager.Show("SelectDataConfirmPopup", new SelectDataConfirmParam(ResolveDataConflictResult.SelectServer, OnServer));

    [Sample]
    static void SyncByHand() => PopupManager.Show("DataSyncSaveLoadPopup");

    [Sample]
    static void SyncByHandSummary(SteppedGame game)
    {
        game.StartOutOfSeason();
        // The cloud's values are strings, numbers and time included, and travel with the kind in a
        // single array.
        Dictionary<string, string> cloud =
            new() { ["saveTime"] = "2026-03-05 14:07", ["starCount"] = "45", ["coinData"] = "120" };
        PopupManager.Show("DataSyncSaveLoad2Popup", new object[] { SYNC_KIND.LOAD, cloud });
    }

    /// <summary>
    /// Forget lets the sample return while the question is still waiting for its answer.
    /// </summary>
    [Sample]
    static void AccountLost() => LostAccount.Ask().Forget();

    [Sample]
    static void VideoWithoutNetwork() => PopupManager.Show("ConnectFailPopup");

    [Sample]
    static void PrivacyWithoutNetwork() => PopupManager.Show("ConnectFailGDPRPopup");

    [Sample]
    static void AccountDeletion() => AccountDeletionHelper.Show().Forget();

    [Sample]
    static void AccountDeletionConfirm(SteppedGame game)
    {
        AccountDeletion();
        // The clicks work on the popup that AccountDeletion has just opened, with "Continue" last.
        foreach (var target in (string[])["data", "purchases", "Continue"])
            game.Click(target);
    }

    [Sample]
    static void AccountDeletionFail() => AccountDeletionHelper.ShowFailPopup(new(false, "no answer")).Forget();

    [Sample]
    static void AccountDeletionComplete() => AccountDeletionHelper.ShowCompleteAndQuitPopup().Forget();

    [Sample]
    static void AccountSessionExpired() => SessionExpiredHelper.Show().Forget();

    static void OpenWithOwnServer(SteppedGame game, string popup)
    {
        game.PretendLogin();
        // Hands back the address already in use, so what this call brings is the built-in mark. It
        // has to be set before the popup opens.
        Addresses.UseServer(Addresses.Server, isBuiltIn: true);
        PopupManager.Show(popup);
    }
}
