using System.Numerics;

namespace Cellora.Levels;

/// <summary>
/// Solves a level the way a careful player does: takes the cell that the fewest blocks can still cover, tries each of them
/// and turns back as soon as a cell or a block has no place left.
/// </summary>
public sealed class LevelSolver
{
    /// <summary>Cells of a board that fits the search's masks.</summary>
    public const int MaxCells = 64;

    readonly record struct Placement(ulong Cells, int Piece);

    readonly int limit;
    readonly bool needsAll;
    readonly int allPieces;
    readonly Placement[][] open;

    int tried;
    int wrong;

    public int Solutions { get; private set; }

    /// <summary>The search ended before it had seen everything.</summary>
    public bool GaveUp => tried >= limit;

    /// <summary>Blocks laid until the board is full, wrong ones included, on average.</summary>
    public double Effort { get; }

    public LevelSolver(Puzzle puzzle, int limit)
    {
        this.limit = limit;
        needsAll = puzzle.Pieces.Length == puzzle.Blocks;
        allPieces = (1 << puzzle.Pieces.Length) - 1;
        var board = puzzle.Cells;
        var first = FindPlacements(puzzle, board);
        open = new Placement[puzzle.Blocks + 1][];
        Array.Fill(open, []);
        open[0] = first;
        Solve(0, first.Length, board.Length == MaxCells ? ulong.MaxValue : (1ul << board.Length) - 1, 0);
        Effort = puzzle.Blocks + (double)wrong / Math.Max(1, Solutions);
    }

    static Placement[] FindPlacements(Puzzle puzzle, Point[] board)
    {
        var grid = new Coordinate { width = puzzle.Width, height = puzzle.Height };
        var bits = new int[EditBoard.MaxCells];
        Array.Fill(bits, -1);
        for (var i = 0; i < board.Length; i++)
            bits[grid.PuzzleToIndex(board[i])] = i;
        ICollection<Placement> found = puzzle.Rotates ? new HashSet<Placement>() : new List<Placement>(); // some shapes look alike when turned
        for (var piece = 0; piece < puzzle.Pieces.Length; piece++)
            for (var turn = 0; turn < (puzzle.Rotates ? 6 : 1); turn++)
            {
                var shape = BlockShape.Turn(BlockShape.Of(puzzle.Pieces[piece], puzzle.Width), turn);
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

    void Solve(int depth, int count, ulong free, int laid)
    {
        if (free == 0)
        {
            Solutions++;
            return;
        }
        var cell = depth == open.Length - 1 ? 0 : ChooseCell(depth, count, free, laid);
        if (cell == 0)
            return;
        var options = open[depth];
        for (var i = 0; i < count && tried < limit; i++)
        {
            if ((options[i].Cells & cell) == 0)
                continue;
            tried++;
            var before = Solutions;
            var rest = free & ~options[i].Cells;
            var used = laid | 1 << options[i].Piece;
            Solve(depth + 1, Narrow(depth, count, rest, used), rest, used);
            if (Solutions == before)
                wrong++;
        }
    }

    /// <summary>The placements that are still possible one block later.</summary>
    int Narrow(int depth, int count, ulong free, int laid)
    {
        if (open[depth + 1].Length < count)
            open[depth + 1] = new Placement[count];
        var left = 0;
        var (from, to) = (open[depth], open[depth + 1]);
        for (var i = 0; i < count; i++)
            if ((from[i].Cells & ~free) == 0 && (laid >> from[i].Piece & 1) == 0)
                to[left++] = from[i];
        return left;
    }

    /// <summary>The cell with the fewest possible blocks, 0 when some cell or block has no place.</summary>
    ulong ChooseCell(int depth, int count, ulong free, int laid)
    {
        ulong one = 0, two = 0, three = 0, four = 0;
        var pieces = laid;
        foreach (var (cells, piece) in open[depth].AsSpan(0, count))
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
