namespace Cellora;

/// <summary>Shipped things under their own names.</summary>
/// <param name="kind">What they are called in the log.</param>
abstract class NamedCache<T>(string kind, Func<T, string> nameOf) where T : class
{
    readonly Dictionary<string, T> items = [];

    /// <summary>Nothing, and no complaint, for a name that isn't here.</summary>
    public T? Find(string name) => items.GetValueOrDefault(name);

    public T? Get(string name)
    {
        if (!items.TryGetValue(name, out var item))
            Log.Error($"<color=red>CANNOT FIND {kind}: {name}</color>");
        return item;
    }

    /// <summary>Fails at the first name that is there already; those before it stay.</summary>
    public void Add(IEnumerable<T> added)
    {
        foreach (var item in added)
            items.Add(nameOf(item), item);
    }

    public void Remove(IEnumerable<T> removed)
    {
        foreach (var item in removed)
            items.Remove(nameOf(item));
    }
}
