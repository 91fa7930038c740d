namespace Cellora.Store;

/// <summary>
/// What a store tells the game, always on the main thread. It names failures like the values of <see cref="Reason"/>.
/// </summary>
interface IStoreListener
{
    void OnInitialized();

    void OnInitializeFailed(string reason);

    void OnInitializeFailed(string reason, string message);

    /// <summary>A transaction: one that was asked for just now, one that an earlier run left open, or a restored one.</summary>
    PurchaseProcessingResult ProcessPurchase(StoreProduct? product);

    void OnPurchaseFailed(StoreProduct? product, string reason);

    /// <summary>The purchase waits for somebody else, such as a parent. If it is ever paid, it is delivered unasked.</summary>
    void OnDeferred(StoreProduct product);

    /// <summary>The player has chosen the product on the store's own page.</summary>
    void OnPromotionalPurchase(StoreProduct product);
}
