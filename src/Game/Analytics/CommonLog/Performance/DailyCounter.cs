/*
 * Keeps a count and the day it belongs to in two preferences. AddOne clears a count from another
 * day before adding, while Value reads the stored number without looking at the date.
 */
namespace Cellora.Analytics;

/// <summary>A stored count that begins anew on each local day.</summary>
sealed class DailyCounter(string countKey, string dateKey)
{
    readonly IntPreference count = new(countKey);
    readonly DateTimePreference date = new(dateKey, DateTime.MinValue);

    public int Value => count.Get();

    public void AddOne()
    {
        var today = Clock.Now.Date;
        if (date.Get() != today)
        {
            date.Set(today);
            count.Set(0);
        }
        count.Set(Value + 1);
        Preferences.Save();
    }
}
