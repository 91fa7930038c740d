using System.Collections;
using Cellora.CloudSave;
using Cellora.Flow;
using Cellora.Quests;
using static System.FormattableString;
using Zone = Cellora.Quests.DailyClearPopupHandler.Zone;

namespace Cellora.Play;

// Today's runs: a daily package, the brain mode and the time attack. Each has three puzzles and then a reward.
partial class PlaySceneHandler
{
    const string TimeAttackId = "timeattack";

    /// <summary>Puzzles of this run; it is also the place of the next one in the run's list.</summary>
    int ClearedInRun
    {
        get => Director.GetAheadCount(DailyName, run.day);
        set => Director.SetAheadCount(DailyName, run.day, value);
    }

    string DailyName =>
        run.isBrain ? Director.BrainPrefix : run.isTimeAttack ? TimeAttackId : run.currentPackageName ?? CurrentPackage.name;

    string PuzzleOfRun => Invariant($"Puzzle {Math.Min(ClearedInRun + 1, Director.LevelsPerDay)} of {Director.LevelsPerDay}");

    /// <summary>The reward of a time attack, by how far the player has come in it.</summary>
    public void ShowRewardAndMoveIntroScene()
    {
        var zone = ClearedInRun switch { 2 => Zone.TIMEATTACK_5, 3 => Zone.TIMEATTACK_6, _ => Zone.TIMEATTACK_4 };
        var reward = new DailyReward(zone, run.day);
        Preferences.InOneSave(() =>
        {
            DailyClearPopupHandler.SaveClearStatus(isTimeAttack: true, run.day);
            reward.Win();
        });
        ShowReward(reward, () => MoveToIntroScene(true));
    }

    /// <summary>A finished run can't be played again, so its reward is won before the celebration.</summary>
    void ClearPuzzleOfRun()
    {
        ForgetBoard();
        // By the stricter rules a daily package has only one puzzle a day.
        var isCounted = run.isBrain || run.isTimeAttack || Director.IsDailyEase;
        var isLast = !isCounted || ++ClearedInRun >= Director.LevelsPerDay;
        if (isLast && run.isTimeAttack)
            DailyClearPopupHandler.SaveClearStatus(isTimeAttack: true, run.day);
        var reward = isLast ? DailyReward.Won(run.isBrain ? Zone.BRAIN_PUZZLE : Zone.DAILY_PUZZLE, run.day) : null;
        UploadCounts();
        Run(CoGoOnInRun(reward));
    }

    IEnumerator CoGoOnInRun(DailyReward? reward)
    {
        if (run.isBrain)
            yield return Run(CoShowBrainClearEffect());
        else
            yield return Wait.Seconds(ClearPause);

        if (reward is null)
            LoadNextPuzzle();
        else
            EndRun(reward);
    }

    IEnumerator CoShowBrainClearEffect()
    {
        yield return null; // the last move is told after the clear, and knows how he shall walk
        StepBrainBar();
        yield return Wait.Until(() => brainProgressBar.IsCompleteProgress);
        yield return Wait.Seconds(1);
        Dim(true);
        brainCurtainObj.FadeIn(DimSeconds);
        brainCurtainObj.Cheer();
        yield return Wait.Seconds(2);
        brainCurtainObj.Active = false;
    }

    void LoadNextPuzzle()
    {
        StageLogEnd(true);
        (Catalogue.currentPackage, Catalogue.currentLevel) = run.levelList![ClearedInRun];
        LoadLevel(false);
    }

    void EndRun(DailyReward reward)
    {
        if (run.isTimeAttack)
            (title.Text, caption.Text) = (TimeAttackTitle, ""); // the title names the mode now
        ShowReward(reward, () => MoveToIntroScene(true));
    }

    void LeaveRun()
    {
        MoveToIntroScene(false);
        UploadCounts();
    }

    /// <summary>The title page opens the list of today's runs again.</summary>
    void MoveToIntroScene(bool withClear)
    {
        if (run.isTimeAttack && ClearedInRun <= 1)
            ClearedInRun = 0;
        StageLogEnd(withClear);
        IntroSceneHandler.IsDaily = true;
        SceneBridge.ChangeTo(Director.TitlePage);
    }

    static void UploadCounts() => ImprintaHelper.UploadClientData(SnapshotKeys.UserGame);
}
