namespace Cellora.Engine;

/// <summary>Where graphics draw themselves: a Skia canvas in the space of the graphic, and the opacity that its parents leave it.</summary>
public sealed class Painter
{
}
