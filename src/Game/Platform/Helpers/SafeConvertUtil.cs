/*
 * Writes and reads dates by a format that the caller gives, with the invariant culture both ways,
 * so a text can be read back on a phone set to another language. StringToDateTime leaves a
 * mismatch to the guard, TryStringToDateTime answers it with false.
 */
using System.Globalization;

namespace Cellora;

/// <summary>Dates as texts that are the same in every language. A failure is logged.</summary>
[Guarded(GuardFamily.Platform)]
static class SafeConvertUtil
{
    public static string DateTimeToString(DateTime dateTime, string format) =>
        dateTime.ToString(format, CultureInfo.InvariantCulture);

    public static DateTime StringToDateTime(string dateTimeStr, string format) =>
        DateTime.ParseExact(dateTimeStr, format, CultureInfo.InvariantCulture);

    public static bool TryStringToDateTime(string dateTimeStr, out DateTime result, string format)
    {
        // The text must match the format exactly; otherwise result is DateTime's default, the
        // first day of year 1.
        if (DateTime.TryParseExact(dateTimeStr, format, CultureInfo.InvariantCulture, DateTimeStyles.None, out result))
            return true;
        R7NLogger.LogWarning($"SafeConvertUtil.TryStringToDateTime parse Error : {dateTimeStr}");
        return false;
    }
}
