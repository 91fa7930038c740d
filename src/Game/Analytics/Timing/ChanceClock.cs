using System.Globalization;

namespace Cellora.Analytics;

/// <summary>A stopwatch of real time. Started again, it goes on from where it was stopped.</summary>
sealed class ChanceClock
{
    double secondsBefore;
    double? startedAt;

    public bool IsTicking => startedAt != null;

    /// <summary>How the logs write seconds and rates.</summary>
    public static string Format(double value) => value.ToString("0.00", CultureInfo.InvariantCulture);

    public void WorkOn() => startedAt ??= Clock.RealTime;

    public void Stop() => (secondsBefore, startedAt) = (GetSeconds(), null);

    public void ResetAll() => (secondsBefore, startedAt) = (0, null);

    public double GetSeconds() => secondsBefore + (Clock.RealTime - startedAt ?? 0);

    public string CalcTime() => Format(GetSeconds());
}
