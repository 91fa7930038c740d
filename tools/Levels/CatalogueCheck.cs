/*
 * Collects the faults of a built catalogue as sentences to read; an empty array means that none
 * was found. FindFaults joins the results of separate searches in a fixed order, so one fault does
 * not hide those of the next search. The searches through the levels use several cores but report
 * in the order of the catalogue.
 */
using System.Globalization;
using Cellora.Data;
using Cellora.Tools;

namespace Cellora.Levels;

/// <summary>Checks the catalogue that ships: every level, and that no player is ever locked out.</summary>
static class CatalogueCheck
{
    /// <summary>Packages that the game knows by name, their place in the list (-1: any) and the levels it counts on.</summary>
    static readonly (string Name, int Place, int Levels)[] expected =
    [
        ("Novice", 0, 20), ("ColorA", 2, 25), ("Basic5", -1, 60), ("Basic7", 6, 25), ("ExpertB", 22, 80), ("SummerA", -1, 20),
        ("Daily1", -1, 366), ("Daily2", -1, 366), ("Daily3", -1, 366), ("Daily4", -1, 366),
        ("BrainSize3", -1, 20), ("BrainSize4", -1, 20), ("BrainSize5", -1, 20), ("BrainSize6", -1, 20), ("BrainRotate", -1, 20),
    ];

    public static string[] FindFaults(Root root) =>
    [
        .. FindMissing(root), .. FindBrokenLevels(root), .. FindRepeated(root), .. UnlockCheck.FindFaults(root),
        .. FindLostQuests(root),
    ];

    static IEnumerable<string> FindMissing(Root root)
    {
        foreach (var (name, place, levels) in expected)
        {
            // The place counts within root.packages alone, where Catalogue.Build puts no package
            // of the kind "round". A missing package gives -1, which has to be ruled out before
            // the list is indexed below.
            var at = Array.FindIndex(root.packages, package => package.name == name);
            if (at < 0 || (place >= 0 && at != place))
                yield return $"{name} is missing or out of place";
            else if (root.packages[at].levels.Length < levels)
                yield return $"{name} has {root.packages[at].levels.Length} levels, the game counts on {levels}";
        }
        for (var round = 1; round <= 3; round++)
            if (!root.multipackages.Any(package => package.name == $"multiround{round}"))
                yield return $"round {round} of the time attack is missing";
        // A size whose package is missing passes here, because the table of expected packages
        // reports it already.
        for (var size = 3; size <= 6; size++)
            if (root.packages.Where(package => package.name == $"BrainSize{size}")
                .SelectMany(package => package.levels).Any(level => level.index.Length != size))
                yield return $"BrainSize{size} has a level with another number of blocks";
        // GroupBy accepts null as a key, so entries without one form a group too, and a single
        // such entry is enough for a report.
        if (root.Entries.GroupBy(entry => entry.key).Any(same => string.IsNullOrEmpty(same.Key) || same.Count() > 1))
            yield return "an entry has no key of its own: its record would be lost";
    }

    /// <summary>
    /// The search for a short cut runs only where the first check finds nothing, so a level reports
    /// one fault at most.
    /// </summary>
    static IEnumerable<string> FindBrokenLevels(Root root) => Levels(root).AsParallel().AsOrdered()
        .Select(level => (level.key, Fault: LevelFault.Find(level) ?? LevelFault.FindShortCut(level))).AsSequential()
        .Where(level => level.Fault != null).Select(level => $"{level.key}: {level.Fault}");

    /// <summary>
    /// Only the keys are worked out in parallel; the grouping needs them all and runs on one
    /// thread. Each group gives one line that names all its levels.
    /// </summary>
    static IEnumerable<string> FindRepeated(Root root) => Levels(root).AsParallel().AsOrdered()
        .Select(level => (level.key, Puzzle: Puzzle.Of(level).Key)).AsSequential()
        .GroupBy(level => level.Puzzle, level => level.key).Where(same => same.Count() > 1)
        .Select(same => $"the same level up to turning and mirroring: {string.Join(", ", same)}");

    /// <summary>Targets and "go" buttons that lead nowhere.</summary>
    static IEnumerable<string> FindLostQuests(Root root)
    {
        foreach (var quest in root.quests)
        {
            // The target holds a package and then numbers: with the method "turn", "Basic5,3,7"
            // means level 3, whose blocks may not exceed 7, since each block takes a move.
            var target = quest.cleartarget.Split(',');
            var package = quest.successmethod is "clear" or "turn" or "time" or "packageclear" ? target[0] : null;
            if (package == null)
                continue;
            // An unknown package counts as one without levels. The test below then reports the
            // quest, as its first number exceeds 0, and stops before it indexes the empty list.
            var levels = Array.Find(root.packages, other => other.name == package)?.levels ?? [];
            // A target without numbers stands for level 1, so it only asks that the package has a
            // level at all.
            int[] numbers = [.. target.Skip(1).Select(text => int.Parse(text, CultureInfo.InvariantCulture)).DefaultIfEmpty(1)];
            if (numbers[0] > levels.Length || (quest.successmethod == "turn" && levels[numbers[0] - 1].blockcount > numbers[1]))
                yield return $"quest {quest.num} can never be completed";
            // A quest without an action passes; any other has to match the whole text, package
            // included.
            if (!string.IsNullOrEmpty(quest.action) && quest.action != $"Scene,LevelScene,{package}")
                yield return $"quest {quest.num} leads to another package than its own";
        }
    }

    static IEnumerable<Level> Levels(Root root) => root.packages.Concat(root.multipackages).SelectMany(package => package.levels);
}
