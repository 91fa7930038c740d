using System.Numerics;
using SkiaSharp;

namespace Cellora.Core;

/// <summary>Makes and changes pictures in memory.</summary>
[Guarded(GuardFamily.Utility)]
static class JxTool
{
    public static SKBitmap CreateDummyTexture(int width, int height, SKColor color)
    {
        var texture = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        texture.Erase(color);
        return texture;
    }

    /// <summary>Fills the picture with a grid of others, row by row from the upper left, each fitted to its cell.</summary>
    public static void MergeTexture2D(this SKBitmap target, IEnumerable<SKBitmap> textures, int xCount, int yCount)
    {
        var (width, height) = (target.Width / xCount, target.Height / yCount);
        var pixels = new SKColor[target.Width * target.Height];
        var top = target.Height - height * yCount; // what the cells leave over stays empty at the upper edge
        foreach (var (cell, texture) in textures.Index())
        {
            var corner = (top + cell / xCount * height) * target.Width + cell % xCount * width;
            var source = texture.Pixels;
            for (var y = 0; y < height; y++)
            {
                var row = SourceRow(y, height, texture.Height) * texture.Width;
                for (var x = 0; x < width; x++)
                    pixels[corner + y * target.Width + x] = source[row + x * texture.Width / width];
            }
        }
        target.Pixels = pixels;
    }

    public static void ConvertToNonTransparent(this SKBitmap target) =>
        target.Pixels = Array.ConvertAll(target.Pixels, pixel => pixel.WithAlpha(255));

    public static Vector2 GetScreenPixelSize() => Screen.Size;

    /// <summary>From 0xAARRGGBB.</summary>
    public static SKColor UIntToColor(uint color) => color;

    public static uint ColorToUInt(SKColor color) => (uint)color;

    /// <summary>Rows are dropped or repeated from the bottom up.</summary>
    static int SourceRow(int row, int rows, int sourceRows) => sourceRows - 1 - (rows - 1 - row) * sourceRows / rows;
}
