/*
 * Reads and writes one whole number through PreferenceCacher, which remembers the first answer.
 */
namespace Cellora;

sealed class CachedIntPreference(string key)
{
    public int Get(int defaultValue = 0) => PreferenceCacher.GetInt(key, defaultValue);

    public void Set(int value) => PreferenceCacher.SetInt(key, value);
}
