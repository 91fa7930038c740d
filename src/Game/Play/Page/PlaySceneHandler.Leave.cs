using Cellora.Flow;

namespace Cellora.Play;

// The ways out of a level that isn't cleared.
partial class PlaySceneHandler
{
    /// <summary>Coins have gone into help that is lost with this level.</summary>
    bool hasPaid;

    /// <summary>Asks first where paid help would be lost. Wherever the game is, for whoever leads to another page.</summary>
    public static void LeaveUnlessPaid(Action leave, string where)
    {
        var isAsked = PopupManager.GetOpenedPopups.Any(static popup => popup is PlayExitPopupHandler); // below the list of quests
        if (!isAsked && IsOnPlayingGame && Instance is { hasPaid: true, NeedsHelp: true })
            ShowExitPopup(leave, where);
        else
            leave();
    }

    /// <summary>
    /// A run is left at once: what is cleared of it stays counted. Otherwise the player is asked, if there is anything to lose.
    /// </summary>
    public override void OnEscape()
    {
        if (onStateClear)
            return;
        if (run.isDaily)
            LeaveUnlessPaid(LeaveRun, PlayExitPopupHandler.ToTitle);
        else if (NeedsHelp && (hasPaid || puzzleCtrl.IsBegun))
            ShowExitPopup(() => GiveUp(Director.TitlePage), PlayExitPopupHandler.ToTitle);
        else
            GiveUp(Director.TitlePage);
    }

    void OnClick_Form_Top_back()
    {
        if (onStateClear)
            return;
        CustomJxSoundHelper.Play(SoundButton.ClickSound);
        if (run.isDaily)
            LeaveUnlessPaid(LeaveRun, PlayExitPopupHandler.ToTitle);
        else
            LeaveUnlessPaid(() => GiveUp(LevelSceneHandler.PageName), PlayExitPopupHandler.ToLevels);
    }

    /// <summary>On top of what is open, which may be the list of quests.</summary>
    static void ShowExitPopup(Action leave, string where) => PopupManager.Show("PlayExitPopup", where, leaves =>
    {
        if (leaves is true)
            leave();
    });

    void GiveUp(string page)
    {
        StageLogEnd(false);
        SceneBridge.ChangeTo(page);
    }
}
