using SkiaSharp;

namespace Cellora.Engine;

/// <summary>A picture of what the cameras see, taken without a window: for the gallery and for tests.</summary>
public sealed class Photo : IDisposable
{
    readonly SKBitmap pixels;

    Photo(SKBitmap pixels) => this.pixels = pixels;

    public int Width => pixels.Width;

    public int Height => pixels.Height;

    /// <summary>Takes a picture of the screen as it is now; <see cref="Screen.Resize"/> gives it another size before.</summary>
    public static Photo Take()
    {
        var pixels = new SKBitmap(new SKImageInfo(Screen.Width, Screen.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(pixels);
        Sprites.FollowScale(atOnce: true);
        Renderer.Draw(canvas);
        return new(pixels);
    }

    /// <summary>The colour of a pixel, counted from the lower left corner like everything on the screen.</summary>
    public Color this[int x, int y]
    {
        get
        {
            var color = pixels.GetPixel(x, Height - 1 - y);
            return new(color.Red / 255f, color.Green / 255f, color.Blue / 255f, color.Alpha / 255f);
        }
    }

    public byte[] ToPng()
    {
        using var data = pixels.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    public void Save(string file) => File.WriteAllBytes(file, ToPng());

    public void Dispose() => pixels.Dispose();
}
