using System.Numerics;

namespace Cellora.Engine;

/// <summary>A text cut into lines. It knows its size; what is to be seen of it becomes a <see cref="TextPicture"/>.</summary>
sealed class TextLayout
{
    CaretPlaces?[]? carets;

    /// <param name="text">The same text can be laid out many times.</param>
    /// <param name="room">The width at which lines are broken.</param>
    public TextLayout(ShapedText text, float room)
    {
        Text = text;
        Room = room;
        Lines = LineBreaker.Break(text.Text, text.Widths, room);
        Size = new(Math.Min(Lines.Max(WidthOf), room), Lines.Count * text.Font.LineHeight);
    }

    public ShapedText Text { get; }

    public float Room { get; }

    public List<LineRange> Lines { get; }

    public Vector2 Size { get; }

    public CaretPlaces Carets(int line) => (carets ??= new CaretPlaces[Lines.Count])[line] ??= new(Text, Lines[line]);

    public float WidthOf(LineRange line)
    {
        var sum = 0f;
        foreach (var width in Text.Widths[line.Start..line.End])
            sum += width;
        return sum;
    }
}
