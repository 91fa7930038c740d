using System.Globalization;

namespace Cellora.Engine;

/// <summary>Takes a whole number or a line of text. A hint stands there until the player types.</summary>
sealed class AlertField : TextField
{
    public const float Tall = 76;

    const float Corner = 16;
    const int MostPlaces = 9;

    static readonly Font font = new(32, 600);
    static readonly Font lineFont = new(22, 600);

    readonly AlertStyle style;

    /// <summary>For a number, which may have as many places as its hint.</summary>
    public AlertField(string hint, AlertStyle style) : base(font, hint)
    {
        this.style = style;
        (Color, PlaceholderColor, Padding) = (style.Text, style.Hint, 20);
        (MaxLength, Accepts) = (hint == "" ? MostPlaces : hint.Length, char.IsAsciiDigit);
    }

    public AlertField(AlertInput input, AlertStyle style) : base(lineFont, input.Hint)
    {
        this.style = style;
        (Color, PlaceholderColor, Padding) = (style.Text, style.Hint, 20);
        (MaxLength, Text) = (input.MaxLength, input.Text);
    }

    public int Number => int.Parse(Text, CultureInfo.InvariantCulture);

    protected internal override void Draw(Painter painter)
    {
        painter.Canvas.DrawRoundRect(Rect.X, Rect.Y, Rect.Width, Rect.Height, Corner, Corner, painter.Fill(style.Field));
        base.Draw(painter);
    }
}
