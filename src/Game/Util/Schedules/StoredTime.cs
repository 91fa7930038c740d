using System.Globalization;

namespace Cellora;

/// <summary>The form in which rewards and countdowns keep a local time: the same in every language.</summary>
static class StoredTime
{
    public static string TextOf(DateTime time) => time.ToString("yyyy/MM/dd HH:mm:ss", CultureInfo.InvariantCulture);

    public static DateTime? Read(string key) =>
        DateTime.TryParse(Preferences.GetText(key), CultureInfo.InvariantCulture, out var time) ? time : null;

    public static void Save(string key, DateTime time) => Saved.Set(key, TextOf(time));
}
