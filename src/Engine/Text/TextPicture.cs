using System.Numerics;
using SkiaSharp;

namespace Cellora.Engine;

/// <summary>A text as it is drawn in every frame until it changes. Its origin is the upper left corner.</summary>
/// <remarks>Its native parts are small, and a cloned label shares them, so they are left to the garbage collector.</remarks>
sealed class TextPicture
{
    /// <summary>Of the line under a link, as a part of the letters' size.</summary>
    const float Underline = 1 / 14f;

    readonly Font font;
    readonly int? only;
    readonly List<(SKTextBlob Letters, Color? Color)> parts = [];
    readonly List<(SpriteImage Icon, Rect Area)> icons = [];
    readonly List<(string Id, Rect Area, Color? Color)> links = [];

    /// <param name="layout">The lines.</param>
    /// <param name="side">Where lines stand that are shorter than others: 0 is left, 1 right.</param>
    /// <param name="only">Leaves out all characters but this one.</param>
    public TextPicture(TextLayout layout, float side, int? only = null)
    {
        (font, this.only) = (layout.Text.Font, only);
        using var letters = new SKTextBlobBuilder();
        Color? color = null;
        var runs = new List<TextRun>();
        for (var i = 0; i < layout.Lines.Count; i++)
        {
            var line = layout.Lines[i];
            runs.Clear();
            runs.AddRange(layout.Text.Runs.Where(run => run.Start < line.End && run.End > line.Start));
            Bidi.Reorder(runs, run => run.Level);

            var x = (layout.Size.X - layout.WidthOf(line)) * side;
            foreach (var run in runs)
            {
                if (run.Style.Color != color)
                    Finish(letters, color);
                color = run.Style.Color;
                x += Add(letters, run, line, x, i * font.LineHeight);
            }
        }
        Finish(letters, color);
    }

    /// <summary>Of the one character that it shows; empty when it shows all.</summary>
    public Rect Area { get; private set; }

    /// <summary>Parts without a colour of their own get this one.</summary>
    public void Draw(Painter painter, Color color)
    {
        if (font.Outline == 0)
            DrawLetters(painter, color);
        else if (color.A * painter.Opacity == 1)
            DrawOutlined(painter, color);
        else
            DrawFaded(painter, color);
    }

    public string? LinkAt(Vector2 point) => links.Find(link => link.Area.Contains(point)).Id;

    void DrawLetters(Painter painter, Color color)
    {
        foreach (var (letters, own) in parts)
            painter.Text(letters, default, painter.Fill(own?.Fade(color.A) ?? color));
        foreach (var (icon, area) in icons)
            painter.Picture(icon, area, Color.White.Fade(color.A));
        foreach (var (_, area, own) in links)
            painter.Canvas.DrawRect(area.X, area.Y, area.Width, font.Size * Underline, painter.Fill(own?.Fade(color.A) ?? color));
    }

    void DrawOutlined(Painter painter, Color color)
    {
        foreach (var (letters, _) in parts)
            painter.Text(letters, default, painter.Stroke(font.OutlineColor, font.Outline * 2));
        DrawLetters(painter, color);
    }

    /// <summary>Fades letters and outline as one picture, or the outline would shine through the letters.</summary>
    void DrawFaded(Painter painter, Color color)
    {
        var opacity = painter.Opacity;
        painter.Canvas.SaveLayer(painter.Fill(Color.White.Fade(color.A)));
        painter.Opacity = 1;
        DrawOutlined(painter, color with { A = 1 });
        painter.Opacity = opacity;
        painter.Canvas.Restore();
    }

    /// <summary>Adds what one line shows of a run, and tells how wide that is.</summary>
    float Add(SKTextBlobBuilder letters, TextRun run, LineRange line, float left, float top)
    {
        var glyphs = run.Glyphs.AsSpan();
        if (run.Start < line.Start || run.End > line.End)
            glyphs = Array.FindAll(run.Glyphs, glyph => glyph.Character >= line.Start && glyph.Character < line.End);

        if (only is not { } character)
            return Add(letters, run, glyphs, left, top);
        var (first, end) = (0, 0);
        for (var i = 0; i < glyphs.Length; i++)
            if (glyphs[i].Character == character)
                (first, end) = (end == 0 ? i : first, i + 1);
        var start = left + WidthOf(glyphs[..first]);
        if (end > 0)
            Area = new(start, -top - font.LineHeight, Add(letters, run, glyphs[first..end], start, top), font.LineHeight);
        return WidthOf(glyphs);
    }

    static float WidthOf(ReadOnlySpan<Glyph> glyphs)
    {
        var width = 0f;
        foreach (var glyph in glyphs)
            width += glyph.Advance;
        return width;
    }

    float Add(SKTextBlobBuilder letters, TextRun run, ReadOnlySpan<Glyph> glyphs, float left, float top)
    {
        var x = left;
        var places = new SKPoint[glyphs.Length];
        var numbers = new ushort[glyphs.Length];
        for (var i = 0; i < glyphs.Length; i++)
        {
            var glyph = glyphs[i];
            numbers[i] = glyph.Number;
            places[i] = new(x + glyph.Shift.X, top + font.Size * Typefaces.Ascent + glyph.Shift.Y);
            x += glyph.Advance;
        }

        var width = x - left;
        if (run.Style.Icon is { } icon)
            icons.Add((icon, Rect.Around(new(left + width / 2, -top - font.LineHeight / 2), icon.Size * (width / icon.Size.X))));
        else
            letters.AddPositionedRun(numbers, run.Typeface!.At(font.Size), places);
        if (run.Style.Link is { } link)
            links.Add((link, new(left, -top - font.LineHeight, width, font.LineHeight), run.Style.Color));
        return width;
    }

    void Finish(SKTextBlobBuilder letters, Color? color)
    {
        if (letters.Build() is { } blob)
            parts.Add((blob, color));
    }
}
