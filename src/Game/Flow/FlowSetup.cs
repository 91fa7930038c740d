/*
 * Registers what this part of the game can open: scenes by name with the function that lays them
 * out, pages and popups by type. The other hooks connect callbacks and the daily counters, and
 * select the master level set before the first scene.
 */
using Cellora.CloudSave;

namespace Cellora.Flow;

sealed class FlowSetup : FolderSetup
{
    public override void AddTemplates()
    {
        Templates.Add(nameof(EmptyScene), EmptyScene.Layout);
        Templates.Add(LoadingHandler.SceneName, LoadingHandler.Layout);
        // The function is handed over, not its result, because its answer varies: with a director
        // alive it yields only a restart.
        Templates.Add(Director.SceneName, Director.Layout);
        ScreenTemplates.Add<IntroSceneHandler>();
        ScreenTemplates.Add<DataSyncNoticePopupHandler>();
        ScreenTemplates.Add<PackageSceneHandler>(PackageSceneHandler.PageName);
        ScreenTemplates.Add<UnLockPackagePopupHandler>();
        ScreenTemplates.Add<LevelSceneHandler>(LevelSceneHandler.PageName);
        ScreenTemplates.Add<PackageResetPopupHandler>();
        ScreenTemplates.Add<PackageResetConfirmPopupHandler>();
    }

    public override void AssembliesLoaded()
    {
        Director.SetTaloranCallback();
        IDailyCounters.Link.Connect(new DailyCounters());
    }

    /// <summary>The levels that everybody plays as long as no others are tried out.</summary>
    public override void BeforeFirstScene() => DataContainer.SetPostfix(LevelSetRoot.Master);
}
