using System.Globalization;

namespace Cellora;

/// <summary>Spreads a new feature over some days among those who play already. A fresh install has it at once.</summary>
[Guarded(GuardFamily.Utility)]
static class IncrementalUpdate
{
    /// <summary>The first call for a feature fixes its day, by UTC.</summary>
    public static bool IsActive(string id, int days)
    {
        var now = Clock.UtcNow;
        if (!Preferences.Has(id))
        {
            var isNew = !Preferences.Has("installed") || DayOf("installed") == now.Date;
            Preferences.Set(id, now.AddDays(isNew ? 0 : GetSeedIdx(days)).ToString(CultureInfo.InvariantCulture));
        }
        return DayOf(id) <= now.Date;
    }

    /// <summary>This device's day among so many.</summary>
    public static int GetSeedIdx(int index) => JxCommon.JxTool.GetUniqueIndex(index);

    [NonTryCatchable]
    static DateTime DayOf(string key) => DateTime.Parse(Preferences.GetText(key)!, CultureInfo.InvariantCulture).Date;
}
