namespace Cellora.Engine;

/// <summary>Where a text stands in its rectangle. In a rectangle without a size, it is the side of the text that the pivot holds.</summary>
public enum Align
{
    TopLeft, Top, TopRight,
    Left, Center, Right,
    BottomLeft, Bottom, BottomRight,
}
