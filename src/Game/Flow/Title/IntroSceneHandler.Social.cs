/*
 * Leads to the social scene, on the tab for teams or the one for the ranking. Both clicks first
 * ask MayEnterSocial, which itself tells the player the reason when it refuses, so the callers
 * simply stop. Every way in ends in EnterSocialScene, for teams perhaps after a reconnection.
 */
using Cellora.Account;
using Cellora.Leaderboard;
using Cellora.Quests;
using Cellora.Settings;

namespace Cellora.Flow;

// The way to the teams and the ranking, which need the network and some memory.
partial class IntroSceneHandler
{
    static void OnClickBand()
    {
        if (!MayEnterSocial())
            return;
        // Reconnects only if an outage cut the connection and is over by now. Without a cut, or
        // while the outage lasts, the scene opens directly.
        if (TaloranHelper.IsDisconnectedByServiceUnavailable && !TaloranHelper.IsServiceUnavailable)
            ReconnectAndEnterTeam().Forget();
        else
            EnterSocialScene(SocialSceneHandler.Param.BAND);
    }

    static void OnClickLeaderboard()
    {
        if (MayEnterSocial())
            EnterSocialScene(SocialSceneHandler.Param.BILLBOARD);
    }

    static async Task ReconnectAndEnterTeam()
    {
        bool isReady;
        // The lock covers the waiting alone and is lifted even if that throws, so it is gone
        // before the scene changes or an alert opens.
        using (new ScreenLock(enableCurtain: true))
            isReady = await TaloranHelper.WaitReady();
        if (isReady)
            EnterSocialScene(SocialSceneHandler.Param.BAND);
        else if (TaloranHelper.IsServiceUnavailable)
            await TaloranHelper.ShowServiceUnavailableAlert();
        else
            TellNoNetwork();
    }

    /// <summary>Tells the player why not.</summary>
    static bool MayEnterSocial()
    {
        // The network comes first: offline and short of memory, the player hears only of the
        // network.
        if (!Device.IsOnline)
            TellNoNetwork();
        else if (LowMemoryHandler.IsMemoryLowWarning)
            NativeInterface.ShowAlert("warning", "Low Memory.", "OK", null);
        else
            return true;
        return false;
    }

    static void EnterSocialScene(SocialSceneHandler.Param tab)
    {
        OverlayQue.CloseOverlay(QuestNotice.Overlay);
        Scene.TransitionName = "Fade";
        SceneBridge.ChangeTo(SocialSceneHandler.PageName, tab);
    }

    static void TellNoNetwork() => PopupManager.Queue(DataSyncFailPopupHandler.PopupName, SYNC_MESSAGE.NO_NETWORK);
}
