namespace Cellora;

/// <summary>A text that the game remembers.</summary>
[Guarded(GuardFamily.Utility)]
sealed class StringPreference(string key)
{
    public string Get(string defaultValue = "") => Preferences.GetText(key, defaultValue);

    public void Set(string value) => Preferences.Set(key, value);
}
