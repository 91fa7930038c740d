using System.Globalization;
using SkiaSharp;

namespace Cellora.Engine;

/// <summary>Reads what stands in the attributes of a drawing.</summary>
static class SvgValues
{
    static readonly char[] gaps = [' ', ',', '\t', '\r', '\n'];

    public static float[] Numbers(string? text) =>
        text is null ? [] : Array.ConvertAll(text.Split(gaps, StringSplitOptions.RemoveEmptyEntries), Number);

    /// <summary>A length in pixels, or a part of one when it ends with "%".</summary>
    public static float Number(string text) => text.EndsWith('%')
        ? float.Parse(text.AsSpan()[..^1], CultureInfo.InvariantCulture) / 100
        : float.Parse(text.Replace("px", ""), CultureInfo.InvariantCulture);

    /// <summary>
    /// "#RGB", "#RRGGBB", "#RRGGBBAA", "rgb(r, g, b)", a name such as "white", or one of the game's: "var(--Cream)".
    /// </summary>
    public static SKColor Colour(string text)
    {
        if (text is ['#', var r, var g, var b])
            text = $"#{r}{r}{g}{g}{b}{b}";
        if (text.StartsWith('#'))
            return Color.Hex(text).ToSkia();
        if (text.StartsWith("var(--", StringComparison.Ordinal))
            return Sprites.FindColor(text[6..^1]).ToSkia();
        if (text.StartsWith("rgb(", StringComparison.Ordinal) && Numbers(text[4..^1]) is [var red, var green, var blue])
            return new((byte)red, (byte)green, (byte)blue);

        var known = System.Drawing.Color.FromName(text);
        return known.IsKnownColor ? new(known.R, known.G, known.B, known.A) : throw new FormatException($"'{text}' is no colour");
    }

    /// <summary>Moves, turns and scales, one after the other: "translate(4 8) rotate(30)".</summary>
    public static SKMatrix Transform(string? text)
    {
        var all = SKMatrix.Identity;
        foreach (var step in (text ?? "").Split(')', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            var open = step.IndexOf('(');
            all = all.PreConcat(Step(step[..open].Trim(gaps), Numbers(step[(open + 1)..])));
        }
        return all;
    }

    static SKMatrix Step(string name, float[] n) => (name, n) switch
    {
        ("translate", [var x]) => SKMatrix.CreateTranslation(x, 0),
        ("translate", [var x, var y]) => SKMatrix.CreateTranslation(x, y),
        ("scale", [var both]) => SKMatrix.CreateScale(both, both),
        ("scale", [var x, var y]) => SKMatrix.CreateScale(x, y),
        ("rotate", [var angle]) => SKMatrix.CreateRotationDegrees(angle),
        ("rotate", [var angle, var x, var y]) => SKMatrix.CreateRotationDegrees(angle, x, y),
        ("matrix", [var a, var b, var c, var d, var e, var f]) => new(a, c, e, b, d, f, 0, 0, 1),
        _ => throw new FormatException($"the transformation '{name}' with {n.Length} numbers is not known"),
    };
}
