/*
 * Writes a recorder's text under the first free file name of the day, and finds the newest summary
 * again by the same numbering. Writing and reading both build their names in GetPath, so a change
 * there affects both.
 */
using System.Text.Json;

namespace Cellora;

/// <summary>The files of the recorders, in the game's data folder: numbered within a day, and never overwritten.</summary>
static class PoolRecordManager
{
    public const string SummaryPrefix = "pool_warmup_info";

    static readonly JsonSerializerOptions indented = new(Json.Options) { WriteIndented = true };

    public static void WriteRecord(string prefix, string content)
    {
        var index = 0;
        while (File.Exists(GetPath(prefix, index)))
            index++;
        Directory.CreateDirectory(Device.DataFolder);
        File.WriteAllText(GetPath(prefix, index), content);
    }

    public static void WriteSummary(IEnumerable<PoolSetting.WarmUpInfo> infos) =>
        WriteRecord(SummaryPrefix, JsonSerializer.Serialize(infos, indented));

    /// <summary>The newest one of today.</summary>
    public static List<PoolSetting.WarmUpInfo> ReadLatestSummary()
    {
        // Looks one number ahead and stops at the first gap: with files 0, 1 and 2 it ends at 2.
        // With no file at all it stays at 0 and the assertion fails.
        var index = 0;
        while (File.Exists(GetPath(SummaryPrefix, index + 1)))
            index++;
        var path = GetPath(SummaryPrefix, index);
        Debugger.Assert(File.Exists(path), "No profile has been made yet. Please run the recorder first.");
        return Json.Read<List<PoolSetting.WarmUpInfo>>(File.ReadAllText(path))!;
    }

    public static string GetPath(string prefix, int index)
    {
        // The first file of a day carries no number, the second ends in _1.
        var number = index > 0 ? $"_{index}" : "";
        return Path.Combine(Device.DataFolder, FormattableString.Invariant($"{prefix}_{Clock.Now:yyyyMMdd}{number}.csv"));
    }
}
