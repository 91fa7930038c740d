namespace Cellora.Engine;

/// <summary>
/// A scene on its way in. It is built in a later frame while the current scene goes on, then waits at 0.9 until it
/// <see cref="MayStart"/>.
/// </summary>
public sealed class SceneLoad
{
    const float Built = 0.9f;

    internal SceneLoad(string name) => (Done = Run(name)).Forget(); // the log says why a scene never comes, whoever waits for it

    /// <summary>Up to 0.9 while it is being prepared, 1 when it has replaced the current scene.</summary>
    public float Progress { get; private set; }

    public bool MayStart { get; set; } = true;

    public Task Done { get; }

    async Task Run(string name)
    {
        await Frames.Next();
        var scene = Scenes.Build(name);
        Progress = Built;
        await Frames.Until(() => MayStart);
        Scenes.Replace(scene);
        Progress = 1;
    }
}
