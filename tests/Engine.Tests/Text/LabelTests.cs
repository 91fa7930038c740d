/*
 * Checks how labels measure, align, shrink, shorten and draw their text, how links are found in
 * it, and which typeface a text gets. Sizes are read straight from a new or changed label, without
 * a frame in between. Expected values are mostly relative, to a line's height or to the label's
 * own box, so they don't hang on the exact widths of a font.
 */
using System.Numerics;
using SkiaSharp;

namespace Cellora.Engine.Tests;

public sealed class LabelTests : EngineTest
{
    static readonly Font body = new(20, 500);

    [Fact]
    public void The_preferred_size_is_right_in_the_same_call()
    {
        var label = new Label("coins", body) { Wraps = true, Width = 200 };
        var line = label.PreferredSize;
        Assert.Equal(body.LineHeight, line.Y);

        // Text, Width and Font are changed in turn, and each change must show in the very next
        // reading. Four times the words need two lines at a width of 200, and one again at 2000.
        label.Text = "coins and coins and coins and coins";
        Assert.Equal(2 * line.Y, label.PreferredSize.Y);
        Assert.InRange(label.PreferredSize.X, line.X, 200);

        label.Width = 2000;
        Assert.Equal(line.Y, label.PreferredSize.Y);

        // Size 40 is twice the 20 of the body font, so a single line is twice as high.
        label.Font = body with { Size = 40 };
        Assert.Equal(2 * line.Y, label.PreferredSize.Y);
    }

    /// <summary>
    /// The numbers are fractions of the rectangle, with y counted upwards: TopLeft is (0, 1),
    /// Bottom is (0.5, 0).
    /// </summary>
    [Theory]
    [InlineData(Align.TopLeft, 0, 1)]
    [InlineData(Align.Center, 0.5f, 0.5f)]
    [InlineData(Align.Right, 1, 0.5f)]
    [InlineData(Align.Bottom, 0.5f, 0)]
    public void A_text_stands_at_its_side_of_the_rectangle(Align align, float x, float y)
    {
        var label = new Label("Level 12", body) { Align = align, Size = new(300, 100) };
        var (text, box) = (label.Bounds, label.Rect);
        // The same fraction of text and box must fall on the same point. With x = 1 the right
        // edges meet, with 0.5 the middles.
        Assert.Equal(box.X + x * box.Width, text.X + x * text.Width, 3);
        Assert.Equal(box.Y + y * box.Height, text.Y + y * text.Height, 3);
    }

    [Theory]
    [InlineData(Fit.Shrink, false)]
    [InlineData(Fit.Shrink, true)]
    [InlineData(Fit.Shorten, false)]
    [InlineData(Fit.Shorten, true)]
    public void A_text_that_must_fit_stays_inside(Fit fit, bool wraps)
    {
        var box = new Vector2(wraps ? 110 : 190, 50);
        var label = new Label("The quick brown fox jumps high", body) { Fit = fit, Wraps = wraps, Size = box };
        // Makes sure that the text really is too large, or the checks below would prove nothing.
        Assert.True(label.PreferredSize.X > label.Width || label.PreferredSize.Y > label.Height);
        // The lower bound catches a text that is shrunk or cut far more than needed; the 0.02
        // allows for rounding.
        Assert.InRange(label.Bounds.Width, label.Width * 0.7f, label.Width + 0.02f);
        Assert.InRange(label.Bounds.Height, 1, label.Height);
    }

    [Fact]
    public void Wherever_a_text_with_tags_is_cut_its_rest_fits()
    {
        Sprites.AddSvg("wide", "<svg xmlns='http://www.w3.org/2000/svg' width='90' height='30'><rect width='90' height='30'/></svg>");
        var label = new Label("240  <b>coins</b> <sprite=wide> <color=red>more</color>", body) { Markup = true, Fit = Fit.Shorten };
        // The width grows by one unit until the whole text fits, so the cut wanders through the
        // words, the tags and the wide picture. At least 10 units must remain visible.
        for (label.Width = 30; label.Width < label.PreferredSize.X; label.Width++)
            Assert.InRange(label.Bounds.Width, 10, label.Width + 0.02f);
    }

