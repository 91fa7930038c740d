/*
 * Reads and writes one text through PreferenceCacher, whose cached answer outranks a later
 * default.
 */
namespace Cellora;

sealed class CachedStringPreference(string key)
{
    public string? Get(string defaultValue = "") => PreferenceCacher.GetString(key, defaultValue);

    public void Set(string value) => PreferenceCacher.SetString(key, value);
}
