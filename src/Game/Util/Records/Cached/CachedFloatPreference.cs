/*
 * Ties one key to PreferenceCacher; a default counts only while the key isn't cached.
 */
namespace Cellora;

sealed class CachedFloatPreference(string key)
{
    public float Get(float defaultValue = 0) => PreferenceCacher.GetFloat(key, defaultValue);

    public void Set(float value) => PreferenceCacher.SetFloat(key, value);
}
