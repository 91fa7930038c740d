/*
 * Packs many small pictures into one large image, from left to right in rows. TryAdd copies a
 * picture's pixels onto the surface, and Publish then hands the rasters a snapshot of it. Publish
 * has to run before an added raster is drawn, because TryAdd disposes the raster's own image.
 */
using SkiaSharp;

namespace Cellora.Engine;

/// <summary>One sheet of pictures, filled in rows.</summary>
sealed class SpriteSheet(int side, int gap) : IDisposable
{
    readonly SKSurface surface = SKSurface.Create(new SKImageInfo(side, side, SKColorType.Rgba8888, SKAlphaType.Premul));
    readonly List<SpriteRaster> rasters = [];
    SKImage? image;
    SKPointI next;
    int rowHeight;
    bool changed;

    public bool TryAdd(SpriteRaster raster)
    {
        var (width, height) = (raster.Image.Width, raster.Image.Height);
        // With a side of 100 and a gap of 2, a 60 by 20 picture lies at (0, 0); one 50 wide would
        // end at 112, so it starts a row at (0, 22).
        var corner = next.X + width <= side ? next : new(0, next.Y + rowHeight + gap);
        if (corner.Y + height > side)
            return false;

        if (corner.Y > next.Y)
            rowHeight = 0;
        next = new(corner.X + width + gap, corner.Y);
        rowHeight = Math.Max(rowHeight, height);
        surface.Canvas.DrawImage(raster.Image, corner.X, corner.Y, SKSamplingOptions.Default);
        raster.Image.Dispose();
        raster.Corner = corner;
        rasters.Add(raster);
        return changed = true;
    }

    /// <summary>Gives all pictures here the sheet with the newcomers.</summary>
    public void Publish()
    {
        if (!changed)
            return;

        changed = false;
        image?.Dispose();
        image = surface.Snapshot();
        // Older rasters need the new image too, since theirs was just disposed.
        foreach (var raster in rasters)
            raster.Image = image;
    }

    public void Dispose()
    {
        image?.Dispose();
        surface.Dispose();
    }
}