    [Theory]
    [InlineData("مرحبا بالعالم وسلام على الجميع في كل مكان")] // its letters are wider at the end of a word
    [InlineData("שלום Hexagon 123, مرحبا بالعالم")]
    [InlineData("สวัสดีทุกคน ยินดีที่ได้รู้จัก हिन्दी में नमस्ते")]
    [InlineData("👩‍👩‍👧👍🏽🇰🇷 e\u0301e\u0301 office AVAVAV To. 👩‍👩‍👧👍🏽🇰🇷")]
    public void Wherever_a_text_of_any_script_is_cut_its_rest_fits(string text)
    {
        // Once as a single line and once wrapped in a height of three lines, as the cut then falls
        // in the last line that fits.
        foreach (var lines in new[] { 1, 3 })
        {
            var label = new Label(text, body) { Fit = Fit.Shorten, Wraps = lines > 1, Height = lines * body.LineHeight };
            // Small steps bring the cut into joined letters, combined accents and emoji made of
            // several characters, where the width of a part can't be had by adding up single
            // characters.
            for (label.Width = 60; label.Width < 400; label.Width++)
            {
                Assert.InRange(label.Bounds.Width, 1, label.Width + 0.02f);
                Assert.InRange(label.Bounds.Height, 1, label.Height + 0.02f);
            }
        }
    }

    [Fact]
    public void A_link_is_found_by_its_place_on_the_screen()
    {
        var label = new Label("<link=terms>Terms</link> and <link=privacy>privacy</link>", body) { Markup = true };
        var canvas = Scenes.Add(new Canvas());
        canvas.Add(label);
        Screen.Resize(1280, 1920);

        // A text w units wide covers 2w pixels, so from the middle of the screen at 640 it reaches
        // w pixels to either side. The points below lie 10 pixels inside its ends.
        var half = label.PreferredSize.X; // a canvas unit is two pixels
        Assert.Equal("terms", label.LinkAt(new(640 - half + 10, 960)));
        Assert.Equal("privacy", label.LinkAt(new(640 + half - 10, 960)));
        // Same x as the first link, but 140 pixels off the middle line and so outside the text.
        Assert.Null(label.LinkAt(new(640 - half + 10, 1100)));
    }

    [Fact]
    public void A_character_without_a_font_is_named_once()
    {
        var lines = new List<string>();
        Log.Written += (_, line) => lines.Add(line);
        // Three labels with the same character give one line in the log. The character still takes
        // up room, so the text is wider than "a" alone.
        for (var i = 0; i < 3; i++)
            Assert.True(new Label("a\U0010FFFD", body).PreferredSize.X > new Label("a", body).PreferredSize.X);
        Assert.Contains("U+10FFFD", Assert.Single(lines), StringComparison.Ordinal);
    }

    [Fact]
    public void Drawing_an_unchanged_text_allocates_nothing()
    {
        using var surface = SKSurface.Create(new SKImageInfo(64, 64));
        var painter = new Painter();
        painter.Canvas.Use(surface.Canvas);
        var label = new Label("<b>1</b> 240", body) { Markup = true, Wraps = true, Fit = Fit.Shrink, Size = new(60, 20) };
        // The first drawing may lay out the text and fill caches; only the repetitions are
        // measured.
        label.Draw(painter);

        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++)
            label.Draw(painter);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    /// <summary>Each search takes so long that thousands would stop the game for seconds.</summary>
    [Fact]
    public void However_many_signs_have_no_picture_only_a_few_are_searched_for_in_a_frame()
    {
        // Begins a new frame, and none passes until the check, so all the labels share one frame.
        Step();
        foreach (var first in new[] { 0x17000, 0x50000 }) // an old script that few have a font for, and signs that don't exist
            for (var line = 0; line < 100; line++)
                _ = new Label(string.Concat(Enumerable.Range(first + 10 * line, 10).Select(char.ConvertFromUtf32)), body).PreferredSize;

        Assert.InRange(Typefaces.Searches, 0, 20);
    }

    /// <summary>
    /// U+FE0F after a character asks for the coloured picture, U+FE0E for the plain letter. A digit
    /// can also begin an emoji, but alone it has to stay in the text font.
    /// </summary>
    [Theory]
    [InlineData("\u2764\uFE0F", true)]
    [InlineData("\u2764", true)]
    [InlineData("\u2764\uFE0E", false)]
    [InlineData("1", false)]
    public void The_heart_comes_from_the_font_with_colours_unless_it_is_meant_as_a_letter(string text, bool isColoured)
    {
        // The unicorn exists only as an emoji, so its typeface serves as the coloured one. If "a"
        // gets the same, there is none to compare with.
        var coloured = Typefaces.For("🦄", 400);
        Assert.SkipWhen(coloured == Typefaces.For("a", 400), "This system has no font with emoji.");
        Assert.Equal(isColoured, Typefaces.For(text, 400) == coloured);
    }
}
