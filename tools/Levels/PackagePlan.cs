using System.Globalization;
using Cellora.Tools;

namespace Cellora.Levels;

/// <summary>A row of the sheet: what a package is and how its levels are to be.</summary>
sealed class PackagePlan
{
    readonly (int From, int To) cells, blocks, effort;
    readonly int hardEvery;

    /// <summary>The columns that the editor's generator reads too.</summary>
    public PackageGenerator.Info Info { get; }

    public string Name => Info.packName;
    public int Levels { get; }

    /// <summary>Kinds of boards, taken in turn.</summary>
    public string[] Boards { get; }

    /// <summary>"normal", "rotate", "store", "daily" or "round".</summary>
    public string Kind { get; }
    public string Display { get; }
    public string Description { get; }

    /// <summary>A number of stars, the name of a package to clear, or nothing.</summary>
    public string Unlock { get; }

    public PackagePlan(string row)
    {
        var columns = row.Split(',');
        if (columns.Length != 15)
            throw new FormatException($"The sheet wants 15 columns, this row has {columns.Length}: {row}");
        Info = PackageReader.ReadInfo(columns);
        Levels = Range(Info.index).To;
        cells = Range(Info.boardSize);
        blocks = Range(Info.blockCount);
        hardEvery = int.Parse(columns[8], CultureInfo.InvariantCulture);
        effort = Range(columns[9]);
        Boards = columns[10].Split(' ');
        (Kind, Unlock, Display, Description) = (columns[11], columns[12], columns[13], columns[14]);
    }

    public bool IsHard(int number) => hardEvery > 0 && number % hardEvery == 0;

    public int CellsOf(int number) => Between(cells, number);

    /// <summary>As many as planned, unless the board is too small or too large for them.</summary>
    public int BlocksOf(int number, int boardCells)
    {
        var most = boardCells / Info.minBlockTile;
        var count = Math.Clamp(Between(blocks, number), (boardCells + Info.maxBlockTile - 1) / Info.maxBlockTile, most);
        var needsLargestOnly = 2 * boardCells > count * (2 * Info.maxBlockTile - 1); // they hardly ever fit together
        return needsLargestOnly ? Math.Min(count + 1, most) : count;
    }

    /// <summary>
    /// What the level asks of a player, as the solver measures it. It rises in waves of five: after a hard level the player
    /// may breathe.
    /// </summary>
    public double EffortOf(int number)
    {
        ReadOnlySpan<double> wave = [1.4, 0.6, 0.8, 1, 1.1];
        return (effort.From + (effort.To - effort.From) * (number - 1.0) / Math.Max(1, Levels - 1)) * wave[number % 5];
    }

    int Between((int From, int To) range, int number) =>
        range.From + (2 * (range.To - range.From) * (number - 1) / Math.Max(1, Levels - 1) + 1) / 2;

    (int From, int To) Range(string text) => PackageGenerator.ConvertMinMaxRange(text, out var from, out var to)
        ? (from, to) : throw new FormatException($"'{text}' is no range, in the row of {Name}");
}
