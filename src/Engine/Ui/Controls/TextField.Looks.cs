/*
 * Lays out the text, paints it, scrolls it, and turns indices into places and back. Drawing, caret
 * and pointer lookups go through Layout, which rebuilds itself when the shown text, the font or
 * the room differs, so no caller has to invalidate it. Places become the element's own space by
 * adding Corner, which holds padding and scroll, so what is drawn and what is clicked agree. After
 * the caret or the text has moved, ShowCaret has to run to bring the scroll along.
 */
using System.Numerics;
using SkiaSharp;

namespace Cellora.Engine;

// Where the letters stand, and how the field draws them. A place in the text counts from its upper left corner, y up.
partial class TextField
{
    const float CaretWidth = 2;
    const float BlinkSeconds = 1;
    const float UnderlineWidth = 1.5f;

    TextLayout? layout;
    /// <summary>
    /// Made from the layout at the first draw, and dropped whenever the layout is replaced.
    /// </summary>
    TextPicture? picture;
    Vector2 scroll;
    double caretSince;

    public Font Font { get; set; } = font;

    /// <summary>Shown as long as there is no text.</summary>
    public string Placeholder { get; set; } = placeholder;

    public Color PlaceholderColor { get; set; } = new(0.5f, 0.5f, 0.5f);

    public Color SelectionColor { get; set; } = new(0.4f, 0.6f, 1, 0.5f);

    public Padding Padding { get; set; }

    /// <summary>The caret on the screen, in pixels.</summary>
    internal Rect CaretArea
    {
        get
        {
            var foot = Corner + PlaceOf(CaretShown) - new Vector2(0, Font.LineHeight);
            return Rect.Between(ToScreen(foot), ToScreen(foot + new Vector2(CaretWidth, Font.LineHeight)));
        }
    }

    /// <summary>
    /// With "abc", the caret at 1 and "xy" being composed, this is "axybc" and CaretShown is 3.
    /// </summary>
    string Shown => Text.Length + composing.Length == 0 ? Placeholder : Text.Insert(editor.Caret, composing);

    int CaretShown => editor.Caret + composing.Length;

    Rect Area => new(Rect.Left + Padding.Left, Rect.Bottom + Padding.Bottom, Width - Padding.Sum.X, Height - Padding.Sum.Y);

    /// <summary>
    /// A single line is centred by its height. The scroll is subtracted, so a positive X moves the
    /// text left and a negative Y moves it up.
    /// </summary>
    Vector2 Corner => new Vector2(Area.Left, MultiLine ? Area.Top : Area.Center.Y + Font.LineHeight / 2) - scroll;

    TextLayout Layout
    {
        get
        {
            // Endless room keeps a single line from wrapping; infinity equals itself, so the cache
            // still holds.
            var room = MultiLine ? Area.Width : float.PositiveInfinity;
            if (layout is null || layout.Room != room || layout.Text.Font != Font || layout.Text.Text != Shown)
                (layout, picture) = (new(new(StyledText.Plain(Shown), Font), room), null);
            return layout;
        }
    }

    protected internal override void Draw(Painter painter)
    {
        // Read before the picture is used, because a rebuild sets the picture to null.
        var lines = Layout;
        var (canvas, area, corner) = (painter.Canvas, Area, Corner);
        canvas.Save();
        canvas.ClipRect(new(area.Left, area.Bottom, area.Right, area.Top));
        canvas.Translate(corner.X, corner.Y);
        if (IsEditing)
            DrawSelection(painter, lines);
        (picture ??= new(lines, 0)).Draw(painter, Text.Length + composing.Length == 0 ? PlaceholderColor : Color);
        // Counts from the last ShowCaret, so the caret is visible for the first half second after
        // each move.
        if (IsEditing && (Clock.UnscaledTime - caretSince) % BlinkSeconds < BlinkSeconds / 2)
            Fill(painter, PlaceOf(CaretShown), CaretWidth, Font.LineHeight, Color);
        canvas.Restore();
    }

