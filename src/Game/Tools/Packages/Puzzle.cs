using System.Collections.Concurrent;

namespace Cellora.Tools;

/// <summary>A level in the making: many are tried and thrown away before one enters the catalogue.</summary>
sealed record Puzzle(int Width, int Height, byte[][] Pieces, int Blocks, bool Rotates)
{
    [OutlivesReset]
    static readonly ConcurrentDictionary<string, string> shapes = [];

    /// <summary>The order in which the tray takes the pieces, and how each of them is turned.</summary>
    public byte[] Index { get; init; } = [];
    public byte[]? Turns { get; init; }

    /// <summary>See <see cref="LevelSolver.Effort"/>.</summary>
    public double Effort { get; init; }

    /// <summary>What the board shows or how it is built.</summary>
    public string Board { get; init; } = "";

    public static Puzzle Of(Data.Level level) => new(level.width, level.height, level.level, level.blockcount, level.isRotate)
    {
        Index = level.index,
        Turns = level.rotateIndex,
    };

    /// <summary>How the tray deals a piece.</summary>
    public int TurnOf(int piece) => Turns?[Array.IndexOf(Index, (byte)piece)] ?? 0;

    /// <summary>A rotate level that can be solved as it is dealt.</summary>
    public bool NeedsNoTurn => FitsAsDealt(int.MaxValue);

    /// <summary>The same for any level, with a limit to the search. A board beyond the solver's size passes.</summary>
    public bool FitsAsDealt(int limit) =>
        Rotates && Cells.Length <= LevelSolver.MaxCells && new LevelSolver(this, limit, mayTurn: false).Solutions > 0;

    /// <summary>No two levels share one of these.</summary>
    public string[] Keys(string package) => [Key, BoardKey(package, Cells)];

    public Point[] Cells => [.. Pieces.Take(Blocks).SelectMany(piece => BlockShape.Of(piece, Width))];

    /// <summary>Within a package the same for two boards that match when turned or mirrored.</summary>
    public static string BoardKey(string package, Point[] cells) => $"{package} {LeastShape(cells)}";

    /// <summary>The same for two puzzles that match when turned or mirrored, whatever the order of their blocks.</summary>
    public string Key => Turnings().Select(Describe).Min(StringComparer.Ordinal)!;

    /// <summary>One of the levels has the same <see cref="Key"/>. That is dear, so block sizes are compared first.</summary>
    public bool IsAmong(IEnumerable<Data.Level> levels)
    {
        var (key, sizes) = (Key, Sizes(this).ToArray());
        return levels.Select(Of).Any(other => other.Blocks == Blocks && Sizes(other).SequenceEqual(sizes) && other.Key == key);

        static IEnumerable<int> Sizes(Puzzle puzzle) => puzzle.Pieces.Take(puzzle.Blocks).Select(piece => piece.Length).Order();
    }

    /// <summary>All pieces differ, few are alike when turned or mirrored, and none is a mere line.</summary>
    public bool IsLively
    {
        get
        {
            var pieces = Array.ConvertAll(Pieces, piece => BlockShape.Of(piece, Width));
            var lines = pieces.All(piece => piece.Length <= 4) ? 1 : 0; // there are few other small shapes
            var alike = Rotates ? 0 : pieces.Length / 4;
            var signatures = Array.ConvertAll(pieces, BlockShape.Signature);
            return signatures.Distinct().Count() == pieces.Length
                && pieces.Count(IsLine) <= lines
                && pieces.Select((piece, i) => Shape(piece, signatures[i])).Distinct().Count() >= pieces.Length - alike;
        }
    }

    /// <summary>The same for two blocks that match when turned or mirrored. There are few, so they are worked out once.</summary>
    static string Shape(Point[] block, string signature) =>
        shapes.GetOrAdd(signature, static (_, block) => LeastShape(block), block);

    static string LeastShape(Point[] cells) =>
        Turnings().Select(turn => BlockShape.Signature(turn(cells))).Min(StringComparer.Ordinal)!;

    static bool IsLine(Point[] piece)
    {
        var cells = Array.ConvertAll(piece, BlockShape.Slant);
        return cells.Length > 2
            && (IsSame(cell => cell.Column) || IsSame(cell => cell.Row) || IsSame(cell => cell.Column + cell.Row));

        bool IsSame(Func<(int Column, int Row), int> line) => Array.TrueForAll(cells, cell => line(cell) == line(cells[0]));
    }

    string Describe(Func<Point[], Point[]> turn)
    {
        var cells = turn(Cells);
        var owners = Pieces.Take(Blocks).SelectMany((piece, block) => piece.Select(_ => block)).ToArray();
        Array.Sort(Array.ConvertAll(cells, BlockShape.Slant), owners);
        var seen = owners.Distinct().ToList();
        return BlockShape.Signature(cells) + string.Concat(owners.Select(owner => (char)('a' + seen.IndexOf(owner))));
    }

    static IEnumerable<Func<Point[], Point[]>> Turnings()
    {
        for (var i = 0; i < 6; i++)
        {
            var times = i;
            yield return cells => BlockShape.Turn(cells, times);
            yield return cells => BlockShape.Turn(BlockShape.Mirror(cells), times);
        }
    }
}
