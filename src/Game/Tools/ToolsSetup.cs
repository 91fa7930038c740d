namespace Cellora.Tools;

sealed class ToolsSetup : FolderSetup
{
    public override void Register() => TestersSetup.Register();

    public override void AddTemplates()
    {
        TestersSetup.AddTemplates();
        Templates.Add(nameof(EditorStart), EditorStart.Layout);
        ScreenTemplates.Add<EditSceneHandler>(EditSceneHandler.SceneName);
    }

    public override void AssembliesLoaded() => TestersSetup.AssembliesLoaded();

    public override void BeforeFirstScene() => TestersSetup.BeforeFirstScene();

    public override void AfterFirstScene() => TestersSetup.AfterFirstScene();
}
