namespace Cellora.Analytics;

/// <summary>A short list of the records themselves: it needs no index, and a change to one is kept at once.</summary>
sealed class MemoryList<T> : IDataCollection<T>
{
    /// <summary>Beyond so many, the oldest give way: a player may stay offline for good.</summary>
    public const int Capacity = 1000;

    readonly List<T> list = [];

    public int MaxLogCount => 100;

    public void Insert(T item)
    {
        if (list.Count == Capacity)
            list.RemoveAt(0);
        list.Add(item);
    }

    public void EnsureIndex<TKey>(Func<T, TKey> keySelector) { }

    public void Update(T item) { }

    public int DeleteMany(Predicate<T> predicate) => list.RemoveAll(predicate);

    public bool IsExceedMaxCount() => list.Count > MaxLogCount;

    public IEnumerable<T> Query() => list;

    public IEnumerable<T> Limit(int limitCount) => list.Take(limitCount);
}
