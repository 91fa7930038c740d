/*
 * Stores values through PreferenceRecorder and keeps a set of their keys beside them. The set is
 * loaded at first use and written by SaveAll, so a new key is listed in the next run only after a
 * save.
 */
namespace Cellora;

/// <summary>A document in the preferences. Its prefix sets its list of keys apart from those of others.</summary>
sealed class PreferenceDocument(string prefix) : PreferenceRecorder, IDocument
{
    readonly string keysKey = prefix + "PreferenceDocument_Keys";
    readonly string versionKey = prefix + "PreferenceDocument_Version";

    HashSet<string>? keys;

    public int Version => Get(versionKey, 0);

    HashSet<string> Keys => keys ??= Get<HashSet<string>>(keysKey, null) ?? [];

    public IEnumerable<string> GetKeys() => Keys;

    public override bool Set<T>(string key, T? value) where T : default
    {
        Keys.Add(key);
        return base.Set(key, value);
    }

    public override void SaveAll()
    {
        Set(versionKey, Version + 1);
        // Set adds this key before it stores the set, so the saved list names itself and the
        // version too.
        Set(keysKey, Keys);
        base.SaveAll();
    }

    public override void DeleteAll()
    {
        foreach (var key in Keys)
            DeleteKey(key);
        // Before the first save the list doesn't name these two, so they are deleted by name.
        DeleteKey(versionKey);
        DeleteKey(keysKey);
        // The override here would write the version and the list again.
        base.SaveAll();
    }
}
