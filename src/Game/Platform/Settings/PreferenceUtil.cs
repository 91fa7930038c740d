/*
 * Turns dates, truth values and records into the texts and numbers that Preferences holds, and
 * back. Setter and getter of a kind share one encoding, so they have to change together.
 */
namespace Cellora;

/// <summary>Dates, truth values and records in the preferences. Whoever needs them on disk at once saves.</summary>
[Guarded(GuardFamily.Platform)]
static class PreferenceUtil
{
    public static void SetDateTime(string key, DateTime dateTime)
    {
        Missing.Check(key, nameof(PreferenceUtil));
        Preferences.Set(key, SafeConvertUtil.DateTimeToString(dateTime, DateTimeExtension.Form));
    }

    public static DateTime GetDateTime(string key) => GetDateTime(key, default);

    public static DateTime GetDateTime(string key, DateTime defaultValue)
    {
        Missing.Check(key, nameof(PreferenceUtil));
        // A text that doesn't parse in the form that SetDateTime writes gives the default, just as
        // an absent key does, so the caller can't tell the two apart.
        return Preferences.Has(key)
            && SafeConvertUtil.TryStringToDateTime(Preferences.GetText(key), out var date, DateTimeExtension.Form)
            ? date
            : defaultValue;
    }

    public static void SetBool(string key, bool value)
    {
        Missing.Check(key, nameof(PreferenceUtil));
        Preferences.Set(key, value ? 1 : 0);
    }

    public static bool GetBool(string key, bool defaultValue = false)
    {
        Missing.Check(key, nameof(PreferenceUtil));
        // The default takes the same way through 1 or 0 as a stored value, and any number but 0
        // reads as true.
        return Preferences.GetInt(key, defaultValue ? 1 : 0) != 0;
    }

    public static void SetObject(string key, object obj)
    {
        Missing.Check(key, nameof(PreferenceUtil));
        Assertion.Check(obj != null, "PreferenceUtil.SetObject obj instance is null");
        Preferences.Set(key, Json.Write(obj));
    }

    /// <summary>A stored text that is no such record counts as none, not as the default.</summary>
    public static T? GetObject<T>(string key, T? defaultValue = default) =>
        !Preferences.Has(key) ? defaultValue
        : Preferences.GetText(key) is { Length: > 0 } text ? Json.Read<T>(text)
        : default;
}
