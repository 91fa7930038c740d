using System.Globalization;
using System.Numerics;
using System.Text;

namespace Cellora;

/// <summary>The table that everything lies on: the night from top to bottom, with a quiet texture of cells. It never moves.</summary>
sealed class Backdrop : Element
{
    const float CellWidth = 150;
    const float Gap = 5;
    const float Radius = 10;

    /// <summary>The picture grows in steps: while somebody drags the edge of the window, few frames need a new one.</summary>
    const float Step = 160;

    /// <summary>Three cells of five are a little lighter or darker than the ground.</summary>
    static readonly (string Color, float Opacity)[] shades = [("#FFFFFF", 0.015f), ("#FFFFFF", 0.03f), ("#000000", 0.05f)];

    /// <summary>Every page has a backdrop of the same size; drawing it anew would hold up each change of page.</summary>
    static SpriteImage? latest;

    SpriteImage? picture;

    static Backdrop() => App.Resetting += () => latest = null;

    public Backdrop() : base("backdrop") => Anchor = Anchor.Fill;

    protected override void Draw(Painter painter)
    {
        var needed = new Vector2(MathF.Ceiling(Width / Step), MathF.Ceiling(Height / Step)) * Step;
        if (picture?.Size != needed)
            picture = latest = latest?.Size == needed ? latest : Register(needed);
        painter.Picture(picture, new(0, needed.Y - Height, Width, Height), Rect, Color);
    }

    static SpriteImage Register(Vector2 size)
    {
        Sprites.AddSvg("backdrop", Drawing(size.X, size.Y));
        return Sprites.Find("backdrop")!;
    }

    static string Drawing(float width, float height)
    {
        var svg = new StringBuilder();
        svg.Append(CultureInfo.InvariantCulture, $"""
            <svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}" viewBox="0 0 {width} {height}">
            <defs><linearGradient id="night" x1="0" y1="0" x2="0" y2="1">
            <stop offset="0" stop-color="{Palette.NightTop}"/><stop offset="0.45" stop-color="{Palette.NightMiddle}"/>
            <stop offset="1" stop-color="{Palette.NightBottom}"/>
            </linearGradient></defs>
            <rect width="{width}" height="{height}" fill="url(#night)"/>
            """);

        var cellHeight = CellWidth / HexOutline.Regular;
        var (columnStep, rowStep) = (CellWidth * 0.75f + Gap * 0.866f, cellHeight + Gap);
        for (var column = 0; (column - 0.5f) * columnStep < width; column++)
            for (var row = 0; (row - 1) * rowStep < height; row++)
                if (shades.ElementAtOrDefault(Shade(column, row)) is ({ } color, var opacity))
                {
                    var centre = new Vector2(column * columnStep, (row + column % 2 / 2f) * rowStep);
                    svg.Append(CultureInfo.InvariantCulture,
                        $"""<path d="{HexOutline.Path(centre, CellWidth, cellHeight, Radius)}" fill="{color}" fill-opacity="{opacity}"/>""");
                }
        return svg.Append("</svg>").ToString();
    }

    /// <summary>From 0 to 4: looks random, and stays the same for a cell in a window of any size.</summary>
    static int Shade(int column, int row)
    {
        var mixed = unchecked((uint)(column * 374761393 + row * 668265263));
        mixed = unchecked((mixed ^ mixed >> 13) * 1274126177);
        return (int)((mixed ^ mixed >> 16) % 5);
    }
}
