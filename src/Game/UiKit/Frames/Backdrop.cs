using System.Globalization;
using System.Numerics;
using System.Text;

namespace Cellora;

/// <summary>
/// The table that everything lies on: the night from top to bottom, with a quiet texture of cells. It never moves. A season gives
/// it its colours and its motif.
/// </summary>
sealed class Backdrop : Element
{
    const float CellWidth = 150;
    const float Gap = 5;
    const float Radius = 10;
    const float CellHeight = CellWidth / HexOutline.Regular;
    const float ColumnStep = CellWidth * 0.75f + Gap * 0.866f;
    const float RowStep = CellHeight + Gap;
    const float MotifSize = 72;

    /// <summary>Where the night has its middle colour, from the top.</summary>
    const float Middle = 0.45f;

    const float MotifOpacity = 0.12f;

    /// <summary>The picture grows in steps: while somebody drags the edge of the window, few frames need a new one.</summary>
    const float Step = 160;

    /// <summary>Three cells of five are a little lighter or darker than the ground.</summary>
    static readonly (string Color, float Opacity)[] shades = [("#FFFFFF", 0.015f), ("#FFFFFF", 0.03f), ("#000000", 0.05f)];

    /// <summary>Every page has a backdrop of the same size; drawing it anew would hold up each change of page.</summary>
    static readonly Dictionary<SeasonLook, SpriteImage> latest = [];

    static Backdrop() => App.Resetting += latest.Clear;

    public Backdrop() : base("backdrop") => Anchor = Anchor.Fill;

    /// <summary>Off on the play page, where nothing shall draw the eye from the board.</summary>
    public bool HasMotifs { get; set; } = true;

    /// <summary>A look of its own in the place of the game's.</summary>
    public SeasonLook? Look { get; set; }

    /// <summary>Dims the usual night. The colours of a season stay as they are.</summary>
    public Color Light { get; set; } = Color.White;

    SeasonLook Shown => Look ?? ISeason.Theme;

    Color Tint => Shown == SeasonLook.Usual ? Light : Color.White;

    /// <summary>The ground without its cells, for what shall hide them.</summary>
    /// <param name="part">Of the way down.</param>
    public Color NightAt(float part) => Tint * (part < Middle
        ? Color.Lerp(Shown.Top, Shown.Middle, part / Middle)
        : Color.Lerp(Shown.Middle, Shown.Bottom, (part - Middle) / (1 - Middle)));

    protected override void Draw(Painter painter)
    {
        var look = Shown;
        var needed = new Vector2(MathF.Ceiling(Width / Step), MathF.Ceiling(Height / Step)) * Step;
        if (!latest.TryGetValue(look, out var picture) || picture.Size != needed)
            picture = latest[look] = Register(needed, look);
        painter.Picture(picture, new(0, needed.Y - Height, Width, Height), Rect, Color * Tint);
        if (HasMotifs && ISeason.Theme.Motif is { } name && Sprites.Find(name) is { } motif)
            DrawMotifs(painter, motif);
    }

    /// <summary>Two cells below the top bar and two above the banner: menus leave those free.</summary>
    void DrawMotifs(Painter painter, SpriteImage motif)
    {
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            DrawIn(CellAbove(Width / 2 + side * 225, 290));
            DrawIn(CellAbove(Width / 2 + side * 115, Height - 135));
        }

        void DrawIn(Vector2 cell) => painter.Picture(motif, new(0, 0, motif.Size.X, motif.Size.Y),
            Rect.Around(new(Rect.X + cell.X, Rect.Y + Height - cell.Y), new(MotifSize)), Color.Fade(MotifOpacity));
    }

    /// <summary>Counted from the upper left corner, like the drawing.</summary>
    static Vector2 Centre(int column, int row) => new(column * ColumnStep, (row + column % 2 / 2f) * RowStep);

    static Vector2 CellAbove(float x, float y)
    {
        var column = (int)MathF.Round(x / ColumnStep);
        return Centre(column, (int)((y - Centre(column, 0).Y) / RowStep));
    }

    static SpriteImage Register(Vector2 size, SeasonLook look)
    {
        var name = "backdrop" + look.Motif;
        Sprites.AddSvg(name, Drawing(size.X, size.Y, look));
        return Sprites.Find(name)!;
    }

    static string Drawing(float width, float height, SeasonLook look)
    {
        var svg = new StringBuilder();
        svg.Append(CultureInfo.InvariantCulture, $"""
            <svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}" viewBox="0 0 {width} {height}">
            <defs><linearGradient id="night" x1="0" y1="0" x2="0" y2="1">
            <stop offset="0" stop-color="{look.Top}"/><stop offset="{Middle}" stop-color="{look.Middle}"/>
            <stop offset="1" stop-color="{look.Bottom}"/>
            </linearGradient></defs>
            <rect width="{width}" height="{height}" fill="url(#night)"/>
            """);

        for (var column = 0; (column - 0.5f) * ColumnStep < width; column++)
            for (var row = 0; (row - 1) * RowStep < height; row++)
                if (shades.ElementAtOrDefault(Shade(column, row)) is ({ } color, var opacity))
                {
                    var outline = HexOutline.Path(Centre(column, row), CellWidth, CellHeight, Radius);
                    svg.Append(CultureInfo.InvariantCulture,
                        $"""<path d="{outline}" fill="{color}" fill-opacity="{opacity}"/>""");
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
