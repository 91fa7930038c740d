namespace Cellora;

/// <summary>What lies on a cell of a hint or of a waiting block.</summary>
enum CellCover
{
    None,

    /// <summary>The cell shows through it as a small hexagon.</summary>
    OtherBlock,

    /// <summary>The hint has been followed: it lies still beneath its block.</summary>
    OwnBlock,
}
