using System.Numerics;
using Cellora.Data;

namespace Cellora.Flow;

/// <summary>One page of level buttons, laid like the cells of a board. In a low window it shrinks as a whole.</summary>
sealed class LevelGrid : Element
{
    public const int Capacity = Columns * Rows;

    const int Columns = 4;
    const int Rows = 5;
    const float CellWidth = 180;
    const float CellHeight = CellWidth / HexOutline.Regular;
    const float Tall = (Rows + 0.5f) * CellHeight + 16;

    readonly Element cells = new("cells");
    readonly List<LevelWidgetHandler> widgets = [];
    readonly Action<Level> chosen;

    public LevelGrid(Action<Level> chosen)
    {
        this.chosen = chosen;
        Add(cells);
        Anchor = Anchor.Fill;
    }

    public void Show(Package package, int page)
    {
        var levels = package.levels.Skip(page * Capacity).Take(Capacity).ToArray();
        var next = LevelProgress.NextToPlay(package);
        while (widgets.Count < levels.Length)
            AddWidget();
        for (var i = 0; i < widgets.Count; i++)
        {
            if (i < levels.Length)
                widgets[i].SetData(package, levels[i], levels[i] == next);
            widgets[i].Active = i < levels.Length;
        }
    }

    /// <summary>Once a frame: it follows the window's height, and the rings of its hard levels blink.</summary>
    public void Follow(float highlight)
    {
        cells.Scale = Math.Clamp(Height / Tall, 0.1f, 1);
        foreach (var widget in widgets)
            widget.Blink(highlight);
    }

    /// <summary>Every second column stands half a cell lower.</summary>
    static Vector2 PlaceOf(int row, int column) => new(
        (column - (Columns - 1) / 2f) * CellWidth * 0.75f,
        ((Rows - 0.5f) / 2 - row - column % 2 / 2f) * CellHeight);

    void AddWidget()
    {
        var (row, column) = Math.DivRem(widgets.Count, Columns);
        widgets.Add(new(chosen) { Offset = PlaceOf(row, column) });
        cells.Add(widgets[^1]);
    }
}
