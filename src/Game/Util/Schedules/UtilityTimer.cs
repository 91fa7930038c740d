using System.Globalization;

namespace Cellora;

/// <summary>Counts down to a time of the local clock, and on below zero.</summary>
sealed class UtilityTimer(DateTime destTime)
{
    public DateTime DestTime { get; private set; } = destTime;

    public string DestTimeString => StoredTime.TextOf(DestTime);

    public bool IsDone => DestTime <= Clock.Now;

    public TimeSpan Span => DestTime - Clock.Now;

    public string? Display => DisplayByFormat("{0:d2}:{1:d2}:{2:d2}");

    public void Init(DateTime destTime) => DestTime = destTime;

    /// <summary>Fills in hours, minutes and seconds; whole days are left out.</summary>
    [Guarded(GuardFamily.Utility)]
    public string? DisplayByFormat(string formatString)
    {
        var span = Span;
        return string.Format(CultureInfo.InvariantCulture, formatString, span.Hours, span.Minutes, span.Seconds);
    }
}
