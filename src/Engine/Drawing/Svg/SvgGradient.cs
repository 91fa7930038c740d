/*
 * Builds the shader that SvgReader.Prepare sets on a paint. SvgReader.FindGradient has already
 * filled in what the tag inherits, so attributes and stops are read from this tag alone.
 * Coordinates are in the drawing's units or fractions of the shape's bounds, and the matrix
 * carries that difference.
 */
using SkiaSharp;

namespace Cellora.Engine;

/// <summary>A run of colours along a line, or outwards from a point.</summary>
static class SvgGradient
{
    /// <param name="tag">The gradient.</param>
    /// <param name="bounds">Of the shape that it paints.</param>
    /// <param name="view">Of the drawing.</param>
    public static SKShader ToShader(SvgTag tag, SKRect bounds, SKSize view)
    {
        var matrix = SvgValues.Transform(tag["gradientTransform"]);
        if (tag["gradientUnits"] != "userSpaceOnUse")
        {
            // Maps the unit square onto the shape; the gradient's own transform acts first, inside
            // that square. With Left 10 and Width 40, x = 0.5 lands on 30.
            matrix = new SKMatrix(bounds.Width, 0, bounds.Left, 0, bounds.Height, bounds.Top, 0, 0, 1).PreConcat(matrix);
            // 100 % is now 1, so "50%" and "0.5" mean the same.
            view = new(1, 1);
        }

        var stops = tag.Children.FindAll(static stop => stop.Name == "stop");
        if (stops.Count == 0)
            throw new FormatException($"the gradient '{tag["id"]}' has no colours");
        SKColor[] colors = [.. stops.Select(ColourOf)];
        float[] offsets = [.. stops.Select(static stop => stop.Length("offset", 1))];

        return tag.Name == "radialGradient"
            ? SKShader.CreateRadialGradient(
                Point("cx", "cy", "50%", "50%"), tag.Length("r", SvgShapes.Diagonal(view), "50%"),
                colors, offsets, SKShaderTileMode.Clamp, matrix)
            : SKShader.CreateLinearGradient(
                Point("x1", "y1", "0", "0"), Point("x2", "y2", "100%", "0"), colors, offsets, SKShaderTileMode.Clamp, matrix);

        SKPoint Point(string x, string y, string usualX, string usualY) =>
            new(tag.Length(x, view.Width, usualX), tag.Length(y, view.Height, usualY));
    }

    static SKColor ColourOf(SvgTag stop)
    {
        var color = SvgValues.Colour(stop["stop-color"] ?? "black");
        return color.WithAlpha((byte)(color.Alpha * stop.Length("stop-opacity", 1, "1")));
    }
}
