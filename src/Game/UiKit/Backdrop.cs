using System.Globalization;
using System.Numerics;
using System.Text;

namespace Cellora;

/// <summary>The table that everything lies on: the night from top to bottom, with a quiet texture of cells. It never moves.</summary>
public sealed class Backdrop : Element
{
    const float CellWidth = 150;
    const float Gap = 5;
    const float Radius = 10;
    const int Seed = 7;

    /// <summary>Most cells stay empty; the others are a little lighter or darker than the ground.</summary>
    static readonly (string Color, float Opacity, float Share)[] shades =
        [("#FFFFFF", 0.015f, 0.2f), ("#FFFFFF", 0.03f, 0.2f), ("#000000", 0.05f, 0.2f)];

    Vector2 drawnFor;
    SpriteImage? picture;

    public Backdrop() : base("backdrop") => Anchor = Anchor.Fill;

    protected override void Draw(Painter painter)
    {
        if (drawnFor != Size)
        {
            drawnFor = Size;
            Sprites.AddSvg("backdrop", Drawing(Size));
            picture = Sprites.Find("backdrop");
        }
        painter.Picture(picture!, Rect, Color);
    }

    static string Drawing(Vector2 size)
    {
        var (width, height) = ((int)MathF.Ceiling(size.X), (int)MathF.Ceiling(size.Y));
        var svg = new StringBuilder();
        svg.Append(CultureInfo.InvariantCulture, $"""
            <svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}" viewBox="0 0 {width} {height}">
            <defs><linearGradient id="night" x1="0" y1="0" x2="0" y2="1">
            <stop offset="0" stop-color="#1A5763"/><stop offset="0.45" stop-color="#113F4B"/><stop offset="1" stop-color="#0A2430"/>
            </linearGradient></defs>
            <rect width="{width}" height="{height}" fill="url(#night)"/>
            """);

        var random = new Random(Seed);
        var cellHeight = CellWidth / HexOutline.Regular;
        var (columnStep, rowStep) = (CellWidth * 0.75f + Gap * 0.866f, cellHeight + Gap);
        for (var column = 0; (column - 0.5f) * columnStep < width; column++)
            for (var row = 0; (row - 1) * rowStep < height; row++)
                if (Shade(random.NextSingle()) is var (color, opacity))
                {
                    var centre = new Vector2(column * columnStep, (row + column % 2 / 2f) * rowStep);
                    svg.Append(CultureInfo.InvariantCulture,
                        $"""<path d="{HexOutline.Path(centre, CellWidth, cellHeight, Radius)}" fill="{color}" fill-opacity="{opacity}"/>""");
                }
        return svg.Append("</svg>").ToString();
    }

    static (string Color, float Opacity)? Shade(float draw)
    {
        foreach (var (color, opacity, share) in shades)
            if ((draw -= share) < 0)
                return (color, opacity);
        return null;
    }
}
