namespace Cellora;

/// <summary>Where a pooled object stands between two uses.</summary>
enum RECYCLE_STATE
{
    /// <summary>Given back, and not yet taken in.</summary>
    ABANDONED,

    PREPARED,

    OCCUPIED,
}
