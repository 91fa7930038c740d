namespace Cellora.Core;

/// <summary>Remembers only the newest items: a full one drops its oldest.</summary>
class CircularQueue<T>(int maxCount) : List<T>
{
    /// <summary>A smaller one holds back the growth, it takes nothing away.</summary>
    public int MaxCount { get; set; } = maxCount;

    public new void Add(T variable)
    {
        base.Add(variable);
        if (Count > MaxCount)
            RemoveAt(0);
    }

    /// <summary>Takes the newest one out; none, and a warning, when there is nothing.</summary>
    [Guarded(GuardFamily.Utility)]
    public virtual T? Pop() => TakeNewest();

    protected T TakeNewest()
    {
        var newest = this[^1];
        RemoveAt(Count - 1);
        return newest;
    }
}
