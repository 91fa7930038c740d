namespace Cellora;

/// <summary>
/// A linen ground within a panel, with its children side by side. With a height of 0 it is as high as they are.
/// </summary>
class Field : Row, IGround
{
    public const float Tall = 72;

    public Field() => (Padding, Spacing, Height) = (new(16, 12, 16, 12), 12, Tall);

    public Surface Surface { get; set; } = Surface.Field;

    protected override void Draw(Painter painter) => Surface.Draw(painter, Rect);
}
