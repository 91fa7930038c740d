using Cellora.Data;

namespace Cellora;

/// <summary>
/// The tray in which blocks wait. Each block takes the first place it fits, lowest row first and from the left, and keeps
/// the cells around it free.
/// </summary>
sealed class TrayLayout
{
    /// <summary>There are 14 block colours, and each piece of a level has its own.</summary>
    public const int MaxPieces = 14;

    readonly Coordinate grid;

    /// <summary>The cells of the tray, column by column.</summary>
    public List<BoardInfo> Cells { get; } = [];

    public TrayLayout(Coordinate grid)
    {
        this.grid = grid;
        for (var x = 0; x < grid.width; x++)
            for (var y = 0; y < grid.height; y++)
                Cells.Add(new(new(x, y)));
    }

    /// <summary>Deals all pieces of a level. False when one finds no place.</summary>
    public static bool Fits(Level level) =>
        Fits(level.level, level.width, level.index, level.isRotate ? level.rotateIndex : null);

    /// <summary>Deals pieces in the order of their index, each turned by its number of 60° steps.</summary>
    public static bool Fits(byte[][] pieces, int width, byte[] index, byte[]? turns)
    {
        var tray = new TrayLayout(BlockCoordinate.initCoordinate);
        for (var i = 0; i < index.Length; i++)
        {
            var block = BlockShape.Turn(BlockShape.Of(pieces[index[i]], width), turns?[i] ?? 0);
            if (tray.FindPlace(block) is not { } place)
                return false;
            tray.Claim(block, place, index[i]);
        }
        return true;
    }

    /// <summary>Where the first cell of a block goes; nothing when the tray is too full.</summary>
    public Point? FindPlace(Point[] block)
    {
        for (var y = 0; y < grid.height; y++)
            for (var x = 0; x < grid.width; x++)
                if (IsFree(block, new(x, y)))
                    return new(x, y);
        return null;
    }

    /// <summary>Gives a block its cells and those around them; -1 frees them again.</summary>
    public void Claim(Point[] block, Point place, int owner)
    {
        foreach (var cell in block)
        {
            var target = Coordinate.Move(cell, block[0], place);
            if (At(target) is not { } own)
                continue;
            own.index = owner;
            foreach (var neighbour in Coordinate.Neighbours(target))
                if (At(neighbour) is { } around)
                    around.index = owner;
        }
    }

    bool IsFree(Point[] block, Point place)
    {
        foreach (var cell in block)
            if (At(Coordinate.Move(cell, block[0], place)) is not { index: < 0 })
                return false;
        return true;
    }

    BoardInfo? At(Point cell) => grid.Contains(cell) ? Cells[cell.X * grid.height + cell.Y] : null;
}
