/*
 * Answers the clicks on the title page and the back key. Most handlers queue a popup or change the
 * scene, and where closing a popup may alter the page, a callback redraws the buttons it can
 * affect. The daily and rotate handlers share SetSubBtn for that, the settings run SetUIAndData,
 * and the store refreshes the season's offers.
 */
using Cellora.Net;
using Cellora.Play;
using Cellora.Quests;
using Cellora.Services;
using Cellora.Store;

namespace Cellora.Flow;

// The modes, the menu and the back key.
partial class IntroSceneHandler
{
    const string DailyPopup = "DailyPuzzlePopup";

    static string MoreGamesAddress => Addresses.Of(PlatformContext.ConfigurationTable.more_games_address);

    public override void OnEscape()
    {
        // With a social canvas up the key does nothing here, so the exit question doesn't come on
        // top of it.
        if (!Director.AnySocialCanvasActive())
            PopupManager.Queue("ExitPopup");
    }

    /// <summary>
    /// The flag tells ordinary play from rotate play: OnClickRotatePlay opens the same page with
    /// true.
    /// </summary>
    static void OnClickPlay() => SceneBridge.ChangeTo(PackageSceneHandler.PageName, false);

    static void OnClickQuick()
    {
        var index = Array.FindIndex(Catalogue.packages, PackageShelves.IsLastPlayed);
        // The index feeds this assertion alone. QuickPlay.Next searches for itself and goes on to
        // other packages when the one last played has no level to offer.
        Debugger.Assert(index >= 0, FormattableString.Invariant(
            $"intro scene package index is out of range{index}, pack name : {Catalogue.options.record.quickPackageName}"));
        // Null means that no package was played yet or no level is left; the player then stays on
        // the page.
        if (QuickPlay.Next() is not var (package, level))
            return;
        LevelProgress.OpenFirstLevel(package);
        (Catalogue.currentPackage, Catalogue.currentLevel) = (package, level);
        SceneBridge.ChangeTo(PlaySceneHandler.PageName, new PlaySceneParameter());
    }

    void OnClickDaily()
    {
        // Testers go straight to the popup, without a quest report, a mark or a count of stars.
        if (!IsTester)
        {
            QuestReporter.FirstDaily();
            TitleVisit.MarkKnown(TitleVisit.NewDailyKey);
            // Exactly DailyUnlockCount stars are enough, one fewer leads to the unlock popup.
            // Brain mode opens the daily puzzles whatever the count.
            if (Catalogue.StarCount() < Director.DailyUnlockCount && !Director.IsBrainMode)
            {
                PopupManager.Queue("DailyUnLockPackagePopup");
                return;
            }
        }
        PopupManager.Queue(DailyPopup, null, _ => SetSubBtn());
        // Refreshed now and again on closing, so that whatever happens inside the popup shows too.
        SetSubBtn();
    }

    void OnClickRotatePlay()
    {
        QuestReporter.FirstRotate();
        TitleVisit.MarkKnown(TitleVisit.NewRotateKey);
        // The lock holds only if all four conditions do: a deployed build, no cheats, no edu user,
        // and a record that is still locked.
        if (DefineHelper.IsDeploy && !Profile.IsEnableCheat && !Profile.IsEduUser && Catalogue.userdata.record.isRotateLocked)
        {
            PopupManager.Queue("RotateUnLockPackagePopup", null, _ => SetSubBtn());
            return;
        }
        SceneBridge.ChangeTo(PackageSceneHandler.PageName, true);
        // Turns off rotateNotiBadge. A click on the locked mode returns earlier and keeps the
        // flag, so the badge can still appear after unlocking.
        Catalogue.userdata.SaveMarked("IntroSceneHandler.OnClickRotatePlay", static user => user.isFirstOpenedRotate = false);
    }

    static void OnClickMultiPlay() => PopupManager.Show("InstantMessagePopup", "Currently in maintenance.\nPlease use later.");

    void OnClickSetting() => PopupManager.Queue("SettingPopup", null, _ => SetUIAndData());

    static void OnClickMail() => Help.ShowHelpWithDeviceFacts();

    /// <summary>The good will counts for the quest also where there is no store to rate the game in.</summary>
    static void OnClickReview()
    {
        Ledgerwick.OpenStore(null, true);
        QuestReporter.FiveStar();
        Catalogue.tutorialdata.SaveMarked("IntroSceneHandler.OnClickReview", static shown => shown.isOpendReview = true);
    }

    static void OnClickMoreGame()
    {
        Platform.SetRecoverPoint("feed");
        NativeInterface.OpenURL(MoreGamesAddress);
    }

    void OnClickStore()
    {
        if (Profile.IsEduUser)
            R7NLogger.Log("Prevent EduUser to open StorePopup");
        else
            PopupManager.Queue("StorePopup", null, OnCloseStorePopup);
    }

    void OnCloseStorePopup(object? result)
    {
        // Done whatever the result, since a purchase in the store may have used up an offer.
        InvalidateSummerBadges();
        if (PlaySceneHandler.IsAvailableVideoAdTimes(VIDEO_REWARD_TYPE.STORE))
            CoinVideo.Offer(DailyClearPopupHandler.Zone.STORE_REWARD);
    }

    void OnClickDataSelector()
    {
        if (Director.AnySocialCanvasActive())
            return;
        LevelSetRoot.Instance.Toggle(() =>
        {
            Saved.Set("DataSet", DataContainer.GetPostfix() ?? "");
            InvalidateABText();
        });
    }
}
