using System.Numerics;
using SkiaSharp;

namespace Cellora.Engine;

/// <summary>A picture by name, in canvas units. It is rasterised when it is first drawn, as fine as the screen needs it.</summary>
public sealed class SpriteImage
{
    // Pictures are kept at half, full, double and four times their size. What is between is made smaller while it is drawn, which
    // stays sharp, so that a picture that grows in a tween isn't rasterised for each frame.
    const float Coarsest = 0.5f;
    const float Finest = 4;

    /// <summary>So much too coarse is still sharp enough.</summary>
    const float Leeway = 1.02f;

    /// <summary>From this many square units on, the next size wastes megabytes: the first one is made to measure.</summary>
    const float Large = 256 * 256;

    readonly List<SpriteRaster> rasters = [];
    readonly Func<string> svg;

    internal SpriteImage(string name, string svg)
    {
        (Name, this.svg) = (name, () => svg);
        (Size, Middle, _) = Parse(SvgHead.Read);
    }

    internal SpriteImage(string name, Vector2 size, Func<string> svg) =>
        (Name, Size, Middle, this.svg) = (name, size, new(0, 0, size.X, size.Y), svg);

    public string Name { get; }

    public Vector2 Size { get; }

    /// <summary>
    /// What stretches when the picture is sliced, from its lower left corner; the frame around it keeps its size. The drawing says
    /// so with <c>data-frame="24"</c>, or with four widths: left, bottom, right and top.
    /// </summary>
    public Rect Middle { get; }

    /// <summary>The pixels for this magnification, where 1 is the size on a canvas.</summary>
    internal SpriteRaster At(float magnification)
    {
        var needed = Math.Clamp(float.MaxNumber(magnification, 0) / Leeway, Coarsest, Finest);
        rasters.RemoveAll(static raster => raster.IsDisposed);
        foreach (var raster in rasters)
            if (raster.Magnification >= needed && raster.Magnification < 2 * needed)
                return SpriteRasters.Use(raster);

        var isExact = rasters.Count == 0 && Size.X * Size.Y * needed * needed >= Large;
        var made = isExact
            ? Math.Clamp(magnification, Coarsest, Finest)
            : MathF.ScaleB(1, (int)MathF.Ceiling(MathF.Log2(needed)));
        rasters.Add(SpriteRasters.Add(this, made));
        return SpriteRasters.Use(rasters[^1]);
    }

    internal void Drop() => rasters.ForEach(SpriteRasters.Remove);

    /// <summary>The picture on its own, so many pixels wide.</summary>
    internal SKBitmap ToBitmap(int width) => Paint(width / Size.X);

    /// <summary>Runs on any thread.</summary>
    internal SKBitmap Paint(float density)
    {
        using var drawing = Parse(SvgReader.Read);
        var (width, height) = ((int)MathF.Ceiling(Size.X * density), (int)MathF.Ceiling(Size.Y * density));
        var pixels = new SKBitmap(new SKImageInfo(Math.Max(width, 1), Math.Max(height, 1), SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(pixels);
        canvas.Clear();
        canvas.Scale(density);
        canvas.DrawPicture(drawing);
        return pixels;
    }

    T Parse<T>(Func<string, T> read)
    {
        try
        {
            return read(svg());
        }
        catch (Exception exception) when (exception is FormatException or System.Xml.XmlException)
        {
            throw new FormatException($"In the drawing of sprite '{Name}': {exception.Message}", exception);
        }
    }
}
