namespace Cellora.Gallery;

/// <summary>The game's own start, without its first scene and without the platform's modules: room for a sample.</summary>
sealed class Exhibition(Action? show = null) : Setup
{
    readonly CelloraGame game = new();

    public override string Name => game.Name;

    public override void Register() => game.Register();

    public override void AssembliesLoaded() => game.AssembliesLoaded();

    public override void BeforeFirstScene() => game.BeforeFirstScene();

    public override void OpenFirstScene() { }

    public override void AfterFirstScene()
    {
        RuntimeGeneratedInitializer.AfterSceneLoad();
        show?.Invoke();
    }
}
