namespace Cellora;

/// <summary>A number that the game remembers.</summary>
[Guarded(GuardFamily.Utility)]
sealed class FloatPreference(string key)
{
    public float Get(float defaultValue = 0) => Preferences.GetFloat(key, defaultValue);

    public void Set(float value) => Preferences.Set(key, value);
}
