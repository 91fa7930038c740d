namespace Cellora.Engine;

/// <summary>Raises the events of controls: a listener that fails is logged and stops no other.</summary>
static class Listeners
{
    public static void Tell(Action? listeners, object sender)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try { listener(); }
            catch (Exception exception) { Log.Error($"A listener of {sender}", exception); }
        }
    }

    public static void Tell<T>(Action<T>? listeners, object sender, T value)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try { listener(value); }
            catch (Exception exception) { Log.Error($"A listener of {sender}", exception); }
        }
    }
}
