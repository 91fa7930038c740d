namespace Cellora.Engine;

/// <summary>Where a text stands in its rectangle; in one without a size, the side of the text that the pivot holds.</summary>
public enum Align
{
    TopLeft, Top, TopRight,
    Left, Center, Right,
    BottomLeft, Bottom, BottomRight,
}
