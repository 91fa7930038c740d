using System.Numerics;
using SkiaSharp;

namespace Cellora.Bench;

/// <summary>
/// A frame of a list that is being scrolled, with 10,000 rows of different heights against 20. Both go to and fro over the same
/// rows' worth of way, the long one far from its start. The drawing library is called, but rasterises nothing.
/// </summary>
static class ListCost
{
    const int Few = 20;
    const int Many = 10_000;
    const int Frames = 60;
    const float Speed = 24;
    const float Spacing = 24;

    public static void Run()
    {
        using var nowhere = new SKNoDrawCanvas(640, 960);
        Compare("recycling list", Recycling);
        Compare("table view", Table);
        App.Reset();

        void Compare(string name, Func<int, ListView> make)
        {
            var (few, many) = (double.MaxValue, double.MaxValue);
            for (var turn = 0; turn < 3; turn++) // in turns, so that neither has the cold start to itself
                (few, many) = (Math.Min(few, Frame(make, Few, nowhere)), Math.Min(many, Frame(make, Many, nowhere)));
            Measure.Print($"a frame of a {name} with 20 rows", few / 1e6, "ms");
            Measure.AtMost(1.2, $"a frame of a {name} with 10,000 rows", many / few, "times that of 20");
        }
    }

    static double Frame(Func<int, ListView> make, int count, SKCanvas target)
    {
        App.Reset();
        Log.ToConsole = false;
        Renderer.Target = target;
        var list = make(count);
        Scenes.Add(new Canvas { list });
        var start = list.RowAt(count / 2 / Few * Few).Start;
        return Measure.Nanoseconds(2 * Frames, () =>
        {
            for (var i = 0; i < 2 * Frames; i++)
            {
                list.Content!.Y = start + Speed * (Frames - Math.Abs(Frames - i));
                App.Step(1 / 60f);
            }
        });
    }

    static float HeightOf(int index) => 72 + index % 4 * 24;

    static Field NewRow() => new() { new Label("", Fonts.Name) };

    static void Show(Field row, int index) => ((Label)row.Children[0]).Text = $"Player {index % Few}";

    static ListView Recycling(int count) => new RecyclingList<int, Field>(NewRow, Show)
    {
        Size = new(592, 960), HeightOf = HeightOf, Spacing = Spacing, Items = [.. Enumerable.Range(0, count)],
    };

    static ListView Table(int count)
    {
        var (table, spare) = (new TableView { Size = new(592, 960), Spacing = new(Spacing) }, new Stack<Field>());
        table.OnGetTotalCellItemCount += () => count;
        table.OnGetCellItemSize += SizeOf;
        table.OnGetCellItem += index =>
        {
            var row = spare.TryPop(out var used) ? used : NewRow();
            (row.Size, row.Active) = (SizeOf(index), true);
            Show(row, index);
            return row;
        };
        table.OnReleaseCellItem += row =>
        {
            row.Active = false;
            spare.Push((Field)row);
        };
        table.RefreshAll();
        return table;

        static Vector2 SizeOf(int index) => new(592, HeightOf(index));
    }
}
