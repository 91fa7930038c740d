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
        var taken = new HashSet<string>();
        for (var open = all; open.Length > 0; open = FindRepeated(all, puzzles, taken))
            Parallel.ForEach(Partitioner.Create(open, loadBalance: true), new() { MaxDegreeOfParallelism = cores }, level =>
                puzzles[level.Package][level.Number] = maker.Make(plans[level.Package], level.Number + 1, taken));
        return puzzles;
    }

    /// <summary>
    /// Levels that were there before, and boards that were there before in the same package. What the others have is taken when
    /// these are made again.
    /// </summary>
    (int, int)[] FindRepeated((int Package, int Number)[] levels, Puzzle[][] puzzles, HashSet<string> taken)
    {
        var keys = levels.AsParallel().AsOrdered()
            .Select(level => puzzles[level.Package][level.Number].Keys(plans[level.Package].Name)).ToArray();
        taken.Clear();
        return [.. levels.Where((_, i) => keys[i].Count(taken.Add) < keys[i].Length)];
    }
}
