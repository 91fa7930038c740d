namespace Cellora;

/// <summary>Gives out copies of templates and takes them back. A copy stays the pool's: its user never destroys it.</summary>
static class Pool
{
    public const string RecordModeKey = "JxPoolRecordMode";
    public const string RecordModeToDeviceKey = "JxPoolRecordModeToDevice";
    public const string RecordSimpleModeKey = "JxPoolRecordSimpleMode";

    public static ClearFlag clearFlag;

    static Pool() => App.Resetting += () => clearFlag = ClearFlag.None;

    public enum ClearFlag
    {
        None,

        /// <summary>Keeps the copies through a change of scene that would clear them.</summary>
        DontClear,
    }

    /// <summary>No scene brings it along: it comes with the first request.</summary>
    static PoolManager Manager
    {
        get
        {
            PoolManager.Ensure();
            return PoolManager.Instance;
        }
    }

    public static bool Contains(string itemName) => Manager.Contains(itemName);

    public static void WarmUpItem(string itemName, int count) => Manager.WarmUpItem(itemName, count);

    public static SceneObject GetItem(string itemName, SceneObject? parent = null) => Manager.GetItem(itemName, parent);

    /// <summary>The copy itself or a component of it; none when it is of another kind.</summary>
    public static T? GetItem<T>(string itemName, SceneObject? parent = null) where T : class =>
        GetItem(itemName, parent).FindComponent<T>();

    /// <summary>Ends at once: templates are code, so there is none to wait for.</summary>
    public static Task<SceneObject> GetItemAsync(string itemName, SceneObject? parent = null) =>
        Task.FromResult(GetItem(itemName, parent));

    public static Task<T?> GetItemAsync<T>(string itemName, SceneObject? parent = null) where T : class =>
        Task.FromResult(GetItem<T>(itemName, parent));

    public static List<SceneObject> GetUsingItems(string? itemName = null) => Manager.GetUsingItems(itemName);

    public static List<SceneObject> GetUsingItems<T>(string? itemName = null) where T : class =>
        GetUsingItems(itemName).FindAll(static item => item.FindComponent<T>() != null);

    public static bool IsOccupied(SceneObject item) =>
        FindRecycler(item, $"Can't manage SceneObject - {item.Name}") is { State: RECYCLE_STATE.OCCUPIED };

    public static void Abandon(SceneObject item)
    {
        if (FindRecycler(item, $"{item.Name} is not 'JxRecycler' item") is { } recycler)
            Manager.Abandon(recycler);
    }

    public static void AbandonImmediate(SceneObject item)
    {
        if (FindRecycler(item, $"{item.Name} is not 'JxRecycler' item") is { } recycler)
            Manager.AbandonImmediate(recycler);
    }

    /// <summary>Destroys all copies and forgets the pools, unless <see cref="clearFlag"/> keeps them.</summary>
    public static void Clear(bool force = false)
    {
        if (clearFlag != ClearFlag.DontClear || force)
            Manager.Clear();
    }

    /// <summary>Destroys all copies.</summary>
    public static void ClearPool(bool force = false)
    {
        if (clearFlag != ClearFlag.DontClear || force)
            Manager.ClearPool();
    }

    public static IPoolRecorder? GetRecorder() => Manager.Recorder;

    public static int GetPreparedItemCount(string itemName) => Manager.GetPreparedItemCount(itemName);

    public static List<PoolSetting.WarmUpInfo> GetWarmUpInfosFromSetting() => Manager.PoolSetting.WarmUpInfos;

    /// <summary>The list ships with the game, so this changes nothing; afterwards there is a pool manager.</summary>
    public static void SetWarmUpInfosEditorOnly(IReadOnlyList<PoolSetting.WarmUpInfo> infos) => PoolManager.Ensure();

    public static Task WarmUpByRecordAsync(IReadOnlyList<PoolSetting.WarmUpInfo> infos, Action<int, int>? progress = null) =>
        Manager.WarmUpByRecordAsync(infos, progress);

    static Recycler? FindRecycler(SceneObject item, string complaint)
    {
        var recycler = item.FindComponent<Recycler>();
        Debugger.Assert(recycler != null, complaint);
        return recycler;
    }
}
