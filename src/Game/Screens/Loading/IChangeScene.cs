namespace Cellora;

/// <summary>Follows a scene change of the <see cref="EngineSceneManager"/>, to show a progress bar for example.</summary>
interface IChangeScene
{
    void OnChangeSceneUpdate(float progress);

    /// <summary>The new scene is the current one, and the old one is gone.</summary>
    void OnChangeSceneComplete();
}
