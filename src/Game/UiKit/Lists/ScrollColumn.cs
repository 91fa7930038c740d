namespace Cellora;

/// <summary>
/// A column that scrolls when it is longer than its room. For many rows of one kind there is the recycling list.
/// </summary>
sealed class ScrollColumn : ScrollView
{
    public ScrollColumn()
    {
        Grows = true;
        Add(Body);
    }

    /// <summary>Its padding leaves room for the side and the shadow of the last card.</summary>
    public Column Body { get; } = new("body")
    {
        Anchor = Anchor.FillTop, Pivot = new(0.5f, 1), FitsHeight = true,
        Align = Align.Top, Spacing = 24, Padding = new(0, 24, 0, 0),
    };
}
