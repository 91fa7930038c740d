using static Cellora.CloudSave.CommonDBBackend;

namespace Cellora.CloudSave;

/// <summary>
/// A player's named values, in three maps that know nothing of each other. It remembers which keys were set, so that only those
/// need to be sent. Maps that are handed in are shared, not copied.
/// </summary>
[Guarded(GuardFamily.Platform)]
sealed class CommonDBData
{
    public Dictionary<string, int> intData = [];
    public Dictionary<string, float> floatData = [];
    public Dictionary<string, string> stringData = [];

    readonly HashSet<string> intDirtyKey = [];
    readonly HashSet<string> floatDirtyKey = [];
    readonly HashSet<string> stringDirtyKey = [];

    public static CommonDBData Create(
        Dictionary<string, int>? intData, Dictionary<string, float>? floatData, Dictionary<string, string>? stringData) =>
        new() { intData = intData ?? [], floatData = floatData ?? [], stringData = stringData ?? [] };

    public void Replace(Common? common)
    {
        (intData, floatData, stringData) = (common?.intDataMap ?? [], common?.floatDataMap ?? [], common?.stringDataMap ?? []);
        ClearDirty();
    }

    public bool HasKey(string key) => stringData.ContainsKey(key) || intData.ContainsKey(key) || floatData.ContainsKey(key);

    public int GetInt(string key, int defaultValue = 0) => Get(intData, key, defaultValue);

    public float GetFloat(string key, float defaultValue = 0) => Get(floatData, key, defaultValue);

    public string GetString(string key, string defaultValue = "") => Get(stringData, key, defaultValue);

    public void SetInt(string key, int newValue) => Set(intData, intDirtyKey, key, newValue);

    public void SetFloat(string key, float newValue) => Set(floatData, floatDirtyKey, key, newValue);

    public void SetString(string key, string newValue) => Set(stringData, stringDirtyKey, key, newValue);

    public UpdateRequest GetUpdateRequestFromDirty() => new(
        FilterDataMap(intDirtyKey, intData), FilterDataMap(floatDirtyKey, floatData), FilterDataMap(stringDirtyKey, stringData));

    public void ClearDirty()
    {
        intDirtyKey.Clear();
        floatDirtyKey.Clear();
        stringDirtyKey.Clear();
    }

    /// <summary>The request did not arrive: its keys go out again, with the values that they have by then.</summary>
    public void RestoreDirty(UpdateRequest request)
    {
        intDirtyKey.UnionWith(request.intDataMap.Keys);
        floatDirtyKey.UnionWith(request.floatDataMap.Keys);
        stringDirtyKey.UnionWith(request.stringDataMap.Keys);
    }

    /// <summary>A missing key gets the default, without counting as set.</summary>
    static T Get<T>(Dictionary<string, T> map, string? key, T defaultValue)
    {
        Assertion.Check(key != null, "CommonDBData key is null");
        return key == null || map.TryAdd(key, defaultValue) ? defaultValue : map[key];
    }

    static void Set<T>(Dictionary<string, T> map, HashSet<string> dirtyKeys, string key, T value)
    {
        map[key] = value;
        dirtyKeys.Add(key);
    }

    static Dictionary<string, T> FilterDataMap<T>(HashSet<string> dirtyKeys, Dictionary<string, T> fullData) =>
        dirtyKeys.Where(fullData.ContainsKey).ToDictionary(static key => key, key => fullData[key]);
}
