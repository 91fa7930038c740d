namespace Cellora.Quests;

/// <summary>Marks an object as the target of a swap, so that a swap that has lost it can find it by its path.</summary>
sealed class SceneObjectDataHolder : Component
{
    public ResourcesHierarchy? Data { get; set; }

    /// <summary>The names from the top of its scene down to it, joined by slashes.</summary>
    public static string GetFullNameOfObject(SceneObject? thing) => thing switch
    {
        null => "",
        { Parent.Parent: not null } => $"{GetFullNameOfObject(thing.Parent)}/{thing.Name}",
        _ => thing.Name,
    };

    /// <summary>Gives each swap without an object the first marked one at its path.</summary>
    public static void HandleObjectNoneError(List<ResourcesHierarchy> list)
    {
        var marked = Scenes.Current.FindAllBelow<SceneObjectDataHolder>();
        foreach (var swap in list.Where(static swap => !IsAlive(swap.Info.Self)))
            swap.Info.Self = marked.Find(holder => GetFullNameOfObject(holder.Owner) == swap.Path)?.Owner;
    }

    public void DestroySelf() => Destroy();
}
