using System.Globalization;

namespace Cellora;

static class TimeSpanExtension
{
    /// <summary>"3 days", or "23:59:59" for up to a day.</summary>
    public static string ToPrettyString(this TimeSpan timeSpan) => timeSpan.TotalDays > 1
        ? FormattableString.Invariant($"{timeSpan.Days} days")
        : FormattableString.Invariant($"{(int)timeSpan.TotalHours:D2}:{timeSpan.Minutes:D2}:{timeSpan.Seconds:D2}");

    /// <summary>A countdown: days, of which a begun one counts, then "23:59:59", then the text for the end if there is one.</summary>
    public static string ToRemainTimeText(this TimeSpan remainTime, string localizedDayFormat, string? localizedEndTimeText)
    {
        if (remainTime.Days >= 1)
            return string.Format(CultureInfo.InvariantCulture, localizedDayFormat, remainTime.Days + 1);
        if (remainTime > TimeSpan.Zero)
            return remainTime.ToString(@"hh\:mm\:ss", CultureInfo.InvariantCulture);
        return string.IsNullOrWhiteSpace(localizedEndTimeText) ? "00:00:00" : localizedEndTimeText;
    }
}
