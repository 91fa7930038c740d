/*
 * Keeps one PeriodicCondition per period key; Start has Check run every ten seconds, and each
 * condition decides for itself whether its period is over.
 */
using static System.FormattableString;

namespace Cellora.Analytics;

/// <summary>Calls back once in each period of the calendar. Periods that are equal to the minute are one.</summary>
[Guarded(GuardFamily.Platform)]
static class PeriodicTimer
{
    const float SecondsBetweenChecks = 10;

    static readonly OrderedDictionary<string, PeriodicCondition> conditions = [];

    static PeriodicTimer() => App.Resetting += conditions.Clear;

    /// <summary>
    /// Seconds are dropped: 90 and 60 seconds both give "PC_0_0_1", and the period that was added
    /// first stays in force.
    /// </summary>
    public static string PeriodToKey(TimeSpan period) => Invariant($"PC_{period.Days}_{period.Hours}_{period.Minutes}");

    public static void Add(TimeSpan period, Action callback)
    {
        var key = PeriodToKey(period);
        conditions.TryAdd(key, new(key, period));
        conditions[key].OnTimeCallback += callback;
    }

    public static void Start() => Heartbeat.Forever(Check, SecondsBetweenChecks).Forget();

    public static void Check()
    {
        // By index, because a callback that adds a new period would break an enumerator.
        for (var i = 0; i < conditions.Count; i++)
            conditions.GetAt(i).Value.Check();
    }
}
