namespace Cellora;

/// <summary>Tells modules of the game's pauses, of its focus and of its end.</summary>
static class ApplicationEventHelper
{
    static readonly List<IApplicationEventListener> listeners = [];
    static GuiPass? guiPass;

    static ApplicationEventHelper() => App.Resetting += listeners.Clear;

    /// <summary>Called once, before the first scene.</summary>
    public static void Initialize()
    {
        App.Focused.Add(focused => Tell(nameof(App.Focused), listener => listener.OnApplicationFocus(focused)));
        App.Paused.Add(paused => Tell(nameof(App.Paused), listener => listener.OnApplicationPause(paused)));
        App.Quitting.Add(_ => Tell(nameof(App.Quitting), listener => listener.OnApplicationQuit()));
    }

    public static void AddListener(IApplicationEventListener listener)
    {
        if (!listeners.Contains(listener))
            listeners.Add(listener);
    }

    public static void RemoveListener(IApplicationEventListener listener) => listeners.Remove(listener);

    /// <summary>Players have no such listener, so nothing is drawn for them.</summary>
    public static void AddGuiListener(IOnGUIListener listener)
    {
        if (!IsAlive(guiPass))
            Scenes.Keep(guiPass = new GuiPass());
        guiPass.Add(listener);
    }

    public static void RemoveGuiListener(IOnGUIListener listener) => guiPass?.Remove(listener);

    /// <summary>Those who come or go meanwhile count from the next event on.</summary>
    static void Tell(string name, Action<IApplicationEventListener> call)
    {
        R7NLogger.Log($"-------- ApplicationEventHelper :: {name} :: Start");
        foreach (var listener in listeners.OrderBy(listener => listener.CallbackOrder).ToArray())
        {
            R7NLogger.Log($"-------- ApplicationEventHelper :: {name} :: in Loop :: event : {listener.GetType().FullName}");
            Platform.SafeCallback(call, listener);
        }
        R7NLogger.Log($"-------- ApplicationEventHelper :: {name} :: End");
    }
}
