using System.Globalization;

namespace Cellora.Levels;

/// <summary>A row of the sheet: how the levels of a package are to be.</summary>
public sealed class PackagePlan
{
    readonly int hardEvery;

    public PackageGenerator.Info Info { get; }
    public int Levels { get; }
    public (int From, int To) Cells { get; }
    public (int From, int To) Blocks { get; }

    /// <summary>What the first and the last level ask of a player, as the solver measures it.</summary>
    public (int From, int To) Effort { get; }

    /// <summary>Kinds of boards, taken in turn.</summary>
    public string[] Boards { get; }

    public PackagePlan(string[] columns, PackageGenerator sheet)
    {
        Info = PackageReader.ReadInfo(columns);
        Levels = Range(Info.index).To;
        Cells = Range(Info.boardSize);
        Blocks = Range(Info.blockCount);
        hardEvery = int.Parse(columns[8], CultureInfo.InvariantCulture);
        Effort = Range(columns[9]);
        Boards = columns[10].Split(' ');

        (int From, int To) Range(string text) => sheet.ConvertMinMaxRange(text, out var from, out var to)
            ? (from, to) : throw new FormatException($"'{text}' is no range in the row of {Info.packName}");
    }

    public bool IsHard(int number) => hardEvery > 0 && number % hardEvery == 0;

    public int CellsOf(int number) => Between(Cells, number);

    public int BlocksOf(int number) => Between(Blocks, number);

    /// <summary>Rises from level to level in waves of five: the level after a hard one lets the player breathe.</summary>
    public double EffortOf(int number)
    {
        ReadOnlySpan<double> wave = [1.4, 0.6, 0.8, 1, 1.1];
        return (Effort.From + (Effort.To - Effort.From) * (number - 1.0) / Math.Max(1, Levels - 1)) * wave[number % 5];
    }

    int Between((int From, int To) range, int number) =>
        range.From + (2 * (range.To - range.From) * (number - 1) / Math.Max(1, Levels - 1) + 1) / 2;
}
