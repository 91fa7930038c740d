/*
 * Reads the state of subscriptions from the store and brings the wallet into line with it. The two
 * public queries go through AskStore, which turns a missing connection or an exception into null.
 * RestoreSubscriptionType is called by HandleRestorePurchase, which saves the wallet afterwards.
 */
namespace Cellora.Store;

// A subscription stands in the wallet under the id of its shop item, for as long as it runs.
partial class IAPHelper
{
    /// <summary>
    /// Takes the shop item's id, not the store's. An unknown id makes First throw, which AskStore
    /// turns into null.
    /// </summary>
    public SubscriptionInfo? GetSubscriptionInfoById(string id)
    {
        R7NLogger.Log($"IAPHelper.GetSubscriptionInfoById::id : {id}");
        return AskStore(nameof(GetSubscriptionInfoById), () => InfoOf(Service.Products.First(product => product.Id == id)));
    }

    public List<SubscriptionInfo> GetSubscriptionInfoList()
    {
        R7NLogger.Log("IAPHelper.GetSubscriptionInfoList");
        // The receipt pattern drops null and empty receipts. ToList must stay inside the lambda:
        // it runs the query within AskStore's try, while a lazy sequence would throw at the
        // caller. One failing product empties the whole list.
        return AskStore(nameof(GetSubscriptionInfoList), () => Service.Products
            .Where(static product => product is { Type: ProductType.Subscription, Receipt.Length: > 0 })
            .Select(InfoOf)
            .ToList()) ?? [];
    }

    void RestoreSubscriptionType(StoreProduct product, ShopItem item)
    {
        var info = InfoOf(product);
        R7NLogger.Log($"IAPHelper.RestoreSubscriptionType:: info.isExpired : {info.IsExpired?.ToString() ?? "Unsupported"}, "
            + $"info.getRemainingTime : {info.RemainingTime}");
        R7NLogger.Log($"IAPHelper.RestoreSubscriptionType:: {item.id} {(info.HasEnded ? "has" : "hasn't")} expired");
        var count = Wallet.GetItemCount(item.id);
        // The wallet changes only where it disagrees with the store. Ended with 2 held uses up
        // both, running with 0 held gains the item, and the other cases do nothing, so repeated
        // deliveries don't pile up.
        if (info.HasEnded && count != 0)
            Wallet.Use(item.id, count, WalletSource.RestoreExpired);
        else if (!info.HasEnded && count == 0)
            Wallet.Gain(item, WalletSource.Restore);
        R7NLogger.Log($"IAPHelper.RestoreSubscriptionType:: storeSpecificId : {product.StoreSpecificId}");
    }

    SubscriptionInfo InfoOf(StoreProduct product) =>
        Service.GetSubscriptionInfo(product, Service.FindIntroductoryPrice(product.StoreSpecificId));

    /// <summary>Not every store knows subscriptions, so no answer is nothing to warn of.</summary>
    static T? AskStore<T>(string asker, Func<T> ask) where T : class
    {
        try
        {
            if (IapValidator.IsInitialized())
                return ask();
            R7NLogger.Log($"IAPHelper.{asker} - IAPHelper.Instance hasn't initialized");
        }
        catch (Exception failure)
        {
            R7NLogger.Log($"IAPHelper.{asker}::exception: {failure.Message}");
        }
        return null;
    }
}
