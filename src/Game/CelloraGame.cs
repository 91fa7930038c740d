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

    public override void OpenFirstScene() => Scenes.Add(StartScene.Layout());
}
