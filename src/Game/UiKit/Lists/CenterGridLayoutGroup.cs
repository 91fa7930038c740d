namespace Cellora;

/// <summary>
/// A grid whose last line is aligned by itself when it is short: centred, for example, and not below the first column.
/// </summary>
sealed class CenterGridLayoutGroup(string name = "") : Grid(name)
{
    protected override int CellsToAlign(int inLine, int full) => inLine;
}
