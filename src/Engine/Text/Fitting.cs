using System.Numerics;

namespace Cellora.Engine;

/// <summary>What becomes of a text in its rectangle: the lines that are drawn, and how much smaller than their font.</summary>
sealed record Fitting(TextLayout Layout, float Scale)
{
    const float Smallest = 0.5f, Step = 0.05f, Tolerance = 0.01f;

    public Vector2 Size => Layout.Size * Scale;

    /// <param name="layout">The lines at full size.</param>
    /// <param name="box">A side without a size leaves the text free.</param>
    /// <param name="fit">What a text does that is too long.</param>
    public static Fitting Of(TextLayout layout, Vector2 box, Fit fit)
    {
        var free = new Vector2(box.X > 0 ? box.X : float.PositiveInfinity, box.Y > 0 ? box.Y : float.PositiveInfinity);
        var whole = new Fitting(layout, 1);
        if (fit == Fit.Overflow || whole.IsIn(free))
            return whole;
        return fit == Fit.Shrink ? Shrink(layout, free) : Shorten(layout, free);
    }

    /// <summary>One line may always be higher than its box: nothing is cut off there.</summary>
    bool IsIn(Vector2 box) => Size.X <= box.X + Tolerance && (Layout.Lines.Count == 1 || Size.Y <= box.Y);

    static Fitting Shrink(TextLayout layout, Vector2 box)
    {
        if (!float.IsFinite(layout.Room))
        {
            var height = layout.Lines.Count == 1 ? 1 : box.Y / layout.Size.Y;
            return new(layout, Math.Max(Smallest, Math.Min(box.X / layout.Size.X, height)));
        }

        var fitting = new Fitting(layout, 1); // smaller letters break at other places, so try
        for (var scale = 1 - Step; scale >= Smallest && !fitting.IsIn(box); scale -= Step)
            fitting = new(new(layout.Text, box.X / scale), scale);
        return fitting;
    }

    static Fitting Shorten(TextLayout layout, Vector2 box)
    {
        var text = layout.Text;
        var shown = Math.Clamp((int)(box.Y / text.Font.LineHeight), 1, layout.Lines.Count);
        var tooWide = layout.Lines.FindIndex(line => layout.WidthOf(line) > box.X);
        var line = layout.Lines[tooWide >= 0 && tooWide < shown ? tooWide : shown - 1];

        var (end, width) = (line.End, layout.WidthOf(line) + new ShapedText(StyledText.Plain("…"), text.Font).Widths[0]);
        while (true)
        {
            while (end > line.Start && width > box.X)
                width -= text.Widths[--end];
            var cut = new TextLayout(new(text.Source.Shorten(end), text.Font), layout.Room);
            if (end == line.Start || (cut.Size.X <= box.X + Tolerance && cut.Lines.Count <= shown))
                return new(cut, 1);
            width = Math.Max(cut.Size.X, MathF.BitIncrement(box.X)); // some letters are wider at the end of a word
        }
    }
}
