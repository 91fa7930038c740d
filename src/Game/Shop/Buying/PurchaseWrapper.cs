using Cellora.Analytics;
using Cellora.Store;

namespace Cellora.Shop;

/// <summary>One purchase at a time, from the look at the network to the notice of its failure.</summary>
[Guarded]
static class PurchaseWrapper
{
    static PurchaseWrapper() => App.Resetting += () => IsPurchaseInFlight = false;

    public static bool IsPurchaseInFlight { get; private set; }

    /// <summary>
    /// Buys the catalogue item of this id. True says that its goods are in the wallet, and saved; a failure has been shown to the
    /// player. The callback gets the same answer, exactly once.
    /// </summary>
    public static async Task<bool> Purchase(
        string bundleName, Action<bool>? onAction = null, string? where = null, PurchaseOptions? opts = null)
    {
        var isBought = false;
        if (IsPurchaseInFlight)
            R7NLogger.Log("PurchaseWrapper::purchase already in flight");
        else
        {
            IsPurchaseInFlight = true;
            try
            {
                isBought = await Attempt(bundleName, where ?? WalletSource.Iap, opts ?? new());
            }
            finally
            {
                IsPurchaseInFlight = false;
            }
        }
        onAction.Raise(isBought);
        return isBought;
    }

    static async Task<bool> Attempt(string bundleName, string where, PurchaseOptions opts)
    {
        if (!Device.IsOnline)
        {
            opts.OnNoNetwork?.Invoke();
            return false;
        }
        if (!StoreAvailability.CanPurchase && !await Connect(bundleName, opts))
            return false;
        if (StoreHelper.FindItem(bundleName) is not { } item)
        {
            R7NLogger.LogWarning("PurchaseWrapper::ShopItem not found: " + bundleName);
            return false;
        }

        opts.OnBeforePurchase?.Invoke();
        PurchaseOutput output;
        using (opts.CreateLockScope?.Invoke())
            output = await Ledgerwick.Purchase(item.productId, where);
        R7NLogger.Log($"PurchaseWrapper::ok: {output.Ok}, reason: {output.Reason}");
        output = opts.OnAdjustResult?.Invoke(output, bundleName) ?? output;

        if (!output.Ok)
        {
            Explain(bundleName, output.Reason, opts);
            return false;
        }
        if (!output.IsGranted) // what the store has sold it has granted too; this is a refusal that the caller overruled
            Grant(item, where);
        opts.OnPurchaseSucceeded.Raise(bundleName, item);
        return true;
    }

    static async Task<bool> Connect(string bundleName, PurchaseOptions opts)
    {
        bool isReady;
        using (opts.CreateLockScope?.Invoke())
            isReady = await StoreAvailability.EnsureReadyAsync();
        AnalyticsHelper.LogEvent("Ledgerwick_StoreNotReady", isReady ? "recovered" : "blocked", bundleName);
        if (isReady)
            return true;

        R7NLogger.Log("PurchaseWrapper::store not ready");
        if (opts.OnNotInitialized is { } own)
            own();
        else if (StoreAvailability.ShouldNotifyBlocked())
            StoreAlerts.NoStore();
        return false;
    }

    static void Grant(ShopItem item, string where)
    {
        foreach (var reward in item.rewards)
            Wallet.Gain(reward.itemId, reward.count, where);
        Wallet.Save();
    }

    static void Explain(string bundleName, Reason reason, PurchaseOptions opts)
    {
        if (reason == Reason.AgeRestricted)
            StoreAlerts.AgeRestricted(bundleName);
        else if (opts.OnPurchaseFailed is { } own)
            own(bundleName, reason);
        else if (StoreAvailability.ShouldNotifyFail(reason))
            StoreAlerts.Failed();
    }
}
