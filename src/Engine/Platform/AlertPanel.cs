/*
 * Lays out an alert's card once, in its constructor, and paints it as two rounded rectangles. A
 * running top edge, negative because y grows upwards, goes from title to text to fields to
 * buttons, and each step starts where the one before ended. Everything hangs from the card's top,
 * so its height can be set last from the final edge.
 */
using System.Numerics;

namespace Cellora.Engine;

/// <summary>The card of an alert: as high as its texts and buttons need.</summary>
sealed class AlertPanel : Element
{
    const float Wide = 544;
    const float Padding = 32;
    const float Gap = 24;
    const float ButtonGap = 16;
    const float Corner = 32;
    const float SideHeight = 8;
    const float Inner = Wide - 2 * Padding;

    static readonly Font titleFont = new(32, 700);
    static readonly Font textFont = new(24, 500);

    readonly AlertStyle style;

    public AlertPanel(
        string title, string text, IReadOnlyList<AlertLink> links, AlertField[] fields, AlertButton[] buttons, AlertStyle style)
    {
        this.style = style;
        // Two buttons share a row only if both fit in half the inner width: (480 - 16) / 2 = 232.
        // Otherwise they stack.
        var isRow = buttons.Length == 2 && buttons.All(static button => button.PreferredSize.X <= (Inner - ButtonGap) / 2);
        var buttonRows = isRow ? 1 : buttons.Length;
        // The last row has no gap below it, so three stacked buttons take 3 * (84 + 16) - 16 =
        // 284.
        var buttonsHeight = buttonRows * (AlertButton.Tall + ButtonGap) - ButtonGap;

        var fieldsHeight = fields.Length > 0 ? AlertField.Tall + Gap : 0;
        var room = Screen.Reference.Y - 4 * Padding - fieldsHeight - buttonsHeight - Gap;
        var top = -Padding;
        top = Add(new Label(title, titleFont), top, room);
        // Since top is negative, room + top is what the title has left over; a long text thus
        // keeps the card within the reference height less 96.
        top = Add(links.Count > 0 ? new LinkedLabel(text, textFont, links) : new Label(text, textFont), top, room + top);
        PlaceFields(fields, top);
        top -= fieldsHeight;
        PlaceButtons(buttons, isRow, top);
        Size = new(Wide, -top + buttonsHeight + Padding);
    }

    /// <summary>Adds a text below <paramref name="top"/> and answers where the next thing begins.</summary>
    float Add(Label label, float top, float room)
    {
        // An empty text leaves no gap either.
        if (label.Text.Length == 0)
            return top;

        Add(label);
        (label.Anchor, label.Pivot, label.Y, label.Width) = (Anchor.Top, new(0.5f, 1), top, Inner);
        (label.Align, label.Wraps, label.Fit, label.Color) = (Align.TopLeft, true, Fit.Shrink, style.Text);
        // Measured after width and wrapping are set; a text taller than the room is left to
        // Fit.Shrink.
        label.Height = Math.Min(label.PreferredSize.Y, room);
        return top - label.Height - Gap;
    }

    void PlaceFields(AlertField[] fields, float top)
    {
        // Three fields get (480 + 16) / 3 - 16, about 149 each; Max avoids dividing by zero when
        // there are none.
        var width = (Inner + ButtonGap) / Math.Max(fields.Length, 1) - ButtonGap;
        for (var i = 0; i < fields.Length; i++)
        {
            Add(fields[i]);
            (fields[i].Anchor, fields[i].Pivot, fields[i].Size) = (Anchor.TopLeft, new(0, 1), new(width, AlertField.Tall));
            fields[i].Offset = new(Padding + i * (width + ButtonGap), top);
        }
    }

    /// <summary>The first button is the main one: in a row it stands on the right, in a column on top.</summary>
    void PlaceButtons(AlertButton[] buttons, bool isRow, float top)
    {
        var size = new Vector2(isRow ? (Inner - ButtonGap) / 2 : Inner, AlertButton.Tall);
        for (var i = 0; i < buttons.Length; i++)
        {
            Add(buttons[i]);
            (buttons[i].Anchor, buttons[i].Pivot, buttons[i].Size) = (Anchor.TopLeft, new(0.5f), size);
            // Offsets name button centres, as the pivot is the middle: in a row 396, then 148.
            buttons[i].Offset = isRow
                ? new(Wide - Padding - size.X / 2 - i * (size.X + ButtonGap), top - size.Y / 2)
                : new(Wide / 2, top - size.Y / 2 - i * (size.Y + ButtonGap));
        }
    }

    protected internal override void Draw(Painter painter)
    {
        // Drawn first and 8 lower, so only its bottom rim shows below the face.
        Card(painter, style.PanelSide, -SideHeight);
        Card(painter, style.Panel, 0);
    }

    void Card(Painter painter, Color color, float rise) =>
        painter.Canvas.DrawRoundRect(Rect.X, Rect.Y + rise, Rect.Width, Rect.Height, Corner, Corner, painter.Fill(color));
}
