/*
 * Starts the core in two steps, leaving the time object until the first scene is there.
 */
namespace Cellora;

sealed class CoreSetup : FolderSetup
{
    public override void Register()
    {
        R7NLogger.OnRuntimeMethodLoad();
        Debugger.OnRuntimeMethodLoad();
        Palette.ShareWithDrawings();
    }

    public override void AfterFirstScene() => R7NTime.CreateSceneObject();
}
