using System.Security.Cryptography;
using System.Text.Json;

namespace Cellora;

/// <summary>
/// The levels in whose middle the game was closed, by the keys of their records, whose own texts have no room for them. Nothing
/// is saved here: the caller does that, together with what belongs to it.
/// </summary>
static class UnfinishedLevels
{
    const string Key = "UNFINISHED_LEVELS";

    static DateOnly Today => DateOnly.FromDateTime(Clock.Now);

    /// <summary>Nothing when the level has changed since.</summary>
    public static UnfinishedLevel? Find(Data.Level level) => Find(All, level);

    /// <summary>Asks for all of them at once: the text is read only once then.</summary>
    public static Data.Level? FirstOf(Data.Level[] levels)
    {
        var all = All;
        return Array.Find(levels, level => Find(all, level) is not null);
    }

    public static void Keep(Data.Level level, BoardState board, bool hasPaid, int removers, bool isDaily = false)
    {
        var all = All;
        all[level.key!] = new(PrintOf(level), board, hasPaid, removers, isDaily ? Today : null);
        All = all;
    }

    public static void Forget(params ReadOnlySpan<Data.Level> levels)
    {
        var all = All;
        var count = all.Count;
        foreach (var level in levels)
            all.Remove(level.key!);
        if (all.Count < count)
            All = all;
    }

    static Dictionary<string, UnfinishedLevel> All
    {
        get
        {
            if (!Preferences.Has(Key))
                return []; // as a rule: the title page asks too, and the first reading of a type takes it milliseconds
            try
            {
                var all = Json.Read<Dictionary<string, UnfinishedLevel>>(Preferences.GetText(Key)) ?? [];
                foreach (var (key, left) in all)
                    if (left?.Day is { } day && day != Today)
                        all.Remove(key);
                return all;
            }
            catch (JsonException broken)
            {
                R7NLogger.LogWarning($"The unfinished levels can't be read and start anew: {broken.Message}");
                return [];
            }
        }
        set
        {
            if (value.Count > 0)
                Preferences.Set(Key, Json.Write(value));
            else
                Preferences.Delete(Key);
        }
    }

    static UnfinishedLevel? Find(Dictionary<string, UnfinishedLevel> all, Data.Level level) =>
        all.GetValueOrDefault(level.key!) is { Board: not null } found && found.Print == PrintOf(level) ? found : null;

    static string PrintOf(Data.Level level) =>
        Convert.ToHexStringLower(SHA256.HashData(DataBuilder.Serialize(level)), 0, 8);
}
