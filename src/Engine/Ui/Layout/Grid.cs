using System.Numerics;

namespace Cellora.Engine;

/// <summary>
/// Children in cells of one size, line by line. Without <see cref="Columns"/> or <see cref="Rows"/>, a line takes as many as fit.
/// </summary>
public class Grid(string name = "") : LayoutGroup(name)
{
    public Vector2 CellSize
    {
        get;
        set => Change(ref field, value);
    } = new(100);

    public Vector2 Spacing
    {
        get => Gap;
        set => Gap = value;
    }

    /// <summary>A fixed number of columns; 0 leaves it open.</summary>
    public int Columns
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>A fixed number of rows; 0 leaves it open.</summary>
    public int Rows
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Fills column by column instead of row by row.</summary>
    public bool RunsDown
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>The first cell is on the right.</summary>
    public bool StartsRight
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>The first cell is at the bottom.</summary>
    public bool StartsBelow
    {
        get;
        set => Change(ref field, value);
    }

    protected override Vector2 Place(IReadOnlyList<Element> items, Vector2 room)
    {
        if (items.Count == 0)
            return Vector2.Zero;

        var along = RunsDown ? 1 : 0;
        var perLine = PerLine(items.Count, room, along);
        var lines = (items.Count + perLine - 1) / perLine;
        var full = Cells(along, Math.Min(perLine, items.Count), lines);

        for (var i = 0; i < items.Count; i++)
        {
            var line = i / perLine;
            var inLine = Math.Min(items.Count - line * perLine, perLine);
            var cell = Cells(along, i % perLine, line);
            var block = Cells(along, CellsToAlign(inLine, (int)full[along]), lines);
            if (StartsRight)
                cell.X = block.X - 1 - cell.X;
            if (StartsBelow)
                cell.Y = block.Y - 1 - cell.Y;
            items[i].Size = CellSize;
            var start = (room - Needed(block)) * Side;
            PlaceAt(items[i], start + cell * (CellSize + Gap));
        }
        return Needed(full);
    }

    /// <summary>By how many cells a line is aligned. Here a short line starts where the others do.</summary>
    protected virtual int CellsToAlign(int inLine, int full) => full;

    int PerLine(int count, Vector2 room, int along)
    {
        var (fixedAlong, fixedAcross) = RunsDown ? (Rows, Columns) : (Columns, Rows);
        if (fixedAlong > 0)
            return fixedAlong;
        if (fixedAcross > 0)
            return (count + fixedAcross - 1) / fixedAcross;
        var step = CellSize[along] + Gap[along];
        return step <= 0 ? count : Math.Max((int)((room[along] + Gap[along] + 0.001f) / step), 1);
    }

    Vector2 Needed(Vector2 cells) => cells * (CellSize + Gap) - Gap;

    static Vector2 Cells(int along, int inLine, int lines) => along == 0 ? new(inLine, lines) : new(lines, inLine);
}
