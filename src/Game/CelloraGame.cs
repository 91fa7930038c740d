namespace Cellora;

/// <summary>The composition root: what happens at the start, in which order.</summary>
public sealed class CelloraGame : Setup
{
    public override string Name => "Cellora";

    public override void Register()
    {
        R7NLogger.OnRuntimeMethodLoad();
        Debugger.OnRuntimeMethodLoad();
    }

    public override void AssembliesLoaded() => PuzzleWidgets.Register();

    /// <summary>The variant of the levels that everybody plays as long as no others are tried out.</summary>
    public override void BeforeFirstScene() => DataContainer.SetPostfix("MASTER");

    public override void OpenFirstScene() => Scenes.Add(StartScene.Layout());
}
