using System.Numerics;
using Cell = (int X, int Y);

namespace Cellora;

/// <summary>Finds the closed paths along the edges of square blocks, each with what it encloses on its left.</summary>
sealed class BlockGrid
{
    static readonly Cell up = (0, 1), right = (1, 0), down = (0, -1), left = (-1, 0);

    readonly HashSet<Cell> blocks;
    readonly Cell last;

    public BlockGrid(Point[] blks)
    {
        blocks = [.. blks.Select(block => (block.X, block.Y))];
        last = (blks.Max(block => block.X), blks.Max(block => block.Y));
        if (last.X < 0 || last.Y < 0)
            throw new ArgumentException("No block lies on the grid.");
    }

    /// <summary>Blocks that touch at a corner share an outline.</summary>
    public IEnumerable<List<Vector2>> Outlines =>
        Regions(blocks.Contains, [up, right, down, left, (1, 1), (1, -1), (-1, 1), (-1, -1)]).Select(Trace);

    /// <summary>Empty cells with a way to the border are no hole.</summary>
    public IEnumerable<List<Vector2>> Holes => Regions(cell => !blocks.Contains(cell), [up, right, down, left])
        .Where(region => region.All(cell => cell.X > 0 && cell.Y > 0 && cell.X < last.X && cell.Y < last.Y))
        .Select(Trace);

    /// <summary>In reading order, from the upper left.</summary>
    IEnumerable<HashSet<Cell>> Regions(Func<Cell, bool> belongs, Cell[] steps)
    {
        var cells = Enumerable.Range(0, last.Y + 1)
            .SelectMany(row => Enumerable.Range(0, last.X + 1).Select(x => (x, last.Y - row)))
            .Where(belongs)
            .ToList();
        var open = new HashSet<Cell>(cells);
        foreach (var seed in cells.Where(open.Remove))
        {
            List<Cell> region = [seed];
            for (var i = 0; i < region.Count; i++)
                foreach (var step in steps)
                    if (open.Remove(Add(region[i], step)))
                        region.Add(Add(region[i], step));
            yield return [.. region];
        }
    }

    /// <summary>Marching squares: the walk goes from corner to corner, each named like the cell at its lower left.</summary>
    static List<Vector2> Trace(HashSet<Cell> region)
    {
        var start = Add(region.MinBy(cell => (cell.Y, cell.X)), (-1, -1));
        var (corner, way) = (start, down);
        List<Cell> path = [start];
        do
        {
            way = WayOn(region, corner, way);
            corner = Add(corner, way);
            path.Add(corner);
        }
        while (corner != start);
        return path.ConvertAll(at => new Vector2(at.X + 0.5f, at.Y + 0.5f));
    }

    static Cell WayOn(HashSet<Cell> region, Cell corner, Cell cameBy)
    {
        int Bit(int x, int y, int bit) => region.Contains(Add(corner, (x, y))) ? bit : 0;

        return (Bit(0, 0, 1) | Bit(1, 0, 2) | Bit(1, 1, 4) | Bit(0, 1, 8)) switch
        {
            1 or 3 or 7 => left,
            2 or 6 or 14 => down,
            4 or 12 or 13 => right,
            8 or 9 or 11 => up,
            5 => cameBy == up ? right : left,
            10 => cameBy == left ? up : down,
            _ => throw new InvalidOperationException($"The corner {corner} lies on no edge."),
        };
    }

    static Cell Add(Cell cell, Cell step) => (cell.X + step.X, cell.Y + step.Y);
}
