using System.Collections.Concurrent;

namespace Cellora.Levels;

/// <summary>Makes all levels of the sheet. The result does not depend on the number of cores nor on their timing.</summary>
public sealed class CatalogueMaker(IReadOnlyList<PackagePlan> plans, BoardBook book)
{
    sealed record Place(int Package, int Number);

    public Puzzle[][] Make(int cores)
    {
        var maker = new LevelMaker(book);
        var puzzles = plans.Select(plan => new Puzzle[plan.Levels]).ToArray();
        var all = plans.SelectMany((plan, package) => Enumerable.Range(0, plan.Levels).Select(number => new Place(package, number))).ToArray();
        var open = all;
        for (var attempt = 0; open.Length > 0; attempt++)
        {
            var turn = attempt;
            Parallel.ForEach(Partitioner.Create(open, loadBalance: true), new() { MaxDegreeOfParallelism = cores },
                place => puzzles[place.Package][place.Number] = maker.Make(plans[place.Package], place.Number + 1, turn));
            open = FindRepeated(all, puzzles);
        }
        return puzzles;
    }

    /// <summary>Levels that were there before, and boards that were there before in the same package.</summary>
    static Place[] FindRepeated(Place[] places, Puzzle[][] puzzles)
    {
        var seen = new HashSet<string>();
        var keys = places.AsParallel().AsOrdered().Select(place => puzzles[place.Package][place.Number])
            .Select((puzzle, i) => (puzzle.Key, Board: $"{places[i].Package} {puzzle.BoardKey}")).ToArray();
        return [.. places.Where((_, i) => !seen.Add(keys[i].Key) | !seen.Add(keys[i].Board))];
    }
}
