namespace Cellora;

/// <summary>Shapes of blocks, wherever they lie on a grid of hexagons whose odd columns are raised.</summary>
static class BlockShape
{
    /// <summary>The cells of a level's piece.</summary>
    public static Point[] Of(byte[] piece, int width) =>
        Array.ConvertAll(piece, cell => new Point(cell % width, cell / width));

    /// <summary>Turned by 60° steps, counter-clockwise. The shape counts, not where it lies.</summary>
    public static Point[] Turn(IReadOnlyList<Point> cells, int times)
    {
        var turned = new Point[cells.Count];
        for (var i = 0; i < turned.Length; i++)
        {
            var (column, row) = Slant(cells[i]);
            for (var step = 0; step < times; step++)
                (column, row) = (-row, column + row);
            turned[i] = Unslant(column, row);
        }
        return turned;
    }

    /// <summary>Mirrored left to right.</summary>
    public static Point[] Mirror(IReadOnlyList<Point> cells)
    {
        var mirrored = new Point[cells.Count];
        for (var i = 0; i < mirrored.Length; i++)
        {
            var (column, row) = Slant(cells[i]);
            mirrored[i] = Unslant(-column, column + row);
        }
        return mirrored;
    }

    /// <summary>Equal for two blocks exactly when one can be laid upon the other without turning it.</summary>
    public static string Signature(IReadOnlyList<Point> cells)
    {
        var slanted = new (int Column, int Row)[cells.Count];
        for (var i = 0; i < slanted.Length; i++)
            slanted[i] = Slant(cells[i]);
        Array.Sort(slanted);
        var first = slanted[0];
        return string.Create(slanted.Length * 2, (slanted, first), static (text, shape) =>
        {
            for (var i = 0; i < shape.slanted.Length; i++)
            {
                text[2 * i] = (char)(shape.slanted[i].Column - shape.first.Column + 'A');
                text[2 * i + 1] = (char)(shape.slanted[i].Row - shape.first.Row + 'A');
            }
        });
    }

    /// <summary>Column and slanted row: there the same step leads to the same neighbour from every cell.</summary>
    public static (int Column, int Row) Slant(Point cell) => (cell.X, cell.Y - (cell.X >> 1));

    /// <summary>The cell at a column and slanted row.</summary>
    public static Point Unslant(int column, int row) => new(column, row + (column >> 1));
}
