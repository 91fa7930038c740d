/*
 * Keeps colours as floats that nothing clamps until they leave as bytes: Hex reads text, ToString
 * and ToSkia write through Part, and the arithmetic in between works on the sRGB values as they
 * are.
 */
using System.Globalization;

namespace Cellora.Engine;

/// <summary>A colour in sRGB with straight alpha, each part from 0 to 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(0, 0, 0, 0);

    /// <summary>From "#RRGGBB" or "#RRGGBBAA".</summary>
    public static Color Hex(string text)
    {
        // The # may be missing.
        var digits = text.AsSpan().TrimStart('#');
        if (digits.Length is not (6 or 8) || !uint.TryParse(digits, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var value))
            throw new FormatException($"'{text}' is no colour; write #RRGGBB or #RRGGBBAA.");
        // Six digits mean an opaque colour: 336699 becomes 336699FF.
        if (digits.Length == 6)
            value = value << 8 | 0xFF;
        return new((value >> 24) / 255f, (value >> 16 & 0xFF) / 255f, (value >> 8 & 0xFF) / 255f, (value & 0xFF) / 255f);
    }

    /// <summary>
    /// A part outside 0 to 1 goes beyond the two colours.
    /// </summary>
    public static Color Lerp(Color from, Color to, float part) => new(
        float.Lerp(from.R, to.R, part), float.Lerp(from.G, to.G, part), float.Lerp(from.B, to.B, part), float.Lerp(from.A, to.A, part));

    /// <summary>
    /// Tints, alpha included; White changes nothing.
    /// </summary>
    public static Color operator *(Color left, Color right) => new(left.R * right.R, left.G * right.G, left.B * right.B, left.A * right.A);

    /// <summary>As <see cref="Hex"/> and drawings read it.</summary>
    public override string ToString() => A < 1
        ? $"#{Part(R):X2}{Part(G):X2}{Part(B):X2}{Part(A):X2}"
        : $"#{Part(R):X2}{Part(G):X2}{Part(B):X2}";

    /// <summary>The same colour, this much of its opacity.</summary>
    public Color Fade(float part) => this with { A = A * part };

    internal SkiaSharp.SKColor ToSkia(float opacity = 1) => new(Part(R), Part(G), Part(B), Part(A * opacity));

    /// <summary>
    /// The cast cuts off fractions, so the added half rounds to the nearest: 0.5 gives 127.5 + 0.5
    /// = 128. Clamped first, 1 gives 255.5 and still fits as 255.
    /// </summary>
    static byte Part(float value) => (byte)(Math.Clamp(value, 0, 1) * 255 + 0.5f);
}
