using System.Numerics;
using SkiaSharp;

namespace Cellora.Engine;

/// <summary>
/// Where graphics draw themselves: a canvas in the space of the graphic, y up, and the opacity that its parents leave it. Skia
/// writes texts downwards, so they go through <see cref="Text"/>, and pictures through <see cref="Picture"/>.
/// </summary>
public sealed partial class Painter
{
    readonly SKPaint paint = new();
    readonly Tints tints = new();

    /// <summary>In the space of the graphic that is being drawn. Whoever changes its clip or matrix restores them.</summary>
    public PainterCanvas Canvas { get; } = new();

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
        if (part.Width <= 0 || part.Height <= 0)
            return;

        var stretch = Math.Max(area.Width / part.Width, area.Height / part.Height);
        var raster = image.At(Density / Screen.Scale * stretch);
        Canvas.Save();
        Canvas.Scale(1, -1);
        Blit(image, raster, part, area, Tinted(color));
        Canvas.Restore();
    }

    /// <summary>Takes the shape of a picture out of what this layer of the canvas holds.</summary>
    public void Erase(SpriteImage image, Rect area)
    {
        Canvas.Save();
        Canvas.Scale(1, -1);
        var eraser = Fill(Color.Black);
        eraser.Color = SKColors.Black; // a fading cover still has a clean hole
        eraser.BlendMode = SKBlendMode.DstOut;
        Blit(image, image.At(Density / Screen.Scale * area.Width / image.Size.X), new(0, 0, image.Size.X, image.Size.Y), area, eraser);
        Canvas.Restore();
    }

    void Blit(SpriteImage image, SpriteRaster raster, Rect part, Rect area, SKPaint paint) => Canvas.DrawRaster(
        raster,
        raster.Part(part.Left, image.Size.Y - part.Top, part.Right, image.Size.Y - part.Bottom),
        new SKRect(area.Left, -area.Top, area.Right, -area.Bottom),
        paint);

    SKPaint Tinted(Color color)
    {
        var ready = Fill(Color.White.Fade(color.A));
        if (color.R < 1 || color.G < 1 || color.B < 1)
            ready.ColorFilter = tints.For(color);
        return ready;
    }

    SKPaint Ready(Color color, SKPaintStyle style, float width)
    {
        paint.Reset(); // somebody may have given it a shader or a blend mode
        paint.IsAntialias = true;
        paint.Color = color.ToSkia(Opacity);
        if (style == SKPaintStyle.Fill)
            return paint;

        paint.Style = style;
        paint.StrokeWidth = width;
        paint.StrokeCap = SKStrokeCap.Round;
        paint.StrokeJoin = SKStrokeJoin.Round;
        return paint;
    }
}
