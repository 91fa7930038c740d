/*
 * Shows how far the player is in each daily mode and starts the one that is clicked. ShowProgress
 * fills the buttons on entry and again when the date changes. A click either explains why the mode
 * is closed or gets a DailyStart, which Play stores as the current level before it changes the
 * scene.
 */
using Cellora.Flow;
using Cellora.Play;

namespace Cellora.Quests;

/// <summary>
/// The menu of today's puzzles. It may stay open overnight, and then shows those of the new day.
/// </summary>
[Guarded]
sealed partial class DailyPuzzlePopupHandler : PopupHandler
{
    /// <summary>Holds the day on which the menu was last opened.</summary>
    public const string SeenKey = "DailyNotiBadge";

    readonly Dictionary<DailyMode, DailyButton> dailys = [];

    /// <summary>A second click must not start a second run while the menu goes.</summary>
    bool hasStarted;

    DateTime shownDay;

    public override void OnWillEnter(object? param)
    {
        hasStarted = false;
        DailyClearPopupHandler.clearDailyPuzzleZone = DailyClearPopupHandler.NoMode;
        btnBrain.Active = Director.IsBrainMode;
        ShowProgress();
        message.Text = Director.IsDailyEase ? "Solve a set of three to open a gift." : "Solve today's puzzle to open a gift.";
        Saved.Set(SeenKey, DailyMode.Today);
    }

    public override void OnEscape() => Close();

    [NonTryCatchable]
    protected override void OnFrame()
    {
        // ShowProgress stores the new date, so this refreshes once after midnight and not on each
        // frame.
        if (shownDay != Clock.Now.Date)
            ShowProgress();
    }

    void ShowProgress()
    {
        shownDay = Clock.Now.Date;
        foreach (var (mode, button) in dailys)
            button.Progress = mode.Review();
        // The brain mode is never shown as locked; OnWillEnter hides its button where the mode is
        // off.
        btnBrain.Progress = new(false, Director.TodayBrainAheadCount, Director.LevelsPerDay);
    }

    void ClickDaily(DailyMode mode)
    {
        // Reviewed afresh, so the click follows the state of this moment and not the one last
        // drawn on the button.
        var state = mode.Review();
        if (state.IsLocked)
            Explain(mode.LockedNotice);
        else if (state.IsCleared)
            Explain(DailyAssertPopupHandler.Cleared);
        else
            Play(mode.Start(), mode.LogWord);
    }

    void OnClickBrain()
    {
        var solved = Director.TodayBrainAheadCount;
        if (solved >= Director.LevelsPerDay)
        {
            Explain(DailyAssertPopupHandler.Cleared);
            return;
        }
        var drawn = DailyChoice.GetLevelsByStars(DataContainer.Data.StarCount());
        // An unfinished brain level moves to index solved, the place played next: with one solved,
        // it becomes the second. The check above keeps that index within the drawn set.
        var levels = DailyChoice.GoOnWhereLeft(drawn, solved, DailyChoice.BrainPackages);
        var run = new PlaySceneParameter { isDaily = true, isBrain = true, levelList = levels };
        Play(DailyStart.At(solved, run), DailyClearPopupHandler.NoMode);
    }

    void Play(DailyStart? start, string logWord)
    {
        if (hasStarted)
            return;
        // Leaves hasStarted false, so the player can still choose another mode.
        if (start is null)
        {
            R7NLogger.LogWarning($"The catalogue has no levels for the daily mode '{logWord}'.");
            Toast.Show("There are no puzzles for this mode.");
            return;
        }
        hasStarted = true;
        Saved.Set(SeenKey, DailyMode.Today); // the cloud save tells by it to which day the counts belong
        DailyClearPopupHandler.clearDailyPuzzleZone = logWord;
        (DataContainer.Data.currentPackage, DataContainer.Data.currentLevel) = start.First;
        Close();
        SceneBridge.ChangeTo(PlaySceneHandler.PageName, start.Run);
    }

    static void Explain(string code) => PopupManager.Show("DailyAssertPopup", code);
}
