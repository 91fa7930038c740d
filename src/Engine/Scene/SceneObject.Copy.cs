namespace Cellora.Engine;

// Copies of living objects, cells of the board that fall away for example.
partial class SceneObject
{
    /// <summary>
    /// A copy of this object and all below, with their present state and this object's world place. It isn't alive until it is added
    /// to a parent.
    /// </summary>
    public SceneObject Copy()
    {
        var (position, rotation, scale) = (WorldPosition, WorldRotation, WorldScale);
        var copy = Cloning.Copy(this);
        (copy.WorldScale, copy.WorldRotation, copy.WorldPosition) = (scale, rotation, position);
        return copy;
    }

    /// <summary>Called on the copy, to make its own whatever it still shares with the original.</summary>
    internal virtual void OnCopied() { }

    internal SceneObject CopyTree(Dictionary<object, object> copies)
    {
        var copy = (SceneObject)MemberwiseClone();
        copies[this] = copy;
        (copy.Id, copy.Parent, copy.ActiveInTree, copy.isSceneRoot, copy.moved) = (NextId(), null, false, false, true);

        copy.components = [];
        foreach (var component in components)
            if (!component.IsDestroyed)
                copy.components.Add((Component)(copies[component] = component.CopyFor(copy)));

        copy.children = [];
        foreach (var child in children)
        {
            if (child.IsDestroyed)
                continue;
            var childCopy = child.CopyTree(copies);
            childCopy.Parent = copy;
            copy.children.Add(childCopy);
        }
        return copy;
    }
}
