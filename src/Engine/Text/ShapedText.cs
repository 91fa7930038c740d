using System.Globalization;
using HarfBuzzSharp;
using SkiaSharp;
using Buffer = HarfBuzzSharp.Buffer;

namespace Cellora.Engine;

/// <summary>A text turned into glyphs, not cut into lines yet: that is cheap, and a changed width needs nothing else.</summary>
sealed class ShapedText
{
    /// <summary>Of a picture in the text, as part of the font's size.</summary>
    public const float IconHeight = 1.2f;

    /// <summary>After so many empty boxes a text is no text, and nobody looks for the rest of its signs.</summary>
    const int MostBoxes = 8;

    static readonly Buffer buffer = new();

    readonly byte[]? levels;
    readonly float[] widths;
    int boxes;

    public ShapedText(StyledText source, Font font)
    {
        (Source, Font) = (source, font);
        levels = Bidi.Levels(Text);
        widths = new float[Text.Length];
        for (var i = 0; i < source.Styles.Count; i++)
        {
            var end = i + 1 < source.Styles.Count ? source.Styles[i + 1].Start : Text.Length;
            AddStyle(source.Styles[i].Start, end, source.Styles[i].Style);
        }
    }

    public StyledText Source { get; }

    public Font Font { get; }

    public string Text => Source.Text;

    public List<TextRun> Runs { get; } = [];

    /// <summary>For each character; 0 where it is drawn as one with the character before it.</summary>
    public ReadOnlySpan<float> Widths => widths;

    /// <summary>Odd where the text runs to the left; see <see cref="Bidi"/>.</summary>
    public int LevelAt(int character) => levels is null ? 0 : levels[character];

    /// <summary>Cuts one style into runs, wherever the direction or the typeface changes.</summary>
    void AddStyle(int start, int end, TextStyle style)
    {
        if (style.Icon is { } icon)
        {
            AddIcon(start, icon, style);
            return;
        }

        var weight = style.Bold ? Math.Max(Font.Weight, 700) : Font.Weight;
        Typeface? typeface = null;
        for (var i = start; i < end;)
        {
            var length = StringInfo.GetNextTextElementLength(Text.AsSpan(i, end - i));
            var next = typeface;
            if (next is null || boxes < MostBoxes)
            {
                next = Typefaces.For(Text.AsSpan(i, length), weight, out var isFound);
                boxes += isFound ? 0 : 1;
            }
            if (typeface is not null && (next != typeface || LevelAt(i) != LevelAt(start)))
            {
                Shape(start, i, style, typeface);
                start = i;
            }
            typeface = next;
            i += length;
        }
        if (typeface is not null)
            Shape(start, end, style, typeface);
    }

    void Shape(int start, int end, TextStyle style, Typeface typeface)
    {
        var level = LevelAt(start);
        buffer.ClearContents();
        buffer.AddUtf16(Text, start, end - start);
        buffer.Direction = level % 2 == 0 ? Direction.LeftToRight : Direction.RightToLeft;
        buffer.GuessSegmentProperties();
        typeface.Shape(buffer);

        var infos = buffer.GetGlyphInfoSpan();
        var places = buffer.GetGlyphPositionSpan();
        var scale = Font.Size / Typeface.UnitsPerEm;
        var glyphs = new Glyph[infos.Length];
        for (var i = 0; i < glyphs.Length; i++)
        {
            var (character, place) = ((int)infos[i].Cluster, places[i]);
            var advance = Text[character] == '\n' ? 0 : place.XAdvance * scale;
            glyphs[i] = new((ushort)infos[i].Codepoint, character, advance, new(place.XOffset * scale, -place.YOffset * scale));
            widths[character] += advance;
        }
        Runs.Add(new(start, end, style, level, typeface, glyphs));
    }

    void AddIcon(int at, SpriteImage icon, TextStyle style)
    {
        widths[at] = IconHeight * Font.Size * icon.Size.X / icon.Size.Y;
        Runs.Add(new(at, at + 1, style, LevelAt(at), null, [new(0, at, widths[at], default)]));
    }
}
