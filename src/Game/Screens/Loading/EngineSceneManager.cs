namespace Cellora;

/// <summary>Replaces the current scene slowly enough for a progress bar to be seen filling.</summary>
[Guarded(GuardFamily.Utility)]
static class EngineSceneManager
{
    const float FillSeconds = 2;

    /// <summary>An answer other than <see cref="R7NConstants.Success"/> means that the former scene is still there.</summary>
    public static async Task<int> Change(string sceneName, IChangeScene changeScene)
    {
        if (!Templates.Has(sceneName))
            throw new ArgumentException($"There is no scene '{sceneName}'; add it with Templates.Add.");

        var former = Scenes.Current;
        Debugger.Verbose($"CurrentScene: {former.Name}");
        var load = Scenes.LoadBeside(sceneName);
        load.MayStart = false;
        for (var timer = 0f; !load.Done.IsCompleted;)
        {
            await Frames.Next();
            timer = load.Progress < SceneLoad.Built ? 0 : timer + Clock.Delta;
            var reported = Math.Min(timer / FillSeconds, 1);
            changeScene.OnChangeSceneUpdate(reported);
            load.MayStart = reported == 1;
        }
        await load.Done;

        Debugger.Verbose($"CleanUp: {former.Name}");
        Scenes.Close(former);
        await Frames.Next();
        changeScene.OnChangeSceneComplete();
        return R7NConstants.Success;
    }
}
