namespace Cellora.Levels;

/// <summary>Grows boards that look meant: families of matching cells join until the board is large enough.</summary>
public static class BoardShapes
{
    const int MaxWidth = 9, MaxHeight = 7;

    /// <summary>Smaller boards come close to the wanted size. Large families join as a whole and need more slack.</summary>
    const int SmallBoard = 18;

    static readonly (int Q, int R)[] neighbours = [(0, 1), (-1, 1), (-1, 0), (0, -1), (1, -1), (1, 0)];

    /// <summary>A new board of about this many cells; nothing when the growth did not work out.</summary>
    public static int[][]? Grow(Random random, BoardSymmetry symmetry, int cells, bool isRing)
    {
        var slack = cells < SmallBoard ? 1 : 3;
        var hole = isRing ? DrawHole(random, cells) : [];
        var board = isRing ? hole.SelectMany(Around).Except(hole).ToHashSet() : [.. symmetry.Family((0, 0))];
        var roundness = random.Next(1, 5);
        for (var i = 0; i < 100 && board.Count < cells; i++)
        {
            var family = symmetry.Family(ChooseCell(random, board, hole, roundness));
            if (board.Count + family.Count <= cells + slack && IsInside([.. board, .. family]))
                board.UnionWith(family);
        }
        return board.Count >= cells - slack && board.All(cell => IsBroad(board, cell)) && IsWhole(board) ? Draw(board) : null;
    }

    static HashSet<(int Q, int R)> DrawHole(Random random, int cells) =>
        cells < 26 || random.Next(2) == 0 ? [(0, 0)] : [(0, 0), .. neighbours];

    /// <summary>A cell beside the board. The more of them it looks at, the rounder the board gets.</summary>
    static (int Q, int R) ChooseCell(Random random, HashSet<(int Q, int R)> board, HashSet<(int Q, int R)> hole, int looks)
    {
        var edge = board.SelectMany(Around).Except(board).Except(hole).Order().ToArray();
        return Enumerable.Range(0, looks).Select(_ => edge[random.Next(edge.Length)])
            .MaxBy(cell => Around(cell).Count(board.Contains));
    }

    /// <summary>Two neighbours side by side: rows of single cells are dull to fill.</summary>
    static bool IsBroad(HashSet<(int Q, int R)> board, (int Q, int R) cell)
    {
        var isTaken = Around(cell).Select(board.Contains).ToArray();
        return isTaken.Index().Any(side => side.Item && isTaken[(side.Index + 1) % isTaken.Length]);
    }

    static bool IsWhole(HashSet<(int Q, int R)> board)
    {
        var reached = new HashSet<(int Q, int R)> { board.First() };
        for (var open = reached.ToArray(); open.Length > 0;)
            open = [.. open.SelectMany(Around).Where(cell => board.Contains(cell) && reached.Add(cell))];
        return reached.Count == board.Count;
    }

    static IEnumerable<(int Q, int R)> Around((int Q, int R) cell) =>
        neighbours.Select(step => (cell.Q + step.Q, cell.R + step.R));

    static bool IsInside((int Q, int R)[] cells)
    {
        return Span(cell => cell.Q) < MaxWidth && Span(cell => 2 * cell.R + cell.Q) < 2 * MaxHeight;

        int Span(Func<(int Q, int R), int> line) => cells.Max(line) - cells.Min(line);
    }

    static int[][] Draw(HashSet<(int Q, int R)> cells)
    {
        var left = cells.Min(cell => cell.Q);
        var points = cells.Select(cell => BlockShape.Unslant(cell.Q - left, cell.R)).ToArray();
        var (bottom, top) = (points.Min(point => point.Y), points.Max(point => point.Y));
        var board = EditBoard.Create(points.Max(point => point.X) + 1, top - bottom + 1, EditBoard.Outside);
        foreach (var point in points)
            board[point.X][point.Y - bottom] = EditBoard.Free;
        return board;
    }
}
