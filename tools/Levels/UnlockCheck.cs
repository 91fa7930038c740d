using System.Globalization;
using Cellora.Data;

namespace Cellora.Levels;

/// <summary>Every locked package can tell how it opens, and one hard level never ends a player's game.</summary>
static class UnlockCheck
{
    public static IEnumerable<string> FindFaults(Root root)
    {
        var listed = Array.FindAll(root.packages, package => !package.isDaily);
        return [.. FindMute(listed), .. FindLockedOut(listed)];
    }

    /// <summary>A package on sale shows a number of stars; any other one can only name a package to clear.</summary>
    static IEnumerable<string> FindMute(Package[] packages) =>
        from package in packages
        where (package.unLockCondition == "star") != (package.iap != null)
        select $"{package.name} cannot tell how it opens: stars are for packages on sale, and only for them";

    static IEnumerable<string> FindLockedOut(Package[] packages)
    {
        foreach (var locked in packages.Except(FindReached(packages, null)))
            yield return $"{locked.name} never opens";
        foreach (var stuck in packages)
        {
            var reached = FindReached(packages, stuck);
            if (reached.Count <= packages.Length / 2)
                yield return $"a player who is stuck in {stuck.name} reaches only {reached.Count} of {packages.Length} packages";
            foreach (var locked in packages.Except(reached).Where(package => package.unLockCondition != "packageClear"))
                yield return $"{locked.name} never opens for a player who is stuck in {stuck.name}";
        }
    }

    /// <summary>What opens for a player who buys nothing and clears every package but one.</summary>
    static HashSet<Package> FindReached(Package[] packages, Package? stuck)
    {
        var reached = new HashSet<Package>();
        for (var before = -1; before != reached.Count;)
        {
            before = reached.Count;
            var played = reached.Where(package => package != stuck).ToArray();
            var stars = played.Sum(package => package.levels.Length);
            var offered = packages.Where(package => !package.isRotateMode || stars >= Flow.Director.RotateUnlockCount);
            reached.UnionWith(offered.Where(package => package.unLockCondition switch
            {
                null => true,
                "star" => stars >= int.Parse(package.unLockTarget!, CultureInfo.InvariantCulture),
                _ => played.Any(other => other.name == package.unLockTarget),
            }));
        }
        return reached;
    }
}
