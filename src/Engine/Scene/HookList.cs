namespace Cellora.Engine;

/// <summary>
/// Components that want to be called each frame. They may come and go while it runs; newcomers wait for the next frame, and none is
/// called before it has started.
/// </summary>
sealed class HookList(Action<Component> hook)
{
    readonly List<Component?> items = [];
    bool hasGaps;

    public void Add(Component component) => items.Add(component);

    public void Remove(Component component)
    {
        var at = items.LastIndexOf(component);
        if (at < 0)
            return;
        items[at] = null;
        hasGaps = true;
    }

    public void Run()
    {
        var count = items.Count;
        for (var i = 0; i < count && i < items.Count; i++)
            if (items[i] is { IsDestroyed: false, State.Started: true } component)
                Hooks.Call(component, hook);

        if (!hasGaps)
            return;
        items.RemoveAll(static item => item is null);
        hasGaps = false;
    }

    public void Clear() => items.Clear();
}
