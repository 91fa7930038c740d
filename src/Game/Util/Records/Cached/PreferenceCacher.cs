namespace Cellora;

/// <summary>
/// Reads each preference once. From then on it answers the same, even the default of the first caller, until the key is written
/// through it.
/// </summary>
[Guarded(GuardFamily.Utility)]
static class PreferenceCacher
{
    static readonly Dictionary<string, int> cachedInts = [];
    static readonly Dictionary<string, float> cachedFloats = [];
    static readonly Dictionary<string, string?> cachedStrings = [];

    static PreferenceCacher() => App.Resetting += Clear;

    public static int GetInt(string key, int defaultValue = 0) =>
        cachedInts.TryGetValue(key, out var known) ? known : cachedInts[key] = Preferences.GetInt(key, defaultValue);

    public static float GetFloat(string key, float defaultValue = 0) =>
        cachedFloats.TryGetValue(key, out var known) ? known : cachedFloats[key] = Preferences.GetFloat(key, defaultValue);

    public static string? GetString(string key, string defaultValue = "") =>
        cachedStrings.TryGetValue(key, out var known) ? known : cachedStrings[key] = Preferences.GetText(key, defaultValue);

    public static void SetInt(string key, int value) => Preferences.Set(key, cachedInts[key] = value);

    public static void SetFloat(string key, float value) => Preferences.Set(key, cachedFloats[key] = value);

    public static void SetString(string key, string value) => Preferences.Set(key, cachedStrings[key] = value);

    /// <summary>The preferences themselves stay.</summary>
    public static void Clear()
    {
        cachedInts.Clear();
        cachedFloats.Clear();
        cachedStrings.Clear();
    }
}
