namespace Cellora.Store;

/// <summary>A platform's shop: it takes the money, and keeps each transaction open until the game has confirmed it.</summary>
interface IStoreService
{
    /// <summary>It takes no money.</summary>
    bool IsPractice { get; }

    /// <summary>With their prices, once the store is connected.</summary>
    IReadOnlyList<StoreProduct> Products { get; }

    /// <summary>The store's own code and words for the last purchase that failed, where it has any.</summary>
    (string? Code, string? Message) LastFailure => default;

    /// <summary>Starts whatever the store itself stands on.</summary>
    Task StartServices(string environment) => Task.CompletedTask;

    /// <summary>Answers through the listener, and then delivers what is still open.</summary>
    void Initialize(IStoreListener listener, string storeName, IReadOnlyList<StoreProduct> products);

    void InitiatePurchase(StoreProduct product);

    void ConfirmPendingPurchase(StoreProduct transaction);

    /// <summary>Delivers the lasting purchases again, and then says whether that went well, with a message.</summary>
    void RestoreTransactions(Action<bool, string>? finished);

    /// <summary>Fails for a product that is no subscription of this player.</summary>
    SubscriptionInfo GetSubscriptionInfo(StoreProduct product, string? introductoryPrice);

    string? FindIntroductoryPrice(string storeSpecificId) => null;

    /// <summary>The transaction is delivered, but its payment is still to come.</summary>
    bool IsDeferred(StoreProduct transaction) => false;

    /// <summary>For the platform's own sales statistics.</summary>
    void ReportTransaction(StoreProduct transaction) { }
}
