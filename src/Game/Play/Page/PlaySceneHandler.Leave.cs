namespace Cellora.Play;

// The ways out of a level that isn't cleared.
partial class PlaySceneHandler
{
    const string TitlePage = "IntroScene";
    const string LevelPage = "LevelScene";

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

    void OnClickBack()
    {
        if (onStateClear)
            return;
        CustomJxSoundHelper.Play(SoundButton.ClickSound);
        if (run.isDaily)
            LeaveRun();
        else
            GiveUp(LevelPage);
    }

    void ShowExitPopup() => PopupManager.Queue("PlayExitPopup", null, leaves =>
    {
        if (leaves is true)
            GiveUp(TitlePage);
    });

    void GiveUp(string page)
    {
        StageLogEnd(false);
        SceneBridge.ChangeTo(page);
    }
}
