using System.Numerics;

namespace Cellora.Tools;

/// <summary>
/// Solves a level the way a careful player does: takes the cell that the fewest blocks can still cover, tries each of them
/// and turns back as soon as a cell or a block has no place left.
/// </summary>
sealed class LevelSolver
{
    /// <summary>Cells of a board that fits the search's masks.</summary>
    public const int MaxCells = 64;

    readonly record struct Placement(ulong Cells, int Piece);

    readonly int limit;
    readonly bool needsAll;
    readonly int blocks;
    readonly int allPieces;

    /// <summary>The placements that are possible at first, behind them those that are left one block later, and so on.</summary>
    Placement[] open;

    int tried;
    int wrong;

    public int Solutions { get; private set; }

    /// <summary>Some solution has a decoy in it.</summary>
    public bool DecoyFits { get; private set; }

    /// <summary>The search ended before it had seen everything.</summary>
    public bool GaveUp => tried >= limit;

    /// <summary>Blocks laid until the board is full, wrong ones included, on average.</summary>
    public double Effort { get; }

    /// <param name="mayTurn">False: the pieces of a rotate level stay as the tray deals them.</param>
    public LevelSolver(Puzzle puzzle, int limit, bool mayTurn = true)
    {
        this.limit = limit;
        needsAll = puzzle.Pieces.Length == puzzle.Blocks;
        blocks = puzzle.Blocks;
        allPieces = (1 << puzzle.Pieces.Length) - 1;
        var board = puzzle.Cells;
        open = FindPlacements(puzzle, board, mayTurn);
        Solve(0, open.Length, board.Length == MaxCells ? ulong.MaxValue : (1ul << board.Length) - 1, 0);
        Effort = blocks + (double)wrong / Math.Max(1, Solutions);
    }

    static Placement[] FindPlacements(Puzzle puzzle, Point[] board, bool mayTurn)
    {
        var grid = new Coordinate { width = puzzle.Width, height = puzzle.Height };
        var bits = new int[EditBoard.MaxCells];
        Array.Fill(bits, -1);
        for (var i = 0; i < board.Length; i++)
            bits[grid.PuzzleToIndex(board[i])] = i;
        ICollection<Placement> found = puzzle.Rotates ? new HashSet<Placement>() : new List<Placement>(); // some shapes look alike when turned
        for (var piece = 0; piece < puzzle.Pieces.Length; piece++)
            for (var turn = 0; turn < (puzzle.Rotates && mayTurn ? 6 : 1); turn++)
            {
                var turns = mayTurn ? turn : puzzle.TurnOf(piece);
                var shape = BlockShape.Turn(BlockShape.Of(puzzle.Pieces[piece], puzzle.Width), turns);
                foreach (var place in board)
                    if (Cover(shape, place) is not 0 and var cells)
                        found.Add(new(cells, piece));
            }
        return [.. found];

        ulong Cover(Point[] shape, Point place)
        {
            var cells = 0ul;
            foreach (var cell in shape)
            {
                var target = Coordinate.Move(cell, shape[0], place);
                if (!grid.Contains(target) || bits[grid.PuzzleToIndex(target)] < 0)
                    return 0;
                cells |= 1ul << bits[grid.PuzzleToIndex(target)];
            }
            return cells;
        }
    }

    /// <summary>Goes on with the possible placements from a place in the list on.</summary>
    void Solve(int start, int count, ulong free, int laid)
    {
        if (free == 0)
        {
            Solutions++;
            DecoyFits |= laid >> blocks != 0;
            return;
        }
        var cell = ChooseCell(open.AsSpan(start, count), free, laid);
        if (cell == 0)
            return;
        for (var i = start; i < start + count && tried < limit; i++)
        {
            var (cells, piece) = open[i];
            if ((cells & cell) == 0)
                continue;
            tried++;
            var before = Solutions;
            var rest = free & ~cells;
            var used = laid | 1 << piece;
            Solve(start + count, Narrow(start, count, rest, used), rest, used);
            if (Solutions == before)
                wrong++;
        }
    }

    /// <summary>Copies the placements that are still possible one block later behind the others, and counts them.</summary>
    int Narrow(int start, int count, ulong free, int laid)
    {
        if (open.Length < start + 2 * count)
            Array.Resize(ref open, 2 * open.Length + count);
        var left = 0;
        var to = open.AsSpan(start + count, count);
        foreach (var placement in open.AsSpan(start, count))
            if ((placement.Cells & ~free) == 0 && (laid >> placement.Piece & 1) == 0)
                to[left++] = placement;
        return left;
    }

    /// <summary>The cell with the fewest possible blocks, 0 when some cell or block has no place.</summary>
    ulong ChooseCell(ReadOnlySpan<Placement> placements, ulong free, int laid)
    {
        ulong one = 0, two = 0, three = 0, four = 0;
        var pieces = laid;
        foreach (var (cells, piece) in placements)
        {
            four |= three & cells;
            three |= two & cells;
            two |= one & cells;
            one |= cells;
            pieces |= 1 << piece;
        }
        if (one != free || (needsAll && pieces != allPieces))
            return 0;
        var fewest = one & ~two;
        if (fewest == 0)
            fewest = two & ~three;
        if (fewest == 0)
            fewest = three & ~four;
        return 1ul << BitOperations.TrailingZeroCount(fewest == 0 ? free : fewest);
    }
}
