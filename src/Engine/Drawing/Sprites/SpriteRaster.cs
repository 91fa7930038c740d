using System.Numerics;
using SkiaSharp;

namespace Cellora.Engine;

/// <summary>The pixels of a picture at one size. Whichever thread comes first paints them.</summary>
sealed class SpriteRaster(SpriteImage picture, float magnification) : IDisposable
{
    readonly Lock gate = new();
    SKImage? image;
    bool isAsked;

    /// <summary>1 is the size on a canvas.</summary>
    public float Magnification => magnification;

    /// <summary>Pixels for one canvas unit.</summary>
    public float Density { get; } = magnification * Screen.Scale;

    public long Bytes { get; } = BytesOf(picture.Size * magnification * Screen.Scale);

    /// <summary>In the count of <see cref="SpriteRasters"/>.</summary>
    public long LastUse { get; set; }

    public bool IsDisposed { get; private set; }

    /// <summary>Where a graphics card draws them, the pixels move there: no copy stays in memory.</summary>
    public SKImage ImageFor(GRContext? card)
    {
        isAsked = true;
        lock (gate)
        {
            if (card is null && image is { IsTextureBacked: true })
                Replace(null); // a photo is taken
            image ??= Paint();
            if (card is not null && !image.IsTextureBacked && image.ToTextureImage(card) is { } texture)
                Replace(texture);
            return image;
        }
    }

    /// <summary>A part of the picture, given in canvas units from its upper left corner.</summary>
    public SKRect Part(float left, float top, float right, float bottom) =>
        new(left * Density, top * Density, right * Density, bottom * Density);

    public void PaintAhead()
    {
        if (isAsked)
            return;
        isAsked = true;
        ThreadPool.UnsafeQueueUserWorkItem(static raster => raster.TryPaint(), this, preferLocal: false);
    }

    public void Dispose()
    {
        lock (gate)
        {
            Replace(null);
            IsDisposed = true;
        }
    }

    static long BytesOf(Vector2 pixels) => 4 * (long)(pixels.X * pixels.Y);

    void Replace(SKImage? next)
    {
        image?.Dispose();
        image = next;
    }

    void TryPaint()
    {
        try
        {
            lock (gate)
                if (!IsDisposed)
                    image ??= Paint();
        }
        catch (Exception)
        {
            // The main thread meets the same failure when it draws, and can name the graphic.
        }
    }

    SKImage Paint()
    {
        using var pixels = picture.Paint(Density);
        pixels.SetImmutable(); // the image shares them instead of copying
        return SKImage.FromBitmap(pixels);
    }
}
