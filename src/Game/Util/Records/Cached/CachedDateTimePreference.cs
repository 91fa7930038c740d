/*
 * Keeps a date as text through PreferenceCacher; text that can't be parsed gives the default.
 */
using System.Globalization;

namespace Cellora;

/// <summary>Keeps whole seconds.</summary>
sealed class CachedDateTimePreference(string key, DateTime defaultValue)
{
    public DateTime Get() =>
        DateTime.TryParse(PreferenceCacher.GetString(key), CultureInfo.InvariantCulture, out var date) ? date : defaultValue;

    /// <summary>
    /// Writing and reading use the invariant culture, so the text stays readable when the system
    /// language changes.
    /// </summary>
    public void Set(DateTime date) => PreferenceCacher.SetString(key, date.ToString(CultureInfo.InvariantCulture));

    public void SetNow() => Set(Clock.Now);
}
