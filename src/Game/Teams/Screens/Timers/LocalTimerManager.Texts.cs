/*
 * Picks a pattern by the format and the size of the span, then writes the span with it, the same
 * in each culture.
 */
using System.Globalization;

namespace Cellora.Teams;

// How the time that is left is written.
partial class LocalTimerManager
{
    const string TimeOfDay = @"hh\:mm\:ss";

    /// <summary>
    /// An empty pattern must not reach TimeSpan.ToString, which would take it for its standard
    /// format.
    /// </summary>
    public static string ToString(TimeSpan span, TimerFormat format) =>
        GetTimeFormat(span, format) is { Length: > 0 } pattern ? span.ToString(pattern, CultureInfo.InvariantCulture) : "";

    static string GetTimeFormat(TimeSpan span, TimerFormat format) => format switch
    {
        TimerFormat.Reward => GetRewardTimeFormat(span),
        TimerFormat.Event or TimerFormat.Bundle => GetEventTimeFormat(span),
        TimerFormat.Heart => GetHeartTimeFormat(span),
        _ => span.Days >= 1 ? "d'D '" + TimeOfDay : TimeOfDay,
    };

    /// <summary>
    /// A day and five hours give "1D 05h", five hours alone "05:00:00".
    /// </summary>
    static string GetEventTimeFormat(TimeSpan span) => span.Days >= 1 ? "d'D 'hh'h'" : TimeOfDay;

    /// <summary>
    /// Four minutes and five seconds give "04:05"; from an hour on the default format takes over.
    /// </summary>
    static string GetHeartTimeFormat(TimeSpan span) =>
        span is { Days: 0, Hours: 0 } ? @"mm\:ss" : GetTimeFormat(span, TimerFormat.Default);

    /// <summary>Empty for less than a minute.</summary>
    static string GetRewardTimeFormat(TimeSpan span) => span is { Days: >= 1, Hours: 0, Minutes: 0 }
        ? "d' Days'"
        : (span.Days >= 1 ? "d'd '" : "") + (span.Hours >= 1 ? "h'h '" : "")
            + (span is { Days: 0, Minutes: >= 1 } ? "mm'm'" : "");
}
