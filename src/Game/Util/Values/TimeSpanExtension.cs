namespace Cellora;

static class TimeSpanExtension
{
    /// <summary>"3 days", or "23:59:59" for up to a day.</summary>
    public static string ToPrettyString(this TimeSpan timeSpan) => timeSpan.TotalDays > 1
        ? FormattableString.Invariant($"{timeSpan.Days} days")
        : FormattableString.Invariant($"{(int)timeSpan.TotalHours:D2}:{timeSpan.Minutes:D2}:{timeSpan.Seconds:D2}");
}
