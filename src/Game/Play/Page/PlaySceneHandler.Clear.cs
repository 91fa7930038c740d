using System.Collections;
using Cellora.Account;
using Cellora.CloudSave;
using Cellora.Flow;
using Cellora.Quests;
using Cellora.Services;
using Cellora.Store;
using Zone = Cellora.Quests.DailyClearPopupHandler.Zone;

namespace Cellora.Play;

// A board is full: what is kept, what is told, and where the page goes next.
partial class PlaySceneHandler
{
    /// <summary>The finished board has the stage to itself for so long.</summary>
    const float ClearPause = 0.8f;

    void OnClear(float playTime, int moveCount)
    {
        if (onStateClear)
            return;
        (onStateClear, isStatsPuzzleActive) = (true, false);
        Debugger.Assert(playTime >= 0, "PlaySceneHandler playTime >= 0");
        Debugger.Assert(moveCount >= 0, "PlaySceneHandler moveCount >= 0");

        // The game may be stopped at any moment: the clear is kept before it is celebrated, and not without its gift and quests.
        Preferences.InOneSave(run.isDaily ? ClearPuzzleOfRun : () => ClearLevel(LevelClear.Save(Catalogue, playTime, moveCount)));
        ReportClear(playTime);
        CloseFreeHint();
        ShowTools();
        puzzleCtrl.ClearAnimation();
    }

    void OnMouseCount(int moveCount, bool exact)
    {
        StepBrainBar(exact);
        ShowTools();
        if (!onStateClear && Effort.DeservesFreeHint(moveCount, CurrentLevel.blockcount))
            SetFreeHint();
    }

    void ClearLevel(LevelClear clear)
    {
        Run(clear.HasReward ? CoRewardPopupOpen(DailyReward.Won(Zone.CLEAR_20TIMES)) : CoClearPopupOpen(clear));
        GameStatsReporter.ReportMainLevelClear();
        if (clear.IsFirstClear)
        {
            GameCenterAchievementReporter.ReportLevelClear();
            GameStatsReporter.SyncProgress();
        }
        Announce(clear);
        ReportLevelQuests();
    }

    static void Announce(LevelClear clear)
    {
        if (clear.UnlockedPackages.Length > 0)
            QuestNotice.Unlocked(clear.UnlockedPackages);
        if (clear.IsPackageClear)
        {
            QuestReporter.PackageClear();
            QuestReporter.Crown();
        }
        if (clear.UnlocksRotate)
            QuestNotice.Unlocked(QuestNotice.RotateMode);
        if (clear.UnlocksDaily)
            QuestNotice.Unlocked(QuestNotice.DailyPuzzle);
    }

    static void ReportLevelQuests()
    {
        QuestReporter.Time();
        QuestReporter.Turn();
        QuestReporter.Clear();
    }

    IEnumerator CoRewardPopupOpen(DailyReward reward)
    {
        yield return Wait.Seconds(ClearPause);
        UploadClear();
        PraisePopupHandler.ReportProgress(); // there is no card that would do it
        ShowReward(reward, () =>
        {
            StageLogEnd(true);
            DoNextLevel();
        });
    }

    IEnumerator CoClearPopupOpen(LevelClear clear)
    {
        yield return Wait.Seconds(ClearPause);
        UploadClear();
        if (clear.IsPackageClear)
        {
            MakeWay(true); // that popup dims the page itself
            PopupManager.Queue("PackageClearPopup", clear.UnlockedPackages, AfterPraise(clear, OnClosePackageClearPopup));
        }
        else
        {
            Dim(true);
            PopupManager.Queue("ClearPopup", clear.IsFirstClear, AfterPraise(clear, OnCloseClearPopup));
        }
    }

    static void UploadClear()
    {
        if (!QualitySettingHandler.IsLowEffect)
            ImprintaHelper.UploadClientDatas(new(SnapshotKeys.UserGame), new(SnapshotKeys.Package, GetPackIdx()));
    }

    /// <summary>Closed without a choice, the popup leaves the finished board to the player.</summary>
    Action<object?> AfterPraise(LevelClear clear, Action<LevelClear> goOn) => hasChosen =>
    {
        StageLogEnd(true);
        var arrival = SceneBridge.Arrival(); // asked for before the video's, which is offered last
        if (hasChosen is true)
            goOn(clear);
        else
        {
            onStateClear = false;
            Dim(false);
            ShowTools();
        }
        var isAtNextBoard = hasChosen is true && !SceneBridge.IsChanging; // where the player must not reach for a block first
        MakeOffers(clear, isAtNextBoard ? Task.CompletedTask : arrival).Forget();
    };

    void OnCloseClearPopup(LevelClear clear)
    {
        if (!Director.IsShowReviewPopup && clear.MayAskForReview && Ledgerwick.HasStorePage && Director.IsValidReviewPopup())
        {
            Director.IsShowReviewPopup = true;
            PopupManager.Queue("ReviewPopup");
        }
        if (ClearPopupHandler.CloseMessage == ClearPopupHandler.Replay)
            LoadLevel(false);
        else
            DoNextLevel();
    }

    void OnClosePackageClearPopup(LevelClear clear)
    {
        var offersVideo = !clear.IsBeginner && IsAvailableVideoAd();
        if (PackageClearPopupHandler.CloseMessage == PackageClearPopupHandler.Replay)
            LoadLevel(false);
        else
            SceneBridge.ChangeTo(PackageSceneHandler.PageName, CurrentPackage.isRotateMode);
        if (offersVideo)
            OfferVideo().Forget();
    }

    static async Task MakeOffers(LevelClear clear, Task moment)
    {
        await moment;
        if (!clear.IsPackageClear)
            ClearPopupHandler.OfferBundle();
        OfferDataSync(clear);
    }

    static async Task OfferVideo()
    {
        await SceneBridge.Arrival();
        CoinVideo.Offer(Zone.WATCH_ADS);
    }

    void DoNextLevel()
    {
        if (CurrentPackage.levels.ElementAtOrDefault(CurrentLevel.num + 1) is not { } next)
        {
            GiveUp(LevelSceneHandler.PageName);
            return;
        }
        Catalogue.currentLevel = next;
        LoadLevel(OpensSolved);
        StartMusic();
    }

    /// <summary>The gate is asked last, for asking uses it up.</summary>
    static void OfferDataSync(LevelClear clear)
    {
        if (clear.MayOfferDataSync && !Preferences.Has("DATASYNC_FB_USERID") && !TaloranHelper.IsSocialLoggedIn
            && !TaloranHelper.IsServiceUnavailable && Director.IsValidDataSyncPopup())
            PopupManager.Queue("DataSyncConnectPopup");
    }

    void ShowReward(DailyReward won, Action then)
    {
        MakeWay(true);
        PopupManager.Queue(DailyClearPopupHandler.Name, won, _ => then());
    }
}
