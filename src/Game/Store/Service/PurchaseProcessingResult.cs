namespace Cellora.Store;

/// <summary>The game's answer to a delivery.</summary>
enum PurchaseProcessingResult
{
    /// <summary>The transaction stays open, and comes again at each start, until the game confirms it.</summary>
    Pending,

    /// <summary>The store may close the transaction.</summary>
    Complete,
}
