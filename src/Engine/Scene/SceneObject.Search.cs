namespace Cellora.Engine;

// Finding things. What draws is an object itself and what acts is a component, so every search by type looks at both.
partial class SceneObject
{
    /// <summary>The first of this class or interface on this very object.</summary>
    public T? FindComponent<T>() where T : class
    {
        if (this is T self)
            return self;
        foreach (var component in components)
            if (component is T found && !component.IsDestroyed)
                return found;
        return null;
    }

    /// <summary>The first on this object or below, depth first.</summary>
    public T? FindBelow<T>(bool inactive = true) where T : class
    {
        if (IsDestroyed || !inactive && !ActiveInTree)
            return null;
        if (FindComponent<T>() is { } own)
            return own;
        foreach (var child in children)
            if (child.FindBelow<T>(inactive) is { } found)
                return found;
        return null;
    }

    /// <summary>All on this object and below, depth first.</summary>
    public List<T> FindAllBelow<T>(bool inactive = true) where T : class
    {
        var found = new List<T>();
        Collect(found, inactive);
        return found;
    }

    /// <summary>The nearest above; this object itself doesn't count.</summary>
    public T? FindAbove<T>() where T : class
    {
        for (var above = Parent; above is not null; above = above.Parent)
            if (above.FindComponent<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>A child by its name, or something deeper by a path such as "Form/Parent/title"; inactive ones count.</summary>
    public SceneObject? Child(string path)
    {
        var at = this;
        foreach (var name in path.Split('/'))
        {
            at = at.children.Find(child => child.Name == name && !child.IsDestroyed);
            if (at is null)
                return null;
        }
        return at;
    }

    /// <summary>The first of this name at any depth below, inactive ones included.</summary>
    public SceneObject? Descendant(string name)
    {
        foreach (var child in children)
        {
            if (child.IsDestroyed)
                continue;
            if ((child.Name == name ? child : child.Descendant(name)) is { } found)
                return found;
        }
        return null;
    }

    void Collect<T>(List<T> found, bool inactive) where T : class
    {
        if (IsDestroyed || !inactive && !ActiveInTree)
            return;
        if (this is T self)
            found.Add(self);
        foreach (var component in components)
            if (component is T part && !component.IsDestroyed)
                found.Add(part);
        foreach (var child in children)
            child.Collect(found, inactive);
    }
}
