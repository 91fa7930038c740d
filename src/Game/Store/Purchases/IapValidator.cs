/*
 * Checks the conditions for connecting, restoring and buying against the live state of Ledgerwick
 * and the catalogue. Each check stops at its first unmet condition, where Require logs the reason
 * and throws. IAPHelper's Initialize, Purchase and Restore catch that and return the reason in
 * their output. The order therefore decides what the caller hears: offline comes before everything
 * else.
 */
namespace Cellora.Store;

/// <summary>
/// What must hold before the store is asked. Each check ends in a <see cref="CustomStoreException"/> where it doesn't.
/// </summary>
static class IapValidator
{
    public static void ValidateInternetReachability() => Require(Device.IsOnline, Reason.NetworkNotReachable);

    public static void ValidateInitialization()
    {
        ValidateInternetReachability();
        Require(!IsInitialized(), Reason.AlreadyInitialized);
        Require(Ledgerwick.InitState != InitStateType.Initializing, Reason.AlreadyOnProcess);
    }

    public static void ValidateRestore()
    {
        ValidateInternetReachability();
        Require(IsInitialized(), Reason.Uninitialized);
        Require(IsStoreTypeWhichCanRestore(), Reason.UnsupportedStoreType);
    }

    /// <returns>The item with that product id.</returns>
    public static ShopItem ValidatePurchase(string productId, IStoreService store)
    {
        ValidateInternetReachability();
        Require(IsInitialized(), Reason.Uninitialized);
        Require(!Ledgerwick.IsPurchasing, Reason.AlreadyOnProcess);
        Require(IsValidProductId(productId), Reason.InvalidProductId);
        // The lookup can't give null here, because IsValidProductId has just found the item in the
        // same way.
        var item = LedgerwickInstance.Instance!.GetShopItemByProductID(productId)!;
        Require(IsValidShopItemId(item.id), Reason.InvalidId);
        // The catalogue may hold an item that the store doesn't list. Begin picks its product with
        // First, which would throw for it.
        Require(store.Products.Any(product => product.Id == item.id), Reason.NullProduct);
        return item;
    }

    public static bool IsInitialized() => Ledgerwick.InitState == InitStateType.Initialized;

    public static bool IsValidProductId(string? productId)
    {
        Assertion.Check(!string.IsNullOrEmpty(productId), "IapValidator.IsValidProductId productId instance is null or empty");
        // Without a module instance this is false, so the caller sees an invalid id rather than a
        // null reference.
        return LedgerwickInstance.Instance?.GetShopItemByProductID(productId) is not null;
    }

    public static bool IsValidShopItemId(string? id)
    {
        Assertion.Check(!string.IsNullOrEmpty(id), "IapValidator.IsValidShopItemId id instance is null or empty");
        return LedgerwickInstance.Instance?.GetShopItemByID(id) is not null;
    }

    /// <summary>
    /// On a store outside this list, Restore ends with UnsupportedStoreType before the store is
    /// asked.
    /// </summary>
    public static bool IsStoreTypeWhichCanRestore() =>
        Ledgerwick.IsPractice
        || PlatformContext.StoreType is StoreType.GoogleStore or StoreType.AppleStore or StoreType.WindowsStore;

    static void Require(bool condition, Reason otherwise)
    {
        if (condition)
            return;
        // Logged here, which is why ReasonOf leaves a CustomStoreException out of its own log.
        R7NLogger.LogWarning(otherwise.ToString());
        throw new CustomStoreException(otherwise);
    }
}
