namespace Cellora.Store;

partial class IAPHelper
{
    /// <summary>Writes the store's prices into the catalogue. True when every product has its price.</summary>
    public bool UpdateServerPrices()
    {
        if (!IapValidator.IsInitialized())
            return NotPriced("the store is not connected");

        // The practice store has no prices, and none of it may be remembered for a real one.
        return Service.IsPractice || Service.Products.Count(UpdateServerPrice) == Service.Products.Count;
    }

    bool UpdateServerPrice(StoreProduct product)
    {
        if (Catalogue.GetShopItemByID(product.Id) is not { } item)
            return NotPriced($"the catalogue has no item '{product.Id}'");
        var useSymbol = PriceTexts.HasSymbol(product);
        item.SetServerPrice(PriceTexts.Of(product, useSymbol));
        if (AmazonStoreSupport.SellsThroughChild(item))
            AmazonStoreSupport.UpdateServerPrice(item, Service, useSymbol);
        return true;
    }

    static bool NotPriced(string why)
    {
        R7NLogger.LogWarning($"IAPHelper.UpdateServerPrices::exception.Message: {why}");
        return false;
    }
}
