namespace Cellora.Engine;

/// <summary>How a picture fills a rectangle of another size.</summary>
public enum ImageKind
{
    /// <summary>Stretched as a whole.</summary>
    Simple,
    /// <summary>The frame around it keeps its size.</summary>
    Sliced,
    /// <summary>Repeated at its own size, from the upper left corner.</summary>
    Tiled,
}
