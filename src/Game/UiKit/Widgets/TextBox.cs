/*
 * Picks ground, ring and text colours anew at each draw, then lets the base draw over that ground.
 */
namespace Cellora;

/// <summary>A text field in a ring, dark on the night and linen on a panel.</summary>
sealed class TextBox : TextField
{
    static readonly Surface dark = new(Palette.Ink.Fade(0.55f), 16);

    public TextBox(string placeholder = "") : base(Fonts.Body, placeholder) =>
        (Height, Padding) = (Field.Tall, new(24, 12, 24, 12));

    protected override void Draw(Painter painter)
    {
        // Decided by the nearest parent that is a ground; with none it is false, which gives the
        // dark look.
        var isOnCream = Surface.IsCreamBelow(this);
        var ground = isOnCream
            ? Surface.Field with { Ring = IsEditing ? Palette.Lagoon : Palette.Sand }
            : dark with { Ring = IsEditing ? Palette.Mist : Palette.Tide };
        (Color, PlaceholderColor) = isOnCream ? (Palette.Slate, Palette.Umber) : (Palette.Cream, Palette.Mist);
        ground.Draw(painter, Rect);
        base.Draw(painter);
    }
}
