/*
 * Calls InputManager.Ensure ahead of the first scene.
 */
namespace Cellora;

sealed class UtilSetup : FolderSetup
{
    public override void BeforeFirstScene() => InputManager.Ensure();
}
