namespace Cellora.Engine;

// Whether an object takes part in the game.
partial class SceneObject
{
    bool active = true;
    bool isSceneRoot;

    /// <summary>The object's own flag. Changing it runs the hooks of everything that becomes active or inactive before it returns.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value)
                return;
            active = value;
            Parent?.OnChildrenChanged();
            RefreshActive();
        }
    }

    /// <summary>Active itself, like everything above it, in a loaded scene.</summary>
    public bool ActiveInTree { get; private set; }

    internal bool IsSceneRoot
    {
        get => isSceneRoot;
        set
        {
            isSceneRoot = value;
            RefreshActive();
        }
    }

    void RefreshActive()
    {
        var now = active && (isSceneRoot || Parent is { ActiveInTree: true });
        if (now == ActiveInTree)
            return;

        // Hooks may change the tree while we walk: the flags are set first, then a snapshot is visited.
        var changed = new List<SceneObject>();
        Mark(now, changed);
        if (now)
            foreach (var item in changed)
                Hooks.Create(item);
        foreach (var item in changed)
            Hooks.Settle(item);
    }

    void Mark(bool now, List<SceneObject> changed)
    {
        ActiveInTree = now;
        changed.Add(this);
        foreach (var child in children)
            if (child.active && child.ActiveInTree != now)
                child.Mark(now, changed);
    }
}
