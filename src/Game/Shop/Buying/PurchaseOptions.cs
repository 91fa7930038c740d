using Cellora.Store;

namespace Cellora.Shop;

/// <summary>Where a caller steps into a purchase. Texts are the id of the catalogue item.</summary>
sealed class PurchaseOptions
{
    public Action? OnNoNetwork { get; init; }

    /// <summary>In place of the alert that the store can't be reached.</summary>
    public Action? OnNotInitialized { get; init; }

    public Action? OnBeforePurchase { get; init; }

    /// <summary>Its result counts as the store's answer.</summary>
    public Func<PurchaseOutput, string, PurchaseOutput>? OnAdjustResult { get; init; }

    /// <summary>Held during each wait for the store.</summary>
    public Func<IDisposable>? CreateLockScope { get; init; }

    /// <summary>In place of the alert that the purchase failed. An age restriction always has its own notice.</summary>
    public Action<string, Reason>? OnPurchaseFailed { get; init; }

    /// <summary>The goods are in the wallet, and saved.</summary>
    public Action<string, ShopItem>? OnPurchaseSucceeded { get; init; }
}
