using Cellora.Tools;

namespace Cellora.Levels;

/// <summary>Grows boards that look meant: families of matching cells join until the board is large enough.</summary>
static class BoardShapes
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
        List<(int Q, int R)> board = isRing ? [.. hole.SelectMany(Around).Except(hole)] : symmetry.Family((0, 0));
        var roundness = random.Next(1, 4);
        for (var i = 0; i < 100 && board.Count < cells; i++)
        {
            var family = symmetry.Family(ChooseCell(random, board, hole, roundness));
            if (board.Count + family.Count <= cells + slack && IsInside([.. board, .. family]))
                board.AddRange(family);
        }
        var isSound = board.Count >= cells - slack && board.TrueForAll(cell => IsBroad(board, cell)) && IsWhole(board);
        return isSound ? Draw(board) : null;
    }

    static (int Q, int R)[] DrawHole(Random random, int cells) =>
        cells < 26 || random.Next(2) == 0 ? [(0, 0)] : [(0, 0), .. neighbours];

    /// <summary>A cell beside the board. The more of them it looks at, the rounder the board gets.</summary>
    static (int Q, int R) ChooseCell(Random random, List<(int Q, int R)> board, (int Q, int R)[] hole, int looks)
    {
        var (best, most) = ((0, 0), 0);
        while (looks > 0)
        {
            var cell = Step(board[random.Next(board.Count)], random.Next(neighbours.Length));
            if (board.Contains(cell) || hole.Contains(cell))
                continue;
            looks--;
            if (CountTouching(board, cell) is var touching && touching > most)
                (best, most) = (cell, touching);
        }
        return best;
    }

    static int CountTouching(List<(int Q, int R)> board, (int Q, int R) cell)
    {
        var count = 0;
        for (var side = 0; side < neighbours.Length; side++)
            if (board.Contains(Step(cell, side)))
                count++;
        return count;
    }

    /// <summary>Two neighbours side by side: rows of single cells are dull to fill.</summary>
    static bool IsBroad(List<(int Q, int R)> board, (int Q, int R) cell)
    {
        for (var side = 0; side < neighbours.Length; side++)
            if (board.Contains(Step(cell, side)) && board.Contains(Step(cell, (side + 1) % neighbours.Length)))
                return true;
        return false;
    }

    static bool IsWhole(List<(int Q, int R)> board)
    {
        List<(int Q, int R)> reached = [board[0]];
        for (var i = 0; i < reached.Count; i++)
            reached.AddRange(Around(reached[i]).Where(cell => board.Contains(cell) && !reached.Contains(cell)));
        return reached.Count == board.Count;
    }

    static (int Q, int R) Step((int Q, int R) cell, int side) => (cell.Q + neighbours[side].Q, cell.R + neighbours[side].R);

    static IEnumerable<(int Q, int R)> Around((int Q, int R) cell) => neighbours.Select((_, side) => Step(cell, side));

    static bool IsInside((int Q, int R)[] cells)
    {
        return Span(cell => cell.Q) < MaxWidth && Span(cell => 2 * cell.R + cell.Q) < 2 * MaxHeight;

        int Span(Func<(int Q, int R), int> line) => cells.Max(line) - cells.Min(line);
    }

    static int[][] Draw(List<(int Q, int R)> cells)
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
