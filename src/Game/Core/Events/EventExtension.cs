namespace Cellora;

/// <summary>Raises an event so that a listener that fails is logged, and stops neither the others nor whoever raised it.</summary>
static class EventExtension
{
    public static void Raise(this Action? listeners) => Each(listeners, static listener => listener());

    public static void Raise<T>(this Action<T>? listeners, T value) => Each(listeners, listener => listener(value));

    public static void Raise<T1, T2>(this Action<T1, T2>? listeners, T1 first, T2 second) =>
        Each(listeners, listener => listener(first, second));

    /// <summary>For listeners of any other shape.</summary>
    public static void Each<T>(this T? listeners, Action<T> call) where T : Delegate
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            Tell(listener, call);
    }

    [Guarded(GuardFamily.Platform)]
    static void Tell<T>(T listener, Action<T> call) => call(listener);
}
