namespace Cellora;

/// <summary>Listeners that are called in the order in which they came. One that fails keeps no other from being called.</summary>
class BaseInterfaceList<T>
{
    readonly List<T> list = [];

    public void Add(T newItem) => list.Add(newItem);

    public void Remove(T item) => list.Remove(item);

    /// <summary>Those who come or go meanwhile count from the next time on.</summary>
    public void Traverse(Action<T> updateZone)
    {
        foreach (var item in list.ToArray())
            Platform.SafeCallback(updateZone, item);
    }

    public void Traverse<T1>(Action<T, T1> updateZone, T1 p1) => Traverse(item => updateZone(item, p1));

    public void Traverse<T1, T2>(Action<T, T1, T2> updateZone, T1 p1, T2 p2) => Traverse(item => updateZone(item, p1, p2));
}
