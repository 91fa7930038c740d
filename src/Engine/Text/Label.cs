using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace Cellora.Engine;

/// <summary>
/// A text, in an interface or in the world. Its size is right in the same call that changed it. Glyphs and lines are worked out
/// when somebody asks for them, and kept until something changes.
/// </summary>
/// <remarks>
/// In the world itself the font's size counts world units; scaled by 1 / <see cref="Screen.UnitsPerWorld"/> it looks as it does
/// on a canvas.
/// </remarks>
public partial class Label(string text, Font font) : Element
{
    string text = text;
    Font font = font;
    Align align = Align.Center;
    Fit fit;
    bool wraps;
    bool markup;
    IReadOnlyList<string> icons = [];

    // Each one is made from the one before it, when it is asked for.
    ShapedText? shaped;
    TextLayout? layout;
    Fitting? fitting;
    Vector2 fittedTo;
    TextPicture? picture;

    [AllowNull]
    public string Text
    {
        get => text;
        set => Change(ref text, value ?? "");
    }

    public Font Font
    {
        get => font;
        set => Change(ref font, value);
    }

    public Align Align
    {
        get => align;
        set => Change(ref align, value);
    }

    /// <summary>Breaks lines at the width of the rectangle, if it has one.</summary>
    public bool Wraps
    {
        get => wraps;
        set => Change(ref wraps, value);
    }

    /// <summary>What happens when the rectangle is too small for the text.</summary>
    public Fit Fit
    {
        get => fit;
        set => Change(ref fit, value);
    }

    /// <summary>
    /// Obeys the tags &lt;b&gt;, &lt;color=#RRGGBB&gt; (or a colour's name), &lt;sprite=NAME&gt; and &lt;link=ID&gt;.
    /// Off for texts of other players; one that goes into a text with tags is escaped first.
    /// </summary>
    public bool Markup
    {
        get => markup;
        set => Change(ref markup, value);
    }

    /// <summary>Names of the sprites that &lt;sprite=0&gt;, &lt;sprite=1&gt; and so on show.</summary>
    public IReadOnlyList<string> Icons
    {
        get => icons;
        set => Change(ref icons, value);
    }

    /// <summary>What the whole text needs; one that wraps, at its present width.</summary>
    public override Vector2 PreferredSize => Layout.Size;

    /// <summary>The text itself, which may be smaller or larger than its rectangle.</summary>
    public override Rect Bounds => Shown.Grow(font.Outline);

    protected internal override bool Spreads => wraps;

    internal override bool Yields => wraps || fit != Fit.Overflow;

    Rect Shown
    {
        get
        {
            var (box, size) = (Rect, Fitting.Size);
            var min = box.Min + (box.Size - size) * Side;
            return new(min.X, min.Y, size.X, size.Y);
        }
    }

    /// <summary>0 is left and below, 1 right and above.</summary>
    Vector2 Side => new((int)align % 3 / 2f, 1 - (int)align / 3 / 2f);

    TextLayout Layout
    {
        get
        {
            var room = wraps && Width > 0 ? Width : float.PositiveInfinity;
            if (layout?.Room != room)
                (layout, fitting) = (new(shaped ??= Shape(), room), null);
            return layout;
        }
    }

    Fitting Fitting
    {
        get
        {
            var lines = Layout;
            if (fitting is not null && fittedTo == Size)
                return fitting;

            var before = fitting;
            (fitting, fittedTo) = (Fitting.Of(lines, Size, fit), Size);
            if (fitting != before)
                picture = null;
            return fitting;
        }
    }

    TextPicture Picture
    {
        get
        {
            var lines = Fitting.Layout;
            return picture ??= new(lines, Side.X);
        }
    }

    /// <summary>Makes other players' words safe for a text with tags: they show as they were written.</summary>
    public static string Escape(string text) => Tags.Escape(text);

    /// <summary>The link at a place on the screen, in pixels from its lower left corner.</summary>
    public string? LinkAt(Vector2 screenPoint)
    {
        var shown = Shown;
        return Picture.LinkAt((FromScreen(screenPoint) - new Vector2(shown.Left, shown.Top)) / Fitting.Scale);
    }

    protected internal override void Draw(Painter painter)
    {
        if (Bend is not null)
        {
            DrawBent(painter);
            return;
        }
        var (shown, picture, scale) = (Shown, Picture, Fitting.Scale);
        painter.Canvas.Save();
        painter.Canvas.Translate(shown.Left, shown.Top);
        painter.Canvas.Scale(scale);
        picture.Draw(painter, Color);
        painter.Canvas.Restore();
    }

    ShapedText Shape()
    {
        var clean = text.ReplaceLineEndings("\n").Replace('\t', ' '); // fonts have no picture for them
        return new(markup ? Tags.Read(clean, icons) : StyledText.Plain(clean), font);
    }

    void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        (shaped, layout, fitting, picture) = (null, null, null, null);
        Parent?.OnChildrenChanged();
    }
}
