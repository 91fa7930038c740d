/*
 * Gives typed access to the preferences through three shared indexers and a pair of methods that
 * keeps a bool as 1 or 0. The indexers read from Preferences but write through Saved, while
 * SetBool goes straight to Preferences. A missing text or int reads as a marker value that
 * IsDefault looks for; floats have no such marker.
 */
namespace Cellora;

/// <summary>Preferences by indexer. What is written through one is stored at once.</summary>
[Guarded]
static class PreferenceHelper
{
    public static readonly KeyWithStringValue strValue = new();
    public static readonly KeyWithIntValue intValue = new();
    public static readonly KeyWithFloatValue floatValue = new();

    public static void SetBool(string key, bool value) => Preferences.Set(key, value ? 1 : 0);

    /// <summary>
    /// Only 1 is true: a stored 2 reads as false, even with a defaultValue of true.
    /// </summary>
    public static bool GetBool(string key, bool defaultValue) => Preferences.GetInt(key, defaultValue ? 1 : 0) == 1;

    public static class Keys
    {
        public const string SAVING_BATTERY_ICON = "saving_battery_icon_was_clicked";
        public const string EARN_HINT_COUNT = "earn_hint_count";
        public const string SYNC_HINT_COUNT = "sync_hint_count";
    }

    public sealed class KeyWithStringValue
    {
        /// <summary>What a missing key reads as.</summary>
        public const string DEFAULT_KEY = "PreferenceHelperDefaultKeyblahblahblah";

        public string this[string key]
        {
            get => Preferences.GetText(key, DEFAULT_KEY)!;
            set => Saved.Set(key, value);
        }

        /// <summary>
        /// Goes by the value, not by the key's presence, so a key in which the marker itself was
        /// stored counts as default too.
        /// </summary>
        [Guarded]
        public bool IsDefault(string key) => this[key] == DEFAULT_KEY;
    }

    public sealed class KeyWithIntValue
    {
        /// <summary>What a missing key reads as.</summary>
        public const int DEFAULT_KEY = -1544551;

        public int this[string key]
        {
            get => Preferences.GetInt(key, DEFAULT_KEY);
            set => Saved.Set(key, value);
        }

        [Guarded]
        public int GetValue(string key, int specificDefaultValue) => Preferences.GetInt(key, specificDefaultValue);

        [Guarded]
        public bool IsDefault(string key) => this[key] == DEFAULT_KEY;
    }

    public sealed class KeyWithFloatValue
    {
        public float this[string key]
        {
            get => Preferences.GetFloat(key);
            set => Saved.Set(key, value);
        }
    }
}
