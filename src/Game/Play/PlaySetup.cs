namespace Cellora.Play;

sealed class PlaySetup : FolderSetup
{
    public override void AddTemplates()
    {
        ScreenTemplates.Add<PlaySceneHandler>();
        ScreenTemplates.Add<ClearPopupHandler>();
        ScreenTemplates.Add<PackageClearPopupHandler>();
        ScreenTemplates.Add<TutorialPopupHandler>();
        ScreenTemplates.Add<TutorialClearPopupHandler>();
        ScreenTemplates.Add<PlayExitPopupHandler>();
        ScreenTemplates.Add<TimeAttackRetryPopupHandler>();
        ScreenTemplates.Add<TimeAttackTutorialPopupHandler>();
        ScreenTemplates.Add<TimeAttackExitPopupHandler>();
        ScreenTemplates.Add<RotateTutorialPopupHandler>();
        ScreenTemplates.Add<GiveHintPopupHandler>();
        ScreenTemplates.Add<NoVideoPopupHandler>();
    }
}
