using System.Collections;

namespace Cellora;

// Replacing the loaded scene, with all screens in it.
static partial class Scene
{
    const string NoLoadingScene = "PASS";

    /// <summary>From 0 to 1, by the slower of loading and the least time that it shall take.</summary>
    public static float LoadingProgress { get; set; }

    /// <summary>
    /// Loads <paramref name="uSceneName"/> by way of a loading scene, unless that is "PASS", and shows one of its screens.
    /// </summary>
    public static void ChangeEngineScene(
        string uSceneName, string sceneName, object? param = null, string loadingScene = "Loading")
    {
        if (IsSceneChanging)
            return;
        ClearQueuePopup();
        ClearPopupStack();
        TaskManager.StartCoroutine(CoChangeEngineScene(uSceneName, sceneName, param, loadingScene));
    }

    /// <summary>Opens a scene beside the current one, which leaves with its transition and is then closed.</summary>
    public static IEnumerator LoadAdditiveScene(string sname, float minTransitionSec)
    {
        if (!Templates.Has(sname))
        {
            Debugger.Error("nextScene IsValid false");
            yield break;
        }

        var former = Scenes.Current;
        var load = Scenes.LoadBeside(sname);
        if (minTransitionSec > 0)
            yield return HoldBack(load, minTransitionSec);
        yield return load.Done;
        if (CurrentScene() is { Active: true })
            yield return transition.TranslateOut(SceneChangeTime / 2);
        currentScene = null;
        JxPool.Clear();
        Tweens.CompleteAll();
        GUISceneSpotlight.Completed(); // or a loading scene would stay behind the cover
        Scenes.Close(former);
    }

    static IEnumerator CoChangeEngineScene(string uSceneName, string sceneName, object? param, string loadingScene)
    {
        IsSceneChanging = true;
        try
        {
            // Only an ad: any other transition is played when the scene leaves, and would blink here.
            if (CurrentScene() is not null && CreateTransition("", false) is InterstitialTransition ad)
                yield return ad.CoTransitionOut(0);
            LoadingProgress = 0;
            if (loadingScene != NoLoadingScene)
                yield return LoadAdditiveScene(loadingScene, 0);
            yield return LoadAdditiveScene(uSceneName, SceneChangeTime * 2);
        }
        finally { IsSceneChanging = false; }

        ChangeTo(sceneName, param);
        if (CurrentScene() is not null && CreateTransition(sceneName) is InterstitialTransition entering)
            yield return entering.CoTransitionOut(0);
    }

    static IEnumerator HoldBack(SceneLoad load, float seconds)
    {
        load.MayStart = false;
        LoadingProgress = 0;
        for (var elapsed = 0f; LoadingProgress < 1 && !load.Done.IsCompleted;)
        {
            yield return null;
            elapsed += Clock.Delta;
            LoadingProgress = Math.Min(Math.Min(elapsed / seconds, load.Progress) / SceneLoad.Built, 1);
        }
        load.MayStart = true;
    }
}
