using System.Globalization;

namespace Cellora.Flow;

/// <summary>Lets so many requests through on each day of the calendar.</summary>
readonly record struct DailyGate(string DayKey, string CountKey, int Limit)
{
    /// <summary>Reads the same in every language and calendar.</summary>
    public static string Today => Clock.Now.ToString("yyyy/MM/dd", CultureInfo.InvariantCulture);

    /// <summary>Counts the request if it lets it through.</summary>
    public bool TryPass()
    {
        var passed = IsNewDay() ? 0 : Preferences.GetInt(CountKey);
        if (passed >= Limit)
            return false;
        if (passed == 0)
            Preferences.Set(DayKey, Today);
        Saved.Set(CountKey, passed + 1);
        return true;
    }

    /// <summary>A stamp that names no day counts as an old one, and so does a day to come, stored by a clock that was ahead.</summary>
    bool IsNewDay() => !DateTime.TryParse(Preferences.GetText(DayKey), CultureInfo.InvariantCulture, out var day)
        || day.Date != Clock.Now.Date;
}
