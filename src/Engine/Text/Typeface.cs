using System.Text;
using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Cellora.Engine;

/// <summary>One font file, opened both for shaping and for drawing.</summary>
sealed class Typeface
{
    readonly HarfBuzzSharp.Font shaping;
    readonly SKFont drawing;

    public Typeface(SKTypeface file, int weight)
    {
        using var blob = file.OpenStream(out var number).ToHarfBuzzBlob();
        using var face = new Face(blob, number);
        shaping = new(face);
        shaping.SetFunctionsOpenType();
        shaping.SetScale(UnitsPerEm, UnitsPerEm);
        drawing = new(file)
        {
            Subpixel = true,
            Hinting = SKFontHinting.None,
            Embolden = weight >= 600 && file.FontWeight < 600, // a system font may have no bold letters of its own
        };
    }

    /// <summary>The measure of everything that HarfBuzz answers: this many make up the size of the font.</summary>
    public const int UnitsPerEm = 2048;

    public bool Has(Rune rune) => shaping.TryGetNominalGlyph(rune.Value, out _);

    public void Shape(HarfBuzzSharp.Buffer text) => shaping.Shape(text);

    /// <summary>Skia copies what it is given, so one object serves all sizes.</summary>
    public SKFont At(float size)
    {
        drawing.Size = size;
        return drawing;
    }
}
