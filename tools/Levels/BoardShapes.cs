namespace Cellora.Levels;

/// <summary>Grows boards that look meant: families of matching cells join until the board is large enough.</summary>
public static class BoardShapes
{
    const int MaxWidth = 9, MaxHeight = 7;
    static readonly (int Q, int R)[] neighbours = [(0, 1), (-1, 1), (-1, 0), (0, -1), (1, -1), (1, 0)];

    public static int[][]? Grow(Random random, BoardSymmetry symmetry, int cells, bool isRing = false)
    {
        var hole = isRing ? Disc(cells < 26 ? 0 : random.Next(2)) : [];
        // Large families join as a whole: a snowflake has 19 or 25 cells, but never 22.
        var slack = cells < 18 ? 1 : 3;
        // A small choice makes frayed boards, a large one round boards.
        var choice = random.Next(1, 5);
        var board = new HashSet<(int Q, int R)>(isRing ? hole.SelectMany(Around).Where(cell => !hole.Contains(cell)) : symmetry.Family((0, 0)));
        for (var attempt = 0; attempt < 100 && board.Count < cells; attempt++)
        {
            var edge = board.SelectMany(Around).Where(cell => !board.Contains(cell) && !hole.Contains(cell)).Distinct().Order().ToArray();
            var best = edge[random.Next(edge.Length)];
            for (var i = 1; i < choice; i++)
                if (edge[random.Next(edge.Length)] is var other && Touching(other) > Touching(best))
                    best = other;
            var family = symmetry.Family(best);
            if (board.Count + family.Count <= cells + slack && Fits(board.Concat(family)))
                board.UnionWith(family);
        }
        return board.Count < cells - slack || !IsSound() ? null : Draw(board);

        int Touching((int Q, int R) cell) => Around(cell).Count(board.Contains);

        // Some two neighbours in a row: rows of single cells are dull to fill.
        bool IsBroad((int Q, int R) cell)
        {
            var around = Around(cell).ToArray();
            return Enumerable.Range(0, around.Length).Any(i => board.Contains(around[i]) && board.Contains(around[(i + 1) % around.Length]));
        }

        bool IsSound()
        {
            var seen = new HashSet<(int Q, int R)> { board.First() };
            var open = new Queue<(int Q, int R)>(seen);
            while (open.TryDequeue(out var cell))
                foreach (var next in Around(cell))
                    if (board.Contains(next) && seen.Add(next))
                        open.Enqueue(next);
            return seen.Count == board.Count && board.All(IsBroad);
        }
    }

    static (int Q, int R)[] Disc(int radius) => radius == 0 ? [(0, 0)] : [(0, 0), .. neighbours];

    static IEnumerable<(int Q, int R)> Around((int Q, int R) cell) =>
        neighbours.Select(step => (cell.Q + step.Q, cell.R + step.R));

    static bool Fits(IEnumerable<(int Q, int R)> cells)
    {
        var heights = cells.Select(cell => 2 * cell.R + cell.Q).ToArray();
        var columns = cells.Select(cell => cell.Q).ToArray();
        return columns.Max() - columns.Min() < MaxWidth && heights.Max() - heights.Min() < 2 * MaxHeight;
    }

    static int[][] Draw(HashSet<(int Q, int R)> cells)
    {
        var left = cells.Min(cell => cell.Q);
        var points = cells.Select(cell => new Point(cell.Q - left, cell.R + (cell.Q - left >> 1))).ToArray();
        var bottom = points.Min(point => point.Y);
        var board = EditBoard.Create(points.Max(point => point.X) + 1, points.Max(point => point.Y) - bottom + 1, EditBoard.Outside);
        foreach (var point in points)
            board[point.X][point.Y - bottom] = EditBoard.Free;
        return board;
    }
}
