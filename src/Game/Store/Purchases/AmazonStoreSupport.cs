/*
 * Finds the one child product that carries a subscription's price and is bought in its place. The
 * price update and the purchase both ask ChildrenOf for the candidates and go on only when exactly
 * one id comes back. With none or several they log it, and the parent's price stays as it was or
 * the caller gets null.
 */
namespace Cellora.Store;

/// <summary>On this store a subscription is only a heading. What has a price and is bought is its one child.</summary>
[Guarded(GuardFamily.Platform)]
static class AmazonStoreSupport
{
    public static bool SellsThroughChild(ShopItem item) =>
        ApplicationUtil.IsRuntimeAmazonStore && item.productType == ProductType.Subscription;

    public static void UpdateServerPrice(
        ShopItem parentProduct, IStoreService store, bool useSymbol, string? childProductID = null)
    {
        var children = ChildrenOf(parentProduct.GetProductID(), childProductID);
        // First throws when the store's list lacks the child, so the price is then not set either.
        if (children is [var child])
            parentProduct.SetServerPrice(PriceTexts.Of(store.Products.First(sold => sold.StoreSpecificId == child), useSymbol));
        else
            R7NLogger.LogWarning($"{parentProduct.id} has no single child to take its price from: {string.Join(',', children)}");
    }

    public static ShopItem? GetChildShopItem(string parentProductID, string? childProductID = null)
    {
        var children = ChildrenOf(parentProductID, childProductID);
        if (children is [var child])
            return LedgerwickInstance.Instance?.GetShopItemByProductID(child);
        R7NLogger.LogError($"There is not one child id corresponding to the parent id({parentProductID}), so it is not "
            + $"possible to specify which child product to pay for.\nchildProductIDs: {string.Join(',', children)}");
        return null;
    }

    /// <summary>
    /// A chosen id is taken unchecked. Without a module instance the list is empty, which callers
    /// treat as no single child.
    /// </summary>
    static List<string> ChildrenOf(string parentProductID, string? chosen) =>
        string.IsNullOrEmpty(chosen) ? LedgerwickInstance.Instance?.GetChildProductIDs(parentProductID) ?? [] : [chosen];
}
