using System.Globalization;

namespace Cellora;

// Early versions wrote dates in the player's own language.
partial class PlatformContext
{
    const string MigrationKey = "PC_DATETIME_COMPLETED_MIGRATION";

    public static bool IsCompletedMigration
    {
        get => PreferenceUtil.GetBool(MigrationKey);
        set
        {
            PreferenceUtil.SetBool(MigrationKey, value);
            Preferences.Save();
        }
    }

    public bool IsNeedMigration => !IsFirstRun && !IsCompletedMigration;

    /// <summary>Rewrites a date, or deletes what is none.</summary>
    public static void MigrationDateTime(string key)
    {
        R7NLogger.Log($"MigrationDateTime::{key}");
        var text = Preferences.GetText(key);
        if (text == "")
        {
            R7NLogger.Log($"MigrationDateTime::{key} not found");
            return;
        }
        if (text.ToExactDateTimeOrDefault() != default)
            return; // read in another calendar, a date that is fine already would move by centuries

        if (DateTime.TryParse(text, CultureInfo.CurrentCulture, out var date))
        {
            PreferenceUtil.SetDateTime(key, date);
        }
        else
        {
            R7NLogger.Log($"MigrationDateTime::{key} migration parse fail");
            Preferences.Delete(key);
        }
        Preferences.Save();
    }

    static void MigrateDates()
    {
        MigrationDateTime(LastPlayedKey);
        MigrationDateTime(InstalledKey);
        IsCompletedMigration = true;
    }
}
