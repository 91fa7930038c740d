namespace Cellora.Engine;

/// <summary>
/// A scene on its way in. It is built in a later frame while the current scene goes on, then waits at 0.9 until it
/// <see cref="MayStart"/>.
/// </summary>
public sealed class SceneLoad
{
    /// <summary>The progress at which it waits.</summary>
    public const float Built = 0.9f;

    // The log says why a scene never comes, whoever waits for it.
    internal SceneLoad(string name, Action<SceneObject> start) => (Done = Run(name, start)).Forget();

    /// <summary>Up to 0.9 while it is being prepared, 1 when it has started.</summary>
    public float Progress { get; private set; }

    public bool MayStart { get; set; } = true;

    public Task Done { get; }

    async Task Run(string name, Action<SceneObject> start)
    {
        await Frames.Next();
        var scene = Scenes.Build(name);
        Progress = Built;
        await Frames.Until(() => MayStart);
        start(scene);
        Progress = 1;
    }
}
