namespace Cellora;

/// <summary>Keeps plain objects for the next one who needs them. May be used from any thread.</summary>
[Guarded(GuardFamily.Utility)]
class SimplePool<T> : IPool where T : class, IPoolable, new()
{
    readonly Lock gate = new();
    readonly HashSet<T> reserved = new(ReferenceEqualityComparer.Instance);

    public SimplePool() { }

    public SimplePool(int capacity) => Reserve(capacity);

    public int Count
    {
        get
        {
            lock (gate)
                return reserved.Count;
        }
    }

    /// <summary>Makes sure that this many objects are waiting.</summary>
    public void Reserve(int capacity) => WarmUp(capacity - Count);

    public void WarmUp(int count)
    {
        for (var i = 0; i < count; i++)
            if (Create() is { } made)
                Store(made);
    }

    public T? Get()
    {
        if (Take() is not { } stored)
            return Create();
        stored.OnPrepared();
        return stored;
    }

    /// <summary>An object that is already back is left alone: two users would share it.</summary>
    public void Abandon(T used)
    {
        if (IsStored(used))
            return;
        used.OnAbandoned();
        Store(used);
    }

    /// <summary>Objects of other types are none of this pool's.</summary>
    public virtual void Abandon(object used)
    {
        if (used is T own)
            Abandon(own);
    }

    public void Clear()
    {
        lock (gate)
            reserved.Clear();
    }

    protected virtual T? Create()
    {
        var made = new T();
        made.OnPrepared();
        return made;
    }

    bool IsStored(T item)
    {
        lock (gate)
            return reserved.Contains(item);
    }

    void Store(T item)
    {
        lock (gate)
            reserved.Add(item);
    }

    T? Take()
    {
        lock (gate)
        {
            var any = reserved.FirstOrDefault();
            if (any != null)
                reserved.Remove(any);
            return any;
        }
    }
}
