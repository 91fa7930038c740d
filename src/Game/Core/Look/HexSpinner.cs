using System.Numerics;
using SkiaSharp;

namespace Cellora;

/// <summary>
/// Says that the game is at work: a light that wanders calmly around a ring of cells. Its own ground keeps it visible on any
/// screen.
/// </summary>
sealed class HexSpinner : Element
{
    const int Cells = 6;
    const float CellWidth = 40;
    const float CellHeight = CellWidth / HexOutline.Regular;
    const float Gap = 3;
    const float Padding = 24;
    const float Corner = CellWidth * 0.13f;
    const float GroundCorner = 24;
    const float Round = 1.8f;
    const float Faintest = 0.2f;

    static readonly SKPath cell = SKPath.ParseSvgPathData(HexOutline.Path(Vector2.Zero, CellWidth, CellHeight, Corner));

    public HexSpinner() : base("spinner") => Size = new(3 * CellHeight + 2 * Gap + 2 * Padding);

    protected override void Draw(Painter painter)
    {
        painter.Canvas.DrawRoundRect(Rect.X, Rect.Y, Width, Height, GroundCorner, GroundCorner, painter.Fill(Palette.Ink));
        for (var i = 0; i < Cells; i++)
        {
            var angle = MathF.Tau * (0.25f - i / (float)Cells); // clockwise from the top
            var place = new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * (CellHeight + Gap);
            painter.Canvas.Save();
            painter.Canvas.Translate(place.X, place.Y);
            painter.Canvas.DrawPath(cell, painter.Fill(Palette.Cream.Fade(Light(i))));
            painter.Canvas.Restore();
        }
    }

    static float Light(int index)
    {
        var near = 0.5f + 0.5f * MathF.Cos(MathF.Tau * ((float)(Clock.UnscaledTime / Round % 1) - index / (float)Cells));
        return float.Lerp(Faintest, 1, near * near);
    }
}
