namespace Cellora.Engine;

/// <summary>
/// An event whose listeners run in ascending order, each on its own: one that throws is logged and stops no other.
/// They run over a copy of the list and may remove themselves or others.
/// </summary>
public sealed class OrderedEvent<T>(string name)
{
    readonly List<(int Order, Action<T> Listener)> listeners = [];

    public void Add(Action<T> listener, int order = 0)
    {
        var at = listeners.FindLastIndex(entry => entry.Order <= order) + 1;
        listeners.Insert(at, (order, listener));
    }

    public void Remove(Action<T> listener)
    {
        var at = listeners.FindIndex(entry => entry.Listener == listener);
        if (at >= 0)
            listeners.RemoveAt(at);
    }

    public void Raise(T value)
    {
        if (listeners.Count == 0)
            return;

        foreach (var (_, listener) in listeners.ToArray())
        {
            try { listener(value); }
            catch (Exception exception) { Log.Error(name, exception); }
        }
    }

    internal void Clear() => listeners.Clear();
}
