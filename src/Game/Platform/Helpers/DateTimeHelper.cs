/*
 * Turns a distance in time into words by going up a ladder of limits, where the first that fits
 * wins. GetFriendlyRelativeTime measures a UTC moment against Clock.UtcNow and words past and
 * future differently. ToRelativeDate takes a local time or a span, uses shorter words and marks
 * only what is still to come. Both choose by the length without its sign and look at the direction
 * separately.
 */
using System.Globalization;

namespace Cellora;

/// <summary>Says in short English words how long ago something was, or how soon it will be.</summary>
[Guarded(GuardFamily.Platform)]
static class DateTimeHelper
{
    /// <summary>
    /// In seconds, because GetFriendlyRelativeTime compares them with TotalSeconds.
    /// </summary>
    const int Minute = 60;
    const int Hour = 60 * Minute;
    const int Day = 24 * Hour;

    /// <summary>For a moment in UTC.</summary>
    public static string GetFriendlyRelativeTime(DateTime dateTime)
    {
        var distance = dateTime - Clock.UtcNow;
        var isFuture = distance > TimeSpan.Zero;
        var span = distance.Duration();
        // The limits are exclusive and must keep rising, or an earlier one hides a later one.
        // Amounts are rounded down: 150 minutes ago is "2 Hours Ago", and 75 days give 75 / 30 =
        // 2, "2 Months Ago".
        return span.TotalSeconds switch
        {
            0 => "Right Now!",
            < Minute => FormatSeconds(isFuture, span.Seconds),
            < 2 * Minute => SelectByDirection(isFuture, "In A Minute", "A Minute Ago"),
            < 45 * Minute => FormatUnits(isFuture, span.Minutes, "Minutes"),
            < 90 * Minute => SelectByDirection(isFuture, "In An Hour", "An Hour Ago"),
            < Day => FormatUnits(isFuture, span.Hours, "Hours"),
            < 2 * Day => SelectByDirection(isFuture, "Tomorrow", "Yesterday"),
            < 30 * Day => FormatUnits(isFuture, span.Days, "Days"),
            < 360 * Day => FormatCountOrOne(isFuture, span.Days / 30, "One Month", "Months"),
            _ => FormatCountOrOne(isFuture, span.Days / 365, "One Year", "Years"),
        };
    }

    /// <summary>For a local time.</summary>
    public static string ToRelativeDate(DateTime input) => ToRelativeDate(Clock.Now - input);

    /// <summary>For the time that has passed since; below zero it is still to come.</summary>
    public static string ToRelativeDate(TimeSpan oSpan)
    {
        var span = oSpan.Duration();
        // These limits count minutes. Minutes and hours are rounded to the nearest, days and above
        // down: 100 minutes are 1.67 hours, so "2 Hrs", while 100 days give 100 / 30 = 3, "3
        // Months".
        var text = span.TotalMinutes switch
        {
            < 0.75 => "Seconds",
            < 1.5 => "1 Min",
            < 45 => Count(Math.Round(span.TotalMinutes), "Min"),
            < 90 => "1 Hr",
            < 24 * 60 => Count(Math.Round(span.TotalHours), "Hrs"),
            < 2 * 24 * 60 => "1 Day",
            < 30 * 24 * 60 => Count(span.Days, "Days"),
            < 60 * 24 * 60 => "a Month",
            < 365 * 24 * 60 => Count(span.Days / 30, "Months"),
            < 2 * 365 * 24 * 60 => "a Year",
            _ => Count(span.Days / 365, "Years"),
        };
        return oSpan < TimeSpan.Zero ? text + " from Now" : text;
    }

    /// <summary>Midnight of the latest such day of the week.</summary>
    public static DateTime StartOfWeek(this DateTime dt, DayOfWeek startOfWeek) =>
        dt.Date.AddDays(-((dt.DayOfWeek - startOfWeek + 7) % 7));

    public static string FormatSeconds(bool isFuture, int seconds) => seconds == 1
        ? SelectByDirection(isFuture, "in one second", "One Second Ago")
        : SelectByDirection(isFuture, $"in {seconds} seconds", $"{seconds} Seconds Ago");

    public static string FormatUnits(bool isFuture, int count, string unit) =>
        SelectByDirection(isFuture, $"In {count} {unit}", $"{count} {unit} Ago");

    public static string FormatCountOrOne(bool isFuture, int count, string one, string unit)
    {
        // Zero reads as one too: 362 days are beyond the limit of 360 for months, yet 362 / 365 is
        // 0, and the text is still "One Year".
        var text = count > 1 ? $"{count} {unit}" : one;
        return SelectByDirection(isFuture, "In " + text, text + " Ago");
    }

    public static string SelectByDirection(bool isFuture, string future, string past) => isFuture ? future : past;

    static string Count(double count, string unit) => string.Create(CultureInfo.InvariantCulture, $"{count} {unit}");
}
