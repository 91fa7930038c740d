using Cellora.Analytics;
using Cellora.Data;

namespace Cellora.Flow;

/// <summary>Mends a package that counts as cleared although the record of one level was lost.</summary>
static class PackageRepair
{
    static readonly HashSet<string> didFixBugHash = [];

    static PackageRepair() => App.Resetting += didFixBugHash.Clear;

    /// <summary>The cleared levels to show. The loss is reported whenever it is seen, and mended once in a run.</summary>
    public static int ClearCount(Package package)
    {
        var (count, all) = (package.ClearCount(-1), package.levels.Length);
        if (!package.record.isClear || count + 1 != all)
            return count;

        AnalyticsHelper.LogEvent("bugcase", FormattableString.Invariant($"{count}/{all}"), package.name);
        if (didFixBugHash.Add(package.name))
            foreach (var level in package.levels.Where(static level => !level.record.isClear))
            {
                level.record.isClear = true;
                level.SaveContext();
            }
        return all;
    }
}
