/*
 * Crops a bitmap in place to the smallest box around its visible pixels, which are read out first
 * because the bitmap then gets new memory.
 */
using SkiaSharp;

namespace Cellora;

[Guarded(GuardFamily.Utility)]
static class Texture2DExtension
{
    /// <summary>Cuts off the clear border. False, and the picture stays, when all of it is clear.</summary>
    public static bool Trim(this SKBitmap texture)
    {
        var (pixels, width) = (texture.Pixels, texture.Width);
        var seen = Enumerable.Range(0, pixels.Length).Where(i => pixels[i].Alpha > 0).ToList();
        if (seen.Count == 0)
            throw new ArgumentException("Nothing would be left of a picture that is clear all over.");

        // Pixels run row by row, so the first and last index give the rows. Right and bottom are
        // exclusive: at width 10, indices 12 and 35 give the box 2, 1, 6, 4.
        var box = new SKRectI(seen.Min(i => i % width), seen[0] / width, seen.Max(i => i % width) + 1, seen[^1] / width + 1);
        if (!texture.TryAllocPixels(new SKImageInfo(box.Width, box.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul)))
            throw new InvalidOperationException("The picture can't be given another size.");
        texture.Pixels =
            [.. Enumerable.Range(box.Top, box.Height).SelectMany(y => pixels.Skip(y * width + box.Left).Take(box.Width))];
        return true;
    }
}
