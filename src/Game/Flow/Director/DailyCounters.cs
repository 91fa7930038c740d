/*
 * Puts today's counts behind one index, the brain mode first and then DailyIds in their order.
 */
using Cellora.CloudSave;

namespace Cellora.Flow;

/// <summary>The director's counters of the day, for the cloud save.</summary>
sealed class DailyCounters : IDailyCounters
{
    public int Count => 1 + Director.DailyIds.Count;

    public int this[int mode]
    {
        // Shifted by one: mode 1 reads DailyIds[0], and mode 5 reads DailyIds[4].
        get => mode == 0 ? Director.TodayBrainAheadCount : Director.GetTodayDailyAheadCount(Director.DailyIds[mode - 1]);
        set
        {
            if (mode == 0)
                Director.TodayBrainAheadCount = value;
            else
                Director.SetTodayDailyAheadCount(Director.DailyIds[mode - 1], value);
        }
    }
}
