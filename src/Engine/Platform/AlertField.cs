using System.Globalization;

namespace Cellora.Engine;

/// <summary>Takes a whole number. A hint stands there until the player types, and has as many places as the number may have.</summary>
sealed class AlertField : TextField
{
    public const float Tall = 76;

    const float Corner = 16;
    const int MostPlaces = 9;

    static readonly Font font = new(32, 600);

    readonly AlertStyle style;

    public AlertField(string hint, AlertStyle style) : base(font, hint)
    {
        this.style = style;
        (Color, Padding, MaxLength, Accepts) = (style.Text, 20, hint == "" ? MostPlaces : hint.Length, char.IsAsciiDigit);
    }

    public int Number => int.Parse(Text, CultureInfo.InvariantCulture);

    protected internal override void Draw(Painter painter)
    {
        painter.Canvas.DrawRoundRect(Rect.X, Rect.Y, Rect.Width, Rect.Height, Corner, Corner, painter.Fill(style.Field));
        base.Draw(painter);
    }
}
