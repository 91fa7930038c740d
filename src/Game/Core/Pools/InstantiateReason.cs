namespace Cellora;

enum InstantiateReason
{
    /// <summary>No copy was free.</summary>
    GetItem,

    /// <summary>Made in advance.</summary>
    WarmUp,
}
