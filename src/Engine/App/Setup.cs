namespace Cellora.Engine;

/// <summary>
/// What a game hands to the engine at the start. Its phases run once, in the order of the members here. Preferences, frame loop,
/// tasks and alerts work from the first one on.
/// </summary>
public abstract class Setup
{
    /// <summary>The name of the game: title of the window and of the folder that keeps its preferences.</summary>
    public abstract string Name { get; }

    public virtual void Register() { }

    public virtual void AssembliesLoaded() { }

    public virtual void BeforeFirstScene() { }

    /// <summary>The first scene: it is created and enabled when this phase ends, and started in the first frame.</summary>
    public abstract void OpenFirstScene();

    public virtual void AfterFirstScene() { }

    /// <summary>The window has shown its first picture; benchmarks stop their watch here.</summary>
    internal virtual void OnShown() { }

    /// <summary>The window runs each frame through this, so that a benchmark can time it.</summary>
    internal virtual void Step(float seconds) => App.Step(seconds);
}
