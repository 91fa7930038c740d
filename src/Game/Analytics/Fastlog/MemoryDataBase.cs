namespace Cellora.Analytics;

/// <summary>The records that are not sent yet, oldest first. They end with the process.</summary>
sealed class MemoryDataBase
{
    /// <summary>Beyond so many, sending has to hurry.</summary>
    public const int MaxLogCount = 100;

    /// <summary>Beyond so many, the oldest give way: a player may stay offline for good.</summary>
    public const int Capacity = 1000;

    readonly List<LogSchema> list = [];

    public int Count => list.Count;

    public bool IsExceedMaxCount() => list.Count > MaxLogCount;

    public void Insert(LogSchema item)
    {
        if (list.Count == Capacity)
            list.RemoveAt(0);
        list.Add(item);
    }

    /// <summary>Answers how many it has deleted.</summary>
    public int DeleteMany(Predicate<LogSchema> predicate) => list.RemoveAll(predicate);

    /// <summary>Takes the oldest records out.</summary>
    public List<LogSchema> Take(int limitCount)
    {
        var taken = list[..Math.Clamp(limitCount, 0, list.Count)];
        list.RemoveRange(0, taken.Count);
        return taken;
    }
}
