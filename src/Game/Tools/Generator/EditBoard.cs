using static System.FormattableString;

namespace Cellora.Tools;

/// <summary>
/// Boards as the level tools draw and fill them: numbers by column and row, the lowest row first, odd columns raised by
/// half a cell. Numbers above 0 are blocks.
/// </summary>
static class EditBoard
{
    public const int Outside = 0;
    public const int Free = -1;

    /// <summary>A board cell that no block ever covers.</summary>
    public const int Hinder = -2;

    /// <summary>Cell numbers are stored as bytes.</summary>
    public const int MaxCells = 256;

    public static int[][] Create(int width, int height, int cell)
    {
        var board = new int[width][];
        for (var x = 0; x < width; x++)
            Array.Fill(board[x] = new int[height], cell);
        return board;
    }

    public static int[][] Copy(int[][] board) => Array.ConvertAll(board, column => (int[])column.Clone());

    public static int Count(int[][] board, int cell) => board.Sum(column => column.Count(value => value == cell));

    /// <summary>The numbers of all cells that hold a value, row by row from the lowest.</summary>
    public static byte[] Find(int[][] board, int cell)
    {
        var found = new List<byte>();
        for (var y = 0; y < board[0].Length; y++)
            for (var x = 0; x < board.Length; x++)
                if (board[x][y] == cell)
                    found.Add((byte)(x + y * board.Length));
        return [.. found];
    }

    /// <summary>For the log: each row on a new line, the top one first.</summary>
    public static string Describe(int[][] board) => string.Concat(
        Enumerable.Range(0, board.FirstOrDefault()?.Length ?? 0).Reverse()
            .Select(y => "\n" + string.Concat(board.Select(column => Invariant($"{column[y]} ")))));

    public static Point[] FreeCells(int[][] board) => BlockShape.Of(Find(board, Free), board.Length);

    public static bool Is(int[][] board, Point cell, int value) =>
        (uint)cell.X < (uint)board.Length && (uint)cell.Y < (uint)board[0].Length && board[cell.X][cell.Y] == value;

    public static Point Neighbour(Point cell, EditGenerator.Direction direction)
    {
        var upper = (cell.X & 1) == 0 ? cell.Y : cell.Y + 1;
        return direction switch
        {
            EditGenerator.Direction.U => new(cell.X, cell.Y + 1),
            EditGenerator.Direction.D => new(cell.X, cell.Y - 1),
            EditGenerator.Direction.LU => new(cell.X - 1, upper),
            EditGenerator.Direction.LD => new(cell.X - 1, upper - 1),
            EditGenerator.Direction.RU => new(cell.X + 1, upper),
            _ => new(cell.X + 1, upper - 1),
        };
    }

    /// <summary>The connected areas of free cells.</summary>
    public static List<Point[]> FindAreas(int[][] board)
    {
        var areas = new List<Point[]>();
        Span<bool> seen = stackalloc bool[MaxCells];
        Span<Point> area = stackalloc Point[MaxCells];
        for (var y = 0; y < board[0].Length; y++)
            for (var x = 0; x < board.Length; x++)
                if (board[x][y] == Free && !seen[x + y * board.Length])
                    areas.Add(area[..Flood(board, new(x, y), seen, area)].ToArray());
        return areas;
    }

    /// <summary>
    /// Counts the connected areas of free cells and keeps only the smallest. The generator asks after almost every cell it lays, too
    /// often to list them all.
    /// </summary>
    public static int CountAreas(int[][] board, List<Point> smallest)
    {
        var count = 0;
        Span<bool> seen = stackalloc bool[MaxCells];
        Span<Point> area = stackalloc Point[MaxCells];
        smallest.Clear();
        for (var y = 0; y < board[0].Length; y++)
            for (var x = 0; x < board.Length; x++)
                if (board[x][y] == Free && !seen[x + y * board.Length])
                {
                    var size = Flood(board, new(x, y), seen, area);
                    if (count++ > 0 && size >= smallest.Count)
                        continue;
                    smallest.Clear();
                    smallest.AddRange(area[..size]);
                }
        return count;
    }

    /// <summary>Puts the cells of an area one after the other and says how many there are.</summary>
    static int Flood(int[][] board, Point start, Span<bool> seen, Span<Point> area)
    {
        var count = 0;
        Add(start, seen, area);
        for (var i = 0; i < count; i++)
            for (var direction = EditGenerator.Direction.U; direction <= EditGenerator.Direction.RD; direction++)
                if (Neighbour(area[i], direction) is var next && Is(board, next, Free) && !seen[next.X + next.Y * board.Length])
                    Add(next, seen, area);
        return count;

        void Add(Point cell, Span<bool> marks, Span<Point> cells)
        {
            marks[cell.X + cell.Y * board.Length] = true;
            cells[count++] = cell;
        }
    }
}
