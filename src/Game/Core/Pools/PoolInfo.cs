namespace Cellora;

/// <summary>All copies of one template, in the order in which they were made. Those in use stay in the list.</summary>
sealed class PoolInfo(string template)
{
    public string Template => template;

    public List<Recycler> PooledObjects { get; } = [];

    public Recycler? FindPrepared() => PooledObjects.Find(static copy => copy.IsPrepared);

    /// <summary>None when the template carries no <see cref="Recycler"/>.</summary>
    public Recycler? Make(string itemName)
    {
        if (Templates.Make(template)!.FindComponent<Recycler>() is not { } copy)
            return null;

        copy.ItemName = itemName;
        PooledObjects.RemoveAll(static copy => !IsAlive(copy)); // they went with the scene that used them
        PooledObjects.Add(copy);
        return copy;
    }
}
