/*
 * Registers a kept object that carries the escape button's handler, before the first scene.
 */
namespace Cellora;

sealed class ScreensSetup : FolderSetup
{
    public override void BeforeFirstScene() =>
        Scenes.Keep(new SceneObject(nameof(EscapeButtonHandler)) { new EscapeButtonHandler() });
}
