namespace Cellora;

/// <summary>A whole number that the game remembers. Like all of these, it is stored for good when the preferences are saved.</summary>
[Guarded(GuardFamily.Utility)]
public sealed class IntPreference(string key)
{
    public int Get(int defaultValue = 0) => Preferences.GetInt(key, defaultValue);

    public void Set(int value) => Preferences.Set(key, value);
}
