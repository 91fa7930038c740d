using static System.FormattableString;

namespace Cellora.Analytics;

/// <summary>
/// The play time of the first day as a number up to 63: a step for each of the first minutes, then for each tenth more.
/// </summary>
[Guarded(GuardFamily.Platform)]
static class ConversionValue
{
    public const int Highest = 63;
    public const string PlayTimeKey = "24SessionTime";

    const int HoursMeasured = 24;
    const int PlainMinutes = 10;

    public static int GetPlayConversionValue(float totalSeconds)
    {
        var minutes = (int)MathF.Floor(totalSeconds / 60);
        return minutes <= PlainMinutes ? minutes : (int)MathF.Floor((float)Math.Log(minutes, 1.1f) - 14);
    }

    /// <summary>Reports the values above the last one, up to that of the play time. False once no more can come.</summary>
    /// <param name="last">As it was stored; a number that is none of ours must not keep the game counting.</param>
    public static bool CheckPlayTime(int last, float totalSeconds, Action<int> report)
    {
        var hours = ActionEventBase.SinceInstallTime().TotalHours;
        if (hours > HoursMeasured)
        {
            R7NLogger.Log(Invariant($"ConversionValue: {hours} : {HoursMeasured}"));
            return false;
        }
        last = Math.Clamp(last, 0, Highest);
        var reached = GetPlayConversionValue(totalSeconds);
        for (var value = last + 1; value <= Math.Min(reached, Highest); value++)
        {
            R7NLogger.Log(Invariant($"SendConversionValue: {value}, {reached}, {totalSeconds}"));
            report(value);
        }
        return last < Highest;
    }
}
