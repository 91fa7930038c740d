using System.Globalization;

namespace Cellora;

/// <summary>A local date and time that the game remembers, to the second.</summary>
[Guarded(GuardFamily.Utility)]
sealed class DateTimePreference(string key, DateTime defaultValue)
{
    public DateTime Get() =>
        DateTime.TryParse(Preferences.GetText(key), CultureInfo.InvariantCulture, out var date) ? date : defaultValue;

    public void Set(DateTime date) => Preferences.Set(key, date.ToString(CultureInfo.InvariantCulture));

    public void SetNow() => Set(Clock.Now);
}
