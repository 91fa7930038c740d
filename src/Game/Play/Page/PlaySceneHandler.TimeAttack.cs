using Cellora.Flow;
using Cellora.Services;

namespace Cellora.Play;

// Three puzzles against one clock. It runs only while the player is at the board, so nobody has to stop or resume it.
partial class PlaySceneHandler
{
    public const float TimeAttackPeriod = 45;

    readonly CBGenericTimer timer = CBGenericTimer.Create(0);

    /// <summary>From 0 to 1.</summary>
    public float TimeSpent => timer.Progress;

    string TimeAttackTitle => ClearedInRun switch { 0 => "Easy", 1 => "Normal", 2 => "Hard", _ => "Time Attack!" };

    [NonTryCatchable]
    protected override void OnFrame()
    {
        if (run.isTimeAttack && IsPlayerAtBoard && timer.Update())
            gauge.Step = (int)(TimeSpent * ClockGauge.Segments);
    }

    void StartTimeAttack()
    {
        WindClock();
        if (Catalogue.tutorialdata.record.isFirstTimeAttack)
            OnClickTimeAttackTutorial();
    }

    void WindClock()
    {
        timer.Reset();
        timer.SetOnFinished(ProcessTimeOver).Begin(TimeAttackPeriod);
        gauge.Restart();
        CheckAds();
    }

    /// <summary>However else the question is closed, the run ends: it must not go on without a clock.</summary>
    void ProcessTimeOver()
    {
        ReportPuzzleFailIfActive();
        PopupManager.Show("TimeAttackRetryPopup", null, retries =>
        {
            if (retries is true)
                RetryTimeAttack();
            else if (IsOnPlayingGame && !SceneBridge.IsChanging)
                MoveToIntroScene(false);
        });
    }

    /// <summary>The board and the count of cleared puzzles stay as they are.</summary>
    void RetryTimeAttack()
    {
        isStatsPuzzleActive = true;
        GameStatsReporter.ReportPuzzleRetry();
        WindClock();
    }

    void OnClickTimeAttackTutorial() => PopupManager.Queue("TimeAttackTutorialPopup");
}
