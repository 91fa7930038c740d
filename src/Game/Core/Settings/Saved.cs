/*
 * Each overload hands its value to Preferences and calls Preferences.Save right after, so the
 * write doesn't wait for some later save.
 */
namespace Cellora;

/// <summary>Stores preferences that must outlive a crash right after.</summary>
static class Saved
{
    public static void Set(string key, int value)
    {
        Preferences.Set(key, value);
        Preferences.Save();
    }

    public static void Set(string key, float value)
    {
        Preferences.Set(key, value);
        Preferences.Save();
    }

    public static void Set(string key, string value)
    {
        Preferences.Set(key, value);
        Preferences.Save();
    }
}
