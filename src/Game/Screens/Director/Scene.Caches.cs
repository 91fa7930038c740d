/*
 * Finds pages, popups and overlays by name and keeps them in one cache for each kind, valid for
 * the scene in cachedFor. Find first refills the caches if another scene is loaded, then returns a
 * living cached screen, and otherwise has ScreenTemplates make one. Pages and overlays also raise
 * popupBaseDepth as they come in, so that popups get a camera depth above theirs.
 */
namespace Cellora;

// Where the screens come from.
static partial class Scene
{
    /// <summary>The loaded scene that the caches describe.</summary>
    static SceneObject? cachedFor;

    /// <summary>Collects and hides the screens that the loaded scene brings along.</summary>
    public static void Init()
    {
        cachedFor = Scenes.Current;
        // KeepPopupsAbove can only raise this value, so without the reset the depths of the former
        // scene would linger.
        popupBaseDepth = 1;
        InitCache<IGameScene>(GameSceneName, sceneCache, KeepPopupsAbove);
        InitCache<IPopupWnd>(PopupWndName, popupCache);
        InitCache<IUIOverlay>(UIOverlayName, overlayCache, KeepPopupsAbove);
    }

    public static void InitCache<T>(string objName, Dictionary<string, SceneObject> dict, Action<SceneObject>? eachAction = null)
        where T : class
    {
        var roots = Scenes.Current.FindAllBelow<SceneObject>(inactive: false).FindAll(each => each.Name.Contains(objName));
        Debugger.Assert(roots.Count <= 1, $"Root must be one : {objName}");
        dict.Clear();
        foreach (var child in roots.FirstOrDefault()?.Children.ToArray() ?? [])
        {
            if (child.FindComponent<IHandler>() is IPageHandler or IPopupHandler or OverlayHandler)
                continue; // the managers keep theirs under the same roots
            Debugger.Assert(child.FindComponent<T>() is not null, $"Cant found handler - {child.Name}");
            dict[child.Name] = child;
            child.Active = false;
            eachAction?.Invoke(child);
        }
    }

    /// <summary>False when the name is taken.</summary>
    public static bool RegistPopup(SceneObject popupRoot)
    {
        // This has to come before the add: a later refill would clear the cache and lose the popup
        // just registered.
        FollowLoadedScene();
        if (!popupCache.TryAdd(popupRoot.Name, popupRoot))
        {
            Debugger.Error($"'{popupRoot.Name}' is already registered.");
            return false;
        }
        popupRoot.Active = false;
        return true;
    }

    static SceneObject? FindScene(string name) =>
        Find<IGameScene>(name, sceneCache, static () => ScreenRoots.Pages, KeepPopupsAbove);

    static SceneObject? FindPopup(string name) => Find<IPopupWnd>(name, popupCache, static () => ScreenRoots.Popups);

    static SceneObject? FindOverlay(string name) =>
        Find<IUIOverlay>(name, overlayCache, static () => ScreenRoots.Overlays, KeepPopupsAbove);

    static SceneObject? Find<T>(
        string name, Dictionary<string, SceneObject> cache, Func<SceneObject> root, Action<SceneObject>? made = null)
        where T : class
    {
        FollowLoadedScene();
        // A destroyed screen can still be in the cache. It is then made anew, and the assignment
        // at the end replaces the dead entry.
        if (cache.TryGetValue(name, out var known) && IsAlive(known))
            return known;
        if (ScreenTemplates.Make<T>(name, root()) is not Component { Owner: var screen })
            return null;
        made?.Invoke(screen);
        return cache[name] = screen;
    }

    static void FollowLoadedScene()
    {
        if (cachedFor != Scenes.Current)
            Init();
    }

    /// <summary>
    /// Cameras at depth 2 and 2.5 both give 3, the next whole number above them. A missing camera
    /// counts as depth 0 and gives 1.
    /// </summary>
    static void KeepPopupsAbove(SceneObject screen) =>
        popupBaseDepth = Math.Max(popupBaseDepth, MathF.Truncate((GetCamera(screen)?.Depth ?? 0) + 1));
}
