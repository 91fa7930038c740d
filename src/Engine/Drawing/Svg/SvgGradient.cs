using SkiaSharp;

namespace Cellora.Engine;

/// <summary>A run of colours along a line, or outwards from a point when it has a radius.</summary>
sealed record SvgGradient(SKPoint Start, SKPoint End, float Radius, bool InBounds, SKMatrix Transform)
{
    public List<SKColor> Colors { get; } = [];

    public List<float> Offsets { get; } = [];

    public SKShader ToShader(SKRect bounds)
    {
        var matrix = Transform;
        if (InBounds)
            matrix = new SKMatrix(bounds.Width, 0, bounds.Left, 0, bounds.Height, bounds.Top, 0, 0, 1).PreConcat(Transform);
        return Radius > 0
            ? SKShader.CreateRadialGradient(Start, Radius, [.. Colors], [.. Offsets], SKShaderTileMode.Clamp, matrix)
            : SKShader.CreateLinearGradient(Start, End, [.. Colors], [.. Offsets], SKShaderTileMode.Clamp, matrix);
    }
}
