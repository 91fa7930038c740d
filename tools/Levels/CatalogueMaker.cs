using System.Collections.Concurrent;

namespace Cellora.Levels;

/// <summary>Makes all levels of the sheet. The result depends neither on the number of cores nor on their timing.</summary>
public sealed class CatalogueMaker(IReadOnlyList<PackagePlan> plans, BoardBook book)
{
    public Puzzle[][] Make(int cores)
    {
        var maker = new LevelMaker(book);
        var puzzles = plans.Select(plan => new Puzzle[plan.Levels]).ToArray();
        var all = puzzles.SelectMany((package, i) => package.Select((_, number) => (Package: i, Number: number))).ToArray();
        var open = all;
        for (var attempt = 0; open.Length > 0; attempt++)
        {
            var turn = attempt;
            Parallel.ForEach(Partitioner.Create(open, loadBalance: true), new() { MaxDegreeOfParallelism = cores },
                level => puzzles[level.Package][level.Number] = maker.Make(plans[level.Package], level.Number + 1, turn));
            open = FindRepeated(all, puzzles);
        }
        return puzzles;
    }

    /// <summary>Levels that were there before, and boards that were there before in the same package.</summary>
    static (int, int)[] FindRepeated((int Package, int Number)[] levels, Puzzle[][] puzzles)
    {
        var seen = new HashSet<string>();
        var keys = levels.AsParallel().AsOrdered().Select(level => (level.Package, Puzzle: puzzles[level.Package][level.Number]))
            .Select(level => (level.Puzzle.Key, Board: $"{level.Package} {level.Puzzle.BoardKey}")).ToArray();
        return [.. levels.Where((_, i) => !seen.Add(keys[i].Key) | !seen.Add(keys[i].Board))];
    }
}
