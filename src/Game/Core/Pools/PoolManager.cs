namespace Cellora;

/// <summary>
/// Keeps objects that come and go often, such as the rows of lists, and gives them out again. What was given back is taken in
/// once a frame, so nothing is moved about while a screen is at work.
/// </summary>
sealed partial class PoolManager : SingletonComponent<PoolManager>
{
    readonly Dictionary<string, PoolInfo> poolInfos = new(StringComparer.OrdinalIgnoreCase);
    readonly Queue<Recycler> prepareQueue = [];

    public SubjectManager SubjectManager { get; } = new();

    public PoolSetting PoolSetting => field ??= PoolSetting.Load();

    public bool Contains(string itemName) => poolInfos.ContainsKey(itemName);

    /// <summary>Throws when no template of this name carries a <see cref="Recycler"/>.</summary>
    public SceneObject GetItem(string itemName, SceneObject? parent = null)
    {
        var pool = GetPool(itemName);
        var copy = pool.FindPrepared() ?? Make(pool, itemName, InstantiateReason.GetItem);
        copy.State = RECYCLE_STATE.OCCUPIED; // before any hook runs, which may ask for another one
        Move(copy.Owner, parent ?? copy.Owner.Parent ?? Scenes.Current);
        copy.Reset();
        Tell(subject => subject.OnGetItem(itemName));
        return copy.Owner;
    }

    /// <summary>Copies that are not free: of one pool, or of all.</summary>
    public List<SceneObject> GetUsingItems(string? itemName = null) =>
        [.. GetTargets(itemName).Where(static copy => IsAlive(copy) && !copy.IsPrepared).Select(static copy => copy.Owner)];

    public int GetPreparedItemCount(string itemName) => GetPool(itemName).PooledObjects.Count(static copy => copy.IsPrepared);

    /// <summary>Makes copies until there are as many as that.</summary>
    public void WarmUpItem(string itemName, int count)
    {
        var pool = GetPool(itemName);
        while (pool.PooledObjects.Count < count)
            WarmUpPoolInfo(pool, itemName);
    }

    /// <summary>Hides the copy; from the end of the frame on it can be given out again.</summary>
    public void Abandon(Recycler recycler)
    {
        recycler.State = RECYCLE_STATE.ABANDONED;
        prepareQueue.Enqueue(recycler);
        recycler.Release();
        TellOfReturn(recycler);
    }

    /// <summary>The same, but the very next request may get it.</summary>
    public void AbandonImmediate(Recycler recycler)
    {
        recycler.State = RECYCLE_STATE.ABANDONED;
        recycler.Release();
        TakeIn(recycler);
        TellOfReturn(recycler);
    }

    /// <summary>Destroys all copies, those in use included.</summary>
    public void ClearPool()
    {
        foreach (var pool in poolInfos.Values)
        {
            foreach (var copy in pool.PooledObjects)
                if (IsAlive(copy))
                    copy.Owner.Destroy();
                else
                    Debugger.Verbose("Object is already destroyed: " + pool.Template);
            pool.PooledObjects.Clear();
        }
        Tell(static subject => subject.OnClearPool());
    }

    /// <summary>Forgets the pools, too.</summary>
    public void Clear()
    {
        ClearPool();
        poolInfos.Clear();
    }

    protected override void Init()
    {
        PoolSetting.Templates.ForEach(CheckTemplate);
        if (Configuration.Get(Pool.RecordModeToDeviceKey, false))
            ApplyRecordMode();
    }

    protected override void OnLate()
    {
        while (prepareQueue.TryDequeue(out var recycler))
            if (!IsAlive(recycler))
                Debugger.Warning("There is a null in prepareQueue ! Please check the life cycle of Pool !");
            else if (recycler.State == RECYCLE_STATE.ABANDONED) // it may have been taken in and given out again meanwhile
                TakeIn(recycler);
    }

    PoolInfo GetPool(string itemName)
    {
        CheckTemplate(itemName);
        return poolInfos.GetValueOrDefault(itemName) ?? throw Unknown(itemName);
    }

    static KeyNotFoundException Unknown(string itemName)
    {
        var complaint = "Can't find item - " + itemName;
        Debugger.Assert(false, complaint);
        return new(complaint);
    }

    void CheckTemplate(string itemName)
    {
        if (Contains(itemName))
            return;
        if ((FindTemplate($"{PoolSetting.TemplatePath}/{itemName}") ?? FindTemplate(itemName)) is { } path)
            poolInfos.Add(itemName, new PoolInfo(path));
        else
            Debugger.Assert(false, itemName + " is not located");
    }

    static string? FindTemplate(string name) =>
        Templates.Has(name) ? name : Templates.Names.FirstOrDefault(known => known.Equals(name, StringComparison.OrdinalIgnoreCase));

    /// <summary>It stays where it is in the world. Only an element is measured in the units of whatever canvas it joins.</summary>
    static void Move(SceneObject copy, SceneObject parent)
    {
        if (copy is Element)
            copy.AttachTo(parent);
        else
            copy.AttachKeepingWorld(parent);
    }

    void WarmUpPoolInfo(PoolInfo pool, string itemName)
    {
        var copy = Make(pool, itemName, InstantiateReason.WarmUp);
        copy.Release();
        Owner.Add(copy.Owner);
    }

    Recycler Make(PoolInfo pool, string itemName, InstantiateReason reason)
    {
        if (reason == InstantiateReason.GetItem)
            Debugger.Debug($"<color=orange>GetObject:Instantiate: {pool.Template}, {pool.PooledObjects.Count}</color>");
        if (pool.Make(itemName) is not { } copy) // a template shows what it carries only when it is built
        {
            Debugger.Assert(false, pool.Template + " has not 'JxRecycler'");
            poolInfos.Remove(itemName);
            throw Unknown(itemName);
        }
        Tell(subject => subject.OnInstantiate(itemName, reason));
        return copy;
    }

    void TakeIn(Recycler recycler)
    {
        Move(recycler.Owner, Owner);
        recycler.State = RECYCLE_STATE.PREPARED;
    }

    IEnumerable<Recycler> GetTargets(string? itemName) => itemName == null
        ? poolInfos.Values.SelectMany(static pool => pool.PooledObjects)
        : poolInfos.GetValueOrDefault(itemName)?.PooledObjects ?? [];

    void TellOfReturn(Recycler recycler)
    {
        if (recycler.ItemName.Length == 0)
            recycler.ItemName = recycler.Owner.Name; // it was placed by hand
        Tell(subject => subject.OnAbandon(recycler.ItemName));
    }

    void Tell(Action<IPoolEvent> call)
    {
        foreach (var subject in SubjectManager.GetSubject<IPoolEvent>())
            call(subject);
    }
}
