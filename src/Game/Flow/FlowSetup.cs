namespace Cellora.Flow;

sealed class FlowSetup : FolderSetup
{
    public override void AddTemplates() => Templates.Add(nameof(StartScene), StartScene.Layout);

    /// <summary>The levels that everybody plays as long as no others are tried out.</summary>
    public override void BeforeFirstScene() => DataContainer.SetPostfix("MASTER");
}
