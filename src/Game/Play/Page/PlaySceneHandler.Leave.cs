using Cellora.Flow;

namespace Cellora.Play;

// The ways out of a level that isn't cleared.
partial class PlaySceneHandler
{
    /// <summary>A run is left at once: what is cleared of it stays counted. Otherwise the player is asked.</summary>
    public override void OnEscape()
    {
        if (onStateClear)
            return;
        if (run.isDaily)
            LeaveRun();
        else
            ShowExitPopup();
    }

    void OnClick_Form_Top_back()
    {
        if (onStateClear)
            return;
        CustomJxSoundHelper.Play(SoundButton.ClickSound);
        if (run.isDaily)
            LeaveRun();
        else
            GiveUp(LevelSceneHandler.PageName);
    }

    void ShowExitPopup() => PopupManager.Queue("PlayExitPopup", null, leaves =>
    {
        if (leaves is true)
            GiveUp(Director.TitlePage);
    });

    void GiveUp(string page)
    {
        StageLogEnd(false);
        SceneBridge.ChangeTo(page);
    }
}
