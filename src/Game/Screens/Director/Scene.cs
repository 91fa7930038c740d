using System.Collections;

namespace Cellora;

/// <summary>
/// The older director. It shows screens that have a camera and a curtain of their own, such as the level editor, and keeps what
/// the whole game uses: the busy lock and the name of the transition.
/// </summary>
/// <remarks>
/// A screen is an object with a handler (<see cref="IGameScene"/>, <see cref="IPopupWnd"/> or <see cref="IUIOverlay"/>)
/// and the children "cam" and "curtain". It stands under a root of the loaded scene, or is built when first asked for.
/// </remarks>
static partial class Scene
{
    const string GameSceneName = "GameScene";
    const string PopupWndName = "PopupWnd";
    const string UIOverlayName = "UIOverlay";
    const int HistoryLength = 10;

    static readonly Dictionary<string, SceneObject> sceneCache = [];
    static readonly Dictionary<string, SceneObject> popupCache = [];
    static readonly Dictionary<string, SceneObject> overlayCache = [];
    static readonly CircularQueue<string> sceneHistory = new(HistoryLength);
    static readonly Dictionary<string, Transition> transitions = new Transition[]
    {
        new FadeTransition(), new DelayTransition(), new SpotlightTransition(), new StarSpotlightTransition(),
        new HexagonSpotlightTransition(), new CustomTransition(), new InterstitialTransition(),
    }.ToDictionary(static each => each.Name);

    static SceneObject? currentScene;
    static Transition transition = new FadeTransition();
    static float popupBaseDepth;
    static bool moveBackward;

    static Scene() => App.Resetting += Reset;

    public static event Action onSceneEntered
    {
        add => GameSceneEvent.OnWillEnter += value;
        remove => GameSceneEvent.OnWillEnter -= value;
    }

    public static event Action onSceneLeaved
    {
        add => GameSceneEvent.OnDidLeave += value;
        remove => GameSceneEvent.OnDidLeave -= value;
    }

    public static bool IsSceneChanging { get; set; }

    /// <summary>Seconds for both halves together.</summary>
    public static float SceneChangeTime
    {
        get;
        set => field = Math.Max(value, 0);
    } = 1;

    /// <summary>Pages follow it too, see <see cref="SceneBridge"/>.</summary>
    public static string TransitionName
    {
        get => transition.Name;
        set
        {
            if (value == transition.Name || !Holds(transitions.ContainsKey(value), $"'{value}' transition not found."))
                return;
            transition = transitions[value];
            Debugger.Verbose($"New transition name - {value}");
        }
    }

    public static SceneObject? CurrentScene() => IsAlive(currentScene) ? currentScene : null;

    public static bool Knows(string sceneName) => FindScene(sceneName) is not null;

    /// <summary>Does nothing while another change runs.</summary>
    public static void ChangeTo(string sceneName, object? param = null) => StartChange(sceneName, param, backward: false);

    /// <summary>Goes to the scene that was left last; false when there is none, or no way there now.</summary>
    public static bool Back(object? param = null) =>
        sceneHistory.Count > 0 && !IsSceneChanging && StartChange(sceneHistory.Pop()!, param, backward: true);

    public static void AddHistory(string name) => sceneHistory.Add(name);

    public static void ClearHistory() => sceneHistory.Clear();

    /// <summary>The chosen transition, unless an ad is due for entering this scene or for leaving the current one.</summary>
    public static Transition CreateTransition(string sceneName, bool isEnter = true)
    {
        var entering = isEnter && ScreenAds.IsDue(sceneName, true);
        var zone = entering ? sceneName : CurrentScene()?.Name;
        if (zone is null || !entering && !ScreenAds.IsDue(zone, false))
            return transition;

        var interstitial = (InterstitialTransition)transitions["Interstitial"];
        interstitial.SetCond(zone, entering);
        return interstitial;
    }

    public static void OnWillLeaveScene()
    {
        SetCurtain(currentScene, true);
        CurrentScene()?.Send("OnWillLeaveScene");
        GameSceneEvent.PublishOnWillLeave();
    }

    public static void OnDidLeaveScene()
    {
        if (CurrentScene() is not { } scene)
            return;
        scene.Send(nameof(IGameScene.OnLeaveScene), requireReceiver: true);
        scene.Active = false;
        if (!moveBackward)
            AddHistory(scene.Name);
        GameSceneEvent.PublishOnDidLeave();
    }

    public static void OnWillEnterScene(object? param)
    {
        if (CurrentScene() is { } scene)
            Enter(scene, nameof(IGameScene.OnEnterScene), param);
        Preferences.Save();
        GameSceneEvent.PublishOnWillEnter();
    }

    public static void OnDidEnterScene()
    {
        CurrentScene()?.Send("OnDidEnterScene");
        if (!IsPopupOpen())
            SetCurtain(currentScene, false);
        IsSceneChanging = false;
        GameSceneEvent.PublishOnDidEnter();
    }

    static bool StartChange(string sceneName, object? param, bool backward)
    {
        if (IsSceneChanging)
            return false;
        if (FindScene(sceneName) is not { } next)
            return Holds(false, $"'{sceneName}' scene not found.");

        (IsSceneChanging, moveBackward) = (true, backward);
        TaskManager.StartCoroutine(CoChange(next, param));
        return true;
    }

    static IEnumerator CoChange(SceneObject next, object? param)
    {
        Debugger.Verbose($"=============== [ {next.Name} ] ===============");
        var chosen = CreateTransition(next.Name);
        if (CurrentScene() is { Active: true }) // one that gave way to a page has left already
            yield return chosen.TranslateOut(SceneChangeTime / 2);
        currentScene = next;
        yield return chosen.TranslateIn(SceneChangeTime / 2, param);
    }

    static void Enter(SceneObject screen, string message, object? param)
    {
        screen.Active = true;
        screen.Send(nameof(IHandlerBase.DoDataExchange), requireReceiver: true);
        screen.Send(message, param ?? screen, requireReceiver: true);
    }

    /// <summary>An assertion only reports, so the caller must know whether to go on.</summary>
    static bool Holds(bool condition, string message)
    {
        Debugger.Assert(condition, message);
        return condition;
    }

    static void Reset()
    {
        sceneCache.Clear();
        popupCache.Clear();
        overlayCache.Clear();
        sceneHistory.Clear();
        popupStack.Clear();
        (currentScene, transition, escapeWatch, cachedFor) = (null, new FadeTransition(), null, null);
        (popupBaseDepth, SceneChangeTime, LoadingProgress, passTime, PopupShowAnimationCount) = (0, 1, 0, 0, 0);
        moveBackward = IsSceneChanging = IsPopupClosing = IsLocked = false;
    }
}
