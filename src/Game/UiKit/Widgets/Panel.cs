namespace Cellora;

/// <summary>A cream card that stacks its children. Without a height of its own it is as high as they are.</summary>
class Panel : Column, IGround
{
    public Panel() => (Padding, Spacing, Align) = (32, 16, Align.Top);

    public Surface Surface { get; set; } = Surface.Panel;

    protected override void Draw(Painter painter) => Surface.Draw(painter, Rect);
}
