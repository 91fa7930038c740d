namespace Cellora.Teams;

/// <summary>Ways up the tree. For the nearest listener there is <see cref="SceneObject.FindAbove{T}"/>.</summary>
static class ParentExtensions
{
    /// <summary>The nearest comes first.</summary>
    public static IEnumerable<SceneObject> TraverseParents(this SceneObject thing)
    {
        for (var above = thing.Parent; above is not null; above = above.Parent)
            yield return above;
    }

    public static SceneObject? FindParentRecursive(this SceneObject thing, string name) =>
        thing.TraverseParents().FirstOrDefault(above => above.Name == name);
}
