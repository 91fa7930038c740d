namespace Cellora;

/// <summary>A whole number that the game remembers, for good once the preferences are saved.</summary>
[Guarded(GuardFamily.Utility)]
sealed class IntPreference(string key)
{
    public int Get(int defaultValue = 0) => Preferences.GetInt(key, defaultValue);

    public void Set(int value) => Preferences.Set(key, value);
}
