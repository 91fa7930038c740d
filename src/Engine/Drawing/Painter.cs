using System.Numerics;
using SkiaSharp;

namespace Cellora.Engine;

/// <summary>
/// Where graphics draw themselves: a Skia canvas in the space of the graphic, y up, and the opacity that its parents leave it. Skia
/// writes texts downwards, so they go through <see cref="Text"/>, and pictures through <see cref="Picture"/>.
/// </summary>
public sealed class Painter
{
    readonly SKPaint paint = new() { IsAntialias = true };

    /// <summary>In the space of the graphic that is being drawn. Whoever changes its clip or matrix restores them.</summary>
    public SKCanvas Canvas { get; internal set; } = null!;

    /// <summary>What the opacity of the graphic and of everything above it comes to; the methods here already count it in.</summary>
    public float Opacity { get; internal set; } = 1;

    /// <summary>Device pixels for one unit of the graphic: what is rasterised has to be this fine.</summary>
    public float Density { get; internal set; } = 1;

    /// <summary>Paint that fills in this colour. All graphics share it, so it holds only until the next call.</summary>
    public SKPaint Fill(Color color) => Ready(color, SKPaintStyle.Fill, 0);

    /// <summary>Paint that draws lines in this colour, with round ends and joins. It holds only until the next call.</summary>
    public SKPaint Stroke(Color color, float width) => Ready(color, SKPaintStyle.Stroke, width);

    /// <summary>Draws shaped text; the point is where its base line begins.</summary>
    public void Text(SKTextBlob text, Vector2 start, SKPaint paint)
    {
        Canvas.Save();
        Canvas.Scale(1, -1);
        Canvas.DrawText(text, start.X, -start.Y, paint);
        Canvas.Restore();
    }

    /// <summary>Draws a whole picture into an area, its colours multiplied with this one.</summary>
    public void Picture(SpriteImage image, Rect area, Color color) => Picture(image, new(0, 0, image.Size.X, image.Size.Y), area, color);

    /// <summary>Draws a part of a picture, given in the picture's own units from its lower left corner.</summary>
    public void Picture(SpriteImage image, Rect part, Rect area, Color color)
    {
    }

    /// <summary>Draws a picture whose frame keeps its size while <see cref="SpriteImage.Middle"/> stretches.</summary>
    public void Sliced(SpriteImage image, Rect area, Color color)
    {
    }

    SKPaint Ready(Color color, SKPaintStyle style, float width)
    {
        paint.Style = style;
        paint.Color = color.ToSkia(Opacity);
        paint.StrokeWidth = width;
        paint.StrokeCap = SKStrokeCap.Round;
        paint.StrokeJoin = SKStrokeJoin.Round;
        paint.ColorFilter = null;
        return paint;
    }
}
