using System.Collections.Concurrent;
using Cellora.Tools;

namespace Cellora.Levels;

/// <summary>Makes all levels of the sheet. The result depends neither on the number of cores nor on their timing.</summary>
sealed class CatalogueMaker(IReadOnlyList<PackagePlan> plans, BoardBook book)
{
    public Puzzle[][] Make(int cores)
    {
        var maker = new LevelMaker(book);
        var puzzles = plans.Select(plan => new Puzzle[plan.Levels]).ToArray();
        var all = puzzles.SelectMany((package, i) => package.Select((_, number) => (Package: i, Number: number))).ToArray();
        var keys = new string[all.Length][];
        var taken = new HashSet<string>();
        var open = Enumerable.Range(0, all.Length).ToArray();
        for (; open.Length > 0; open = FindRepeated(keys, taken))
        {
            Array.Reverse(open); // the last packages are the hardest: begun last, they would keep one core busy alone
            Parallel.ForEach(Partitioner.Create(open, EnumerablePartitionerOptions.NoBuffering), new() { MaxDegreeOfParallelism = cores }, i =>
            {
                var (package, number) = all[i];
                var puzzle = maker.Make(plans[package], number + 1, taken);
                (puzzles[package][number], keys[i]) = (puzzle, puzzle.Keys(plans[package].Name));
            });
        }
        return puzzles;
    }

    /// <summary>
    /// Levels that were there before, and boards that were there before in the same package. What the others have is taken when
    /// these are made again.
    /// </summary>
    static int[] FindRepeated(string[][] keys, HashSet<string> taken)
    {
        taken.Clear();
        return [.. Enumerable.Range(0, keys.Length).Where(i => keys[i].Count(taken.Add) < keys[i].Length)];
    }
}