    void DrawSelection(Painter painter, TextLayout lines)
    {
        if (editor.Start == editor.End && composing.Length == 0)
            return;
        for (var i = 0; i < lines.Lines.Count; i++)
        {
            var (line, top) = (lines.Carets(i), -i * Font.LineHeight);
            foreach (var (left, width) in line.Cover(editor.Start, editor.End))
                Fill(painter, new(left, top), width, Font.LineHeight, SelectionColor);
            // Empty unless something is being composed, which is then underlined along the foot of
            // the line.
            foreach (var (left, width) in line.Cover(editor.Caret, CaretShown))
                Fill(painter, new(left, top - Font.LineHeight + UnderlineWidth), width, UnderlineWidth, Color);
        }
    }

    static void Fill(Painter painter, Vector2 corner, float width, float height, Color color) =>
        painter.Canvas.DrawRect(new SKRect(corner.X, corner.Y - height, corner.X + width, corner.Y), painter.Fill(color));

    /// <summary>Scrolls to the caret, but no further than there is text, and lets the caret blink anew.</summary>
    void ShowCaret()
    {
        caretSince = Clock.UnscaledTime;
        var (place, room) = (PlaceOf(CaretShown), Area.Size);
        // The range of scrolls that show the whole caret: with room 100 wide and the caret at 150,
        // X may be 52 to 150.
        var low = new Vector2(place.X + CaretWidth - room.X, place.Y);
        var high = new Vector2(place.X, place.Y - Font.LineHeight + room.Y);
        // What doesn't fit, caret included. It limits the scroll, so text that gets shorter slides
        // back into view.
        var hidden = Vector2.Max(Layout.Size + new Vector2(CaretWidth, 0) - room, Vector2.Zero);
        // Keeps the old scroll if the caret is already in view. The lower bound comes last and
        // wins when the room is smaller than the caret.
        var wanted = Vector2.Max(Vector2.Min(scroll, high), low);
        scroll = !IsEditing ? Vector2.Zero
            : MultiLine ? new(0, Math.Max(wanted.Y, -hidden.Y))
            : new(Math.Min(wanted.X, hidden.X), 0);
    }

    /// <summary>The upper end of the caret before a character. Spaces behind a full line don't push it out.</summary>
    Vector2 PlaceOf(int index)
    {
        // The layout holds the placeholder now, and the caret belongs at its start.
        if (Text.Length + composing.Length == 0)
            return Vector2.Zero;
        var line = LineOf(index);
        var x = Layout.Carets(line).At(index);
        return new(MultiLine ? Math.Min(x, Area.Width - CaretWidth) : x, -line * Font.LineHeight);
    }

    int IndexAt(Vector2 place)
    {
        if (Text.Length == 0)
            return 0;
        var line = Math.Clamp((int)(-place.Y / Font.LineHeight), 0, Layout.Lines.Count - 1);
        var (range, carets) = (Layout.Lines[line], Layout.Carets(line));
        var nearest = range.Start;
        // Steps as the caret does, so it can't land inside a sign. Distances are compared across
        // the line because places needn't grow with the index; on a tie the earlier one stays.
        for (var index = nearest; index < Math.Min(range.End, Text.Length);)
        {
            index = editor.After(index, word: false);
            if (Math.Abs(carets.At(index) - place.X) < Math.Abs(carets.At(nearest) - place.X))
                nearest = index;
        }
        return nearest;
    }

    int LineAway(int lines) => IndexAt(PlaceOf(editor.Caret) - new Vector2(0, (lines + 0.5f) * Font.LineHeight));

    LineRange LineEnds() => Layout.Lines[LineOf(editor.Caret)];

    /// <summary>
    /// An index where a new line starts belongs to that line, not to the end of the one before.
    /// </summary>
    int LineOf(int index) => Math.Max(Layout.Lines.FindLastIndex(line => line.Start <= index), 0);
}
