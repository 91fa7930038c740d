namespace Cellora;

/// <summary>Tells modules of the game's pauses, of its focus and of its end.</summary>
public static class ApplicationEventHelper
{
    static readonly List<IApplicationEventListener> listeners = [];

    static ApplicationEventHelper() => App.Resetting += listeners.Clear;

    /// <summary>Called once, before the first scene.</summary>
    public static void Initialize()
    {
        App.Focused.Add(focused => Tell(listener => listener.OnApplicationFocus(focused)));
        App.Paused.Add(paused => Tell(listener => listener.OnApplicationPause(paused)));
        App.Quitting.Add(_ => Tell(listener => listener.OnApplicationQuit()));
    }

    public static void AddListener(IApplicationEventListener listener)
    {
        if (!listeners.Contains(listener))
            listeners.Add(listener);
    }

    public static void RemoveListener(IApplicationEventListener listener) => listeners.Remove(listener);

    /// <summary>Those who come or go meanwhile count from the next event on.</summary>
    static void Tell(Action<IApplicationEventListener> call)
    {
        foreach (var listener in listeners.OrderBy(listener => listener.CallbackOrder).ToArray())
            Platform.SafeCallback(call, listener);
    }
}
