/*
 * Paints a rounded panel with a pattern of faint hexagons and holds three images, a central
 * picture and two motifs at its sides. The images are anchored to fractions of the window, so a
 * new Height resizes them without further code. Picture and Motif pass their values straight to
 * those images, while Draw works out the pattern afresh from the current size.
 */
using System.Numerics;
using SkiaSharp;

namespace Cellora.Shop;

/// <summary>Shows what is offered, on a piece of the night. In a low popup it gives way, and its picture with it.</summary>
sealed class OfferWindow : Element, IGround
{
    public const float Wide = 480;
    public const float Tall = 272;

    const float Radius = 16;
    const float CellWidth = 96;
    const float CellGap = 4;
    const float PileShare = 0.8f;

    readonly HexShape cell = new();
    readonly SKRoundRect edge = new();
    readonly Image pile;
    readonly Image[] motifs;

    public OfferWindow(string picture, float height = Tall) : base("window")
    {
        Size = new(Wide, height);
        motifs = [Part("", new(0.03f, 0.1f), new(0.26f, 0.58f)), Part("", new(0.76f, 0.1f), new(0.95f, 0.5f))];
        // The pile takes the middle 80% of the height, from 0.1 to 0.9: 217.6 units of a window
        // 272 high.
        pile = Part(picture, new(0, (1 - PileShare) / 2), new(1, (1 + PileShare) / 2));
        // Runs the setter, which switches both motif images off until a season sets one.
        Motif = null;
    }

    public Color Ground { get; set; } = Palette.NightTop;

    public Surface Surface => new(Ground, Radius);

    /// <summary>Where bought coins start from.</summary>
    public Image Pile => pile;

    public string Picture
    {
        get => pile.Picture;
        set => pile.Picture = value;
    }

    /// <summary>A season's drawing, to stand on either side of the pile.</summary>
    public string? Motif
    {
        get;
        set
        {
            field = value;
            foreach (var motif in motifs)
                (motif.Picture, motif.Active) = (value ?? "", value is not null);
        }
    }

    protected override void Draw(Painter painter)
    {
        Surface.Draw(painter, Rect);
        var size = new Vector2(CellWidth, CellWidth / HexOutline.Regular);
        // Neighbouring columns interlock, so they stand three quarters of a cell plus the gap
        // apart: 76 units.
        var step = new Vector2(CellWidth * 0.75f + CellGap, size.Y + CellGap);
        painter.Canvas.Save();
        edge.SetRect(new(Rect.X, Rect.Y, Rect.Max.X, Rect.Max.Y), Radius, Radius);
        painter.Canvas.ClipRoundRect(edge, antialias: true);
        // Both loops run one cell past the edge, so that no bare strip is left; the clip cuts off
        // the excess.
        for (var column = 0; (column - 1) * step.X < Width; column++)
            for (var row = 0; (row - 1) * step.Y < Height; row++)
            {
                // Odd columns are shifted back by half a row, which makes the hexagons mesh.
                var centre = Rect.Min + step * new Vector2(column, row - column % 2 / 2f);
                cell.Draw(painter, Rect.Around(centre, size), Shade(column, row));
            }
        painter.Canvas.Restore();
    }

    /// <summary>
    /// Depends on the indices alone, so a cell keeps its shade from frame to frame. Column 1, row 1
    /// gives 5 % 5 = 0, the lighter white.
    /// </summary>
    static Color Shade(int column, int row) => ((column * column + 3 * row + column * row) % 5) switch
    {
        0 => Color.White.Fade(0.04f),
        1 => Color.Black.Fade(0.06f),
        2 => Color.White.Fade(0.02f),
        _ => default,
    };

    Image Part(string picture, Vector2 min, Vector2 max)
    {
        var part = new Image(picture) { Anchor = new(min, max), SizeDelta = Vector2.Zero, KeepAspect = true };
        Add(part);
        return part;
    }
}
