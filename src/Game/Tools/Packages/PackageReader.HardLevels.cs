/*
 * Compares the isFake flag of each level in a package's text with a list of level numbers, and
 * reports mismatches in either direction. GetInvalidHardLevel parses the text and collects the
 * numbers that disagree; ReportHardLevels then puts the outcome into the log and an alert. The
 * package itself is only read.
 */
using System.Globalization;
using System.Text.Json;

namespace Cellora.Tools;

sealed partial class PackageReader
{
    /// <summary>Reports the levels of a package that have decoys and are not in the list, or are in it and have none.</summary>
    [Guarded]
    public static void GetInvalidHardLevel(List<int> hardLevelList, string packName)
    {
        try
        {
            using var levels = JsonDocument.Parse(PackageFiles.Text(packName));
            var wrong = new List<int>();
            foreach (var level in levels.RootElement.EnumerateArray())
            {
                // Keys count from zero, the list from one: "packages.Basic5.levels.3" is number 4.
                var number = int.Parse(level.GetProperty("key").GetString()!.Split('.')[^1], CultureInfo.InvariantCulture) + 1;
                // A single level without the flag ends the whole check: mismatches found before it
                // are dropped, and only the log tells of it.
                if (!level.TryGetProperty("isFake", out var isFake))
                {
                    Log.Info("The isFake value is wrong..");
                    return;
                }
                if (isFake.GetBoolean() != hardLevelList.Contains(number))
                    wrong.Add(number);
            }
            // Agreeing levels include those neither flagged nor listed: of 10 levels with 2 wrong,
            // 8 agree.
            ReportHardLevels(packName, levels.RootElement.GetArrayLength() - wrong.Count, wrong);
        }
        catch (Exception failure)
        {
            Log.Warning($"{packName}: {failure.Message}");
            Alerts.Show("Hard Level Error", $"An error occurred in the hard level check.\nPackage {packName}");
        }
    }

    static void ReportHardLevels(string packName, int agreeing, List<int> wrong)
    {
        Log.Info($"[HardLevelError] Check result of package {packName} : {agreeing} valid hard levels, "
            + $"{wrong.Count} invalid hard levels");
        if (wrong.Count == 0)
        {
            Alerts.Show("Check done", "There are no wrong hard levels.");
            return;
        }
        Alerts.Show("Hard Level Error",
            "There are invalid hard levels. See the log for the levels ::: search for [HardLevelError]");
        Log.Info($"[HardLevelError] Wrong hard levels found. ::: ({wrong.Count}) in all");
        wrong.ForEach(static number => Log.Info($"[HardLevelError] {number}"));
    }
}
