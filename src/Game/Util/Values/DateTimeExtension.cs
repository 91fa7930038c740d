using System.Globalization;

namespace Cellora;

/// <summary>Dates as stored texts: the same in every language, to the second and without a time zone.</summary>
static class DateTimeExtension
{
    public const string Form = "yyyy-MM-dd HH:mm:ss";

    public static string ToExactString(this DateTime date) => date.ToString(Form, CultureInfo.InvariantCulture);

    public static DateTime ToExactDateTime(this string str) => DateTime.ParseExact(str, Form, CultureInfo.InvariantCulture);

    public static DateTime ToExactDateTimeOrDefault(this string? str) =>
        DateTime.TryParseExact(str, Form, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date) ? date : default;

    /// <summary>From milliseconds since 1970, as servers count.</summary>
    public static DateTime ToDateTime(this long timestamp) => new DateTime(DateTime.UnixEpoch.Ticks).AddMilliseconds(timestamp);

    public static long ToTimestamp(this DateTime date) => (date - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerMillisecond;
}
