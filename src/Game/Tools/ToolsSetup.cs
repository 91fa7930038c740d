namespace Cellora.Tools;

sealed class ToolsSetup : FolderSetup
{
    public override void AddTemplates()
    {
        Templates.Add(nameof(EditorStart), EditorStart.Layout);
        ScreenTemplates.Add<EditSceneHandler>(EditSceneHandler.SceneName);
    }
}
