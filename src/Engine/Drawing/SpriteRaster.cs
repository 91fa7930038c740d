using SkiaSharp;

namespace Cellora.Engine;

/// <summary>The pixels of a picture at one size: at first on their own, later on a sheet with others.</summary>
sealed class SpriteRaster(SKImage image, float density)
{
    public SKImage Image { get; set; } = image;

    /// <summary>Where the picture lies in <see cref="Image"/>.</summary>
    public SKPointI Corner { get; set; }

    /// <summary>Pixels for one canvas unit.</summary>
    public float Density { get; } = density;

    /// <summary>A part of the picture, given in canvas units from its upper left corner.</summary>
    public SKRect Part(float left, float top, float right, float bottom) =>
        new(Corner.X + left * Density, Corner.Y + top * Density, Corner.X + right * Density, Corner.Y + bottom * Density);
}
