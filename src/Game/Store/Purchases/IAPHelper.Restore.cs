/*
 * Asks the store to deliver owned goods again, and books those deliveries into the wallet. Restore
 * only waits for the store's closing word. The goods themselves come through ProcessPurchase,
 * which passes lasting goods and subscriptions that no request is waiting for to
 * HandleRestorePurchase. Refund works the other way and takes an item's goods out of the wallet.
 */
namespace Cellora.Store;

// Giving back what the store says that the player owns, and taking back what it has refunded.
partial class IAPHelper
{
    public async Task<RestoreOutput> Restore()
    {
        try
        {
            Platform.SetRecoverPoint(StoreConstants.RecoverPoint);
            R7NLogger.Log("IAPHelper.Restore ValidateRestore");
            IapValidator.ValidateRestore();
            R7NLogger.Log($"IAPHelper.Restore IsRuntime{PlatformContext.StoreType}");
            if (Service.IsPractice || ApplicationUtil.IsRuntimeAppleStore || ApplicationUtil.IsRuntimeGoogleStore)
                return await RestoreAndWait();
            if (ApplicationUtil.IsRuntimeWindowsStore)
                Service.RestoreTransactions(null); // this store never tells how it went
            // The Windows store ends here too, after its request has gone out, so Unknown there
            // means an outcome not known rather than a refusal.
            return new(false, Reason.Unknown);
        }
        catch (Exception failure)
        {
            R7NLogger.LogWarning($"IAPHelper.Restore::exception: {failure.Message}");
            // The message is read as the name of a Reason, and text that matches none gives
            // Unknown.
            return new(false, IapUtils.Str2Reason(failure.Message));
        }
    }

    /// <summary>
    /// Despite its name, the argument is looked up as a product id, not as a price id.
    /// </summary>
    public static void Refund(string priceId)
    {
        var item = Catalogue.GetShopItemByProductID(priceId);
        Assertion.Check(item is not null, $"IAPHelper.Refund::sitem is null - productId: {priceId}");
        if (item is null)
            return;
        Wallet.Refund(item);
        Wallet.Save();
    }

    async Task<RestoreOutput> RestoreAndWait()
    {
        RestoreOutput? output = null;
        Service.RestoreTransactions((success, message) =>
        {
            R7NLogger.Log($"IAPHelper.Restore OnFinishRestoredWithMessage - message: {message}");
            R7NLogger.Log("IAPHelper.Restore OnFinishRestored");
            output = new(success, success ? Reason.None : Reason.FailRestoreTransactions);
        });
        R7NLogger.Log("IAPHelper.Restore WaitUntil Start");
        await IapUtils.WaitUntil(() => output is not null);
        R7NLogger.Log("IAPHelper.Restore WaitUntil End");
        return output!;
    }

    /// <summary>Also the way of a lasting purchase that was paid late, so it is closed only when its goods are saved.</summary>
    PurchaseProcessingResult HandleRestorePurchase(StoreProduct product)
    {
        R7NLogger.Log("IAPHelper.ProcessPurchase Restore");
        R7NLogger.Log("IAPHelper.HandleRestorePurchase");
        if (!ReadReceipt(product).Ok)
            return PurchaseProcessingResult.Pending;
        var item = Catalogue.GetShopItemByID(product.Id) ?? throw new CustomStoreException(Reason.InvalidId);
        if (product.Type == ProductType.Subscription)
            RestoreSubscriptionType(product, item);
        else
            RestoreNonConsumableType(item);
        // If the wallet's save fails, the disk is not waited for and the transaction stays open. A
        // repeated delivery is harmless to the count, since goods already held are not gained
        // again.
        return Wallet.Save() && Preferences.SaveForGood() ? PurchaseProcessingResult.Complete : PurchaseProcessingResult.Pending;
    }

    static void RestoreNonConsumableType(ShopItem item)
    {
        var reward = item.rewards[0];
        // Skips goods already held, except where the reward is infinite and the held ones are not.
        // Holding 1 finite with an infinite reward still gains; holding 3 finite with a finite
        // reward returns. Only the first reward is looked at, but the whole item is gained.
        if (reward.GetItem() is { count: not 0 } held && (held.IsInfinite || !reward.IsInfinite))
            return;
        R7NLogger.Log($"IAPHelper.RestoreNonConsumableType::Restoring : {item.name}");
        Wallet.Gain(item, WalletSource.Restore);
    }
}
