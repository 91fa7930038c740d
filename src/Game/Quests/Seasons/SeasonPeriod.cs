using System.Globalization;

namespace Cellora.Quests;

/// <summary>From the first second of one day to the last second of another.</summary>
readonly record struct SeasonPeriod(DateTime Start, DateTime End)
{
    const int LeapYear = 2000;

    /// <summary>
    /// Gives years to two days that are written "MMdd": both that of now, or, for a period over New Year, those of the one that
    /// began last. Nothing, and a line in the log, when a text names no day.
    /// </summary>
    public static SeasonPeriod? Around(DateTime now, string first, string last)
    {
        if (Parse(first) is not { } from || Parse(last) is not { } to)
        {
            Log.Warning($"[SeasonEventManager] '{first}' to '{last}' is no period: write each day as MMdd.");
            return null;
        }
        if (from <= to)
            return new(StartOf(from, now.Year), EndOf(to, now.Year));
        var year = StartOf(from, now.Year) <= now ? now.Year : now.Year - 1;
        return new(StartOf(from, year), EndOf(to, year + 1));
    }

    public static bool Holds(DateTime now, string first, string last) => Around(now, first, last)?.Contains(now) == true;

    public static DateTime? Day(string mmdd, int year) => Parse(mmdd) is { } day ? StartOf(day, year) : null;

    /// <summary>The last second counts whole.</summary>
    public bool Contains(DateTime moment) => Start <= moment && moment < End.AddSeconds(1);

    static DateOnly? Parse(string mmdd) =>
        DateOnly.TryParseExact($"{LeapYear}{mmdd}", "yyyyMMdd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var day)
            ? day
            : null;

    // In a year without 29 February, what begins on that day begins with March, and what ends on it ends with February.
    static DateTime StartOf(DateOnly day, int year) => new DateTime(year, day.Month, 1).AddDays(day.Day - 1);

    static DateTime EndOf(DateOnly day, int year) =>
        new(year, day.Month, Math.Min(day.Day, DateTime.DaysInMonth(year, day.Month)), 23, 59, 59);
}
