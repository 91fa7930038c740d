/*
 * Measures play time from Begin on and checks it each second; each new value goes out through
 * Report, which also stores where to go on.
 */
using static System.FormattableString;

namespace Cellora.Analytics;

/// <summary>
/// Reports the conversion values in a build without counters. It takes the place of <see cref="FirstDayPlayTimeEvent"/>.
/// </summary>
[Guarded(GuardFamily.Platform)]
static class Skan
{
    /// <summary>
    /// Holds the value after the last one reported: after 5 it is 6, and the next check subtracts 1
    /// to get 5 again. When absent, it counts as 1, thus a last value of 0.
    /// </summary>
    const string NextValueKey = "ConversionValue";

    public static void Begin()
    {
        R7NLogger.Log("ConversionValue: Begin");
        if (!Preferences.Has(NextValueKey))
            SendConversionValue(0);

        var playTime = new PlayTime(ConversionValue.PlayTimeKey);
        playTime.Start();
        Heartbeat.While(CheckPlayTime, seconds: 1).Forget();

        bool CheckPlayTime() =>
            ConversionValue.CheckPlayTime(Preferences.GetInt(NextValueKey, 1) - 1, playTime.GetTotalSeconds(), Report);
    }

    public static void SendConversionValue(int value)
    {
        var eventName = Invariant($"{AEO_Events.FIRSTDAY_PLAY_TIME}_{value}");
        R7NLogger.Log($"ConversionValue: {eventName}");
        AnalyticsHelper.LogEvent(eventName, ANALYTICS_TYPE.ALL, 1);
    }

    static void Report(int value)
    {
        SendConversionValue(value);
        // Stored after the sending, so a break between the two repeats a value and does not lose
        // it.
        Preferences.Set(NextValueKey, value + 1);
    }
}
