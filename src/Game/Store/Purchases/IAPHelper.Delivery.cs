namespace Cellora.Store;

// Taking delivery: grant, save, wait for the disk, and only then confirm. Whenever the game stops or the power fails, either the
// store still holds the transaction open or the goods are saved; where both is true, the transaction's id is saved with them, and
// the next delivery only confirms.
partial class IAPHelper
{
    /// <summary>Grants the consumables that arrive unasked, where the game wants to do that itself.</summary>
    public Action<StoreProduct>? OnProcessPurchasePendingConsumables { get; set; }

    [Guarded(GuardFamily.Platform, Failure = PurchaseProcessingResult.Pending)]
    public PurchaseProcessingResult ProcessPurchase(StoreProduct? product)
    {
        R7NLogger.Log($"IAPHelper.ProcessPurchase In:{product?.Id} Waiting:{inFlight?.Item.id} "
            + $"IsPurchasing: {(IsPurchasing ? "true" : "false")}");
        if (product is null)
            Answer(null, new(false, Reason.NullProduct, DetailReason: "product is null"));
        else if (product.Type == ProductType.Consumable && GrantedTransactions.Has(product))
            Confirm(product);
        else if (inFlight is { } request && request.Item.id == product.Id)
            ProcessAskedPurchase(product, request.Item, request.Where);
        else if (product.Type == ProductType.Consumable)
            ProcessPurchasePendingConsumables(product);
        else
            return HandleRestorePurchase(product);
        return PurchaseProcessingResult.Pending;
    }

    void ProcessAskedPurchase(StoreProduct product, ShopItem item, string where)
    {
        var output = ProcessTransaction(product, (_, save) => Grant(item, where, save), item);
        using var answer = new DisposeGuard(end: () => Answer(product, output)); // the buyer waits behind a locked screen
        PurchaseReports.CountRevenue(item, output, product.Type);
    }

    /// <summary>A consumable that was paid while the game was closed, or long after it was asked for.</summary>
    void ProcessPurchasePendingConsumables(StoreProduct product)
    {
        R7NLogger.Log("IAPHelper.ProcessPurchasePendingConsumables");
        var item = IapValidator.ValidatePurchase(product.StoreSpecificId, Service);
        var output = ProcessTransaction(product, (isPresent, save) => GrantUnasked(product, item, isPresent, save), item);
        PurchaseReports.ArrivedUnasked(item, output);
        if (output is { Ok: true, IsPlayGrantedReward: true })
            Ledgerwick.FirePlayGrantedReward(item);
    }

    /// <summary>After a failure the transaction stays open, and the store delivers it again.</summary>
    PurchaseOutput ProcessTransaction(StoreProduct product, Granting grant, ShopItem item)
    {
        R7NLogger.Log("IAPHelper.ProcessPurchaseAsync");
        try
        {
            var output = ReadReceipt(product);
            if (!output.Ok)
                return output;
            grant(output.IsPlayGrantedReward, () => SaveGrant(product, item, isPaid: !output.IsPlayGrantedReward));
            Confirm(product);
            CountSale(product, item, output);
            return output with { IsGranted = true };
        }
        catch (Exception failure)
        {
            return new(false, ReasonOf(failure), product.TransactionId, failure.Message);
        }
    }

    PurchaseOutput ReadReceipt(StoreProduct product)
    {
        if (product.GoogleOrderId != "")
            return new(true, Reason.None, product.GoogleOrderId ?? product.TransactionId);

        var isDeferred = Service.IsDeferred(product);
        R7NLogger.Log($"IAPHelper.ProcessPurchaseAsync orderId is empty: {product.Id}, deferred: {isDeferred}, "
            + $"isPlayGrantedReward: {!isDeferred}");
        return isDeferred
            ? new(false, Reason.ExistingPurchasePending, product.TransactionId)
            : new(true, Reason.None, product.TransactionId) { IsPlayGrantedReward = true };
    }

    void GrantUnasked(StoreProduct product, ShopItem item, bool isPresent, Action save)
    {
        var takeOver = isPresent ? null : OnProcessPurchasePendingConsumables;
        R7NLogger.Log(isPresent
            ? $"IAPHelper.ProcessPurchasePendingConsumables Play granted reward - default grant: {product.StoreSpecificId}"
            : $"OnProcessPurchasePendingConsumables is {(takeOver is null ? "Null" : "Not Null")}");
        if (takeOver is null)
        {
            Grant(item, WalletSource.Iap, save);
            return;
        }
        takeOver(product);
        save();
    }

    static void Grant(ShopItem item, string where, Action save) => LoadedWallet.Gain(item, where, save);

    /// <summary>
    /// Goods, transaction, the payer's mark and the offer's reach the disk in one write. It waits for the disk before anybody hears of
    /// them: after a power cut, the store would deliver once more on top of the wallet that the cloud has.
    /// </summary>
    static void SaveGrant(StoreProduct product, ShopItem item, bool isPaid)
    {
        LoadedWallet.Save(ignorePrefsSave: true);
        GrantedTransactions.Add(product);
        if (isPaid)
            NoteRich(true);
        Ledgerwick.FireGranting(item);
        Preferences.SaveForGood();
    }

    static WalletInstance LoadedWallet =>
        Wallet.IsValid() ? Wallet.Current! : throw new InvalidOperationException("There is no wallet to put the goods into.");

    /// <summary>The goods are the player's by now, so a failure here is none of the purchase.</summary>
    [Guarded(GuardFamily.Platform)]
    void Confirm(StoreProduct product)
    {
        if (!Preferences.SaveForGood()) // until then the open transaction may be all that is left of the goods
            return;
        Service.ConfirmPendingPurchase(product);
        R7NLogger.Log($"IAPHelper.ProcessPurchaseAsync Done {product.Id}");
    }

    [Guarded(GuardFamily.Platform)]
    void CountSale(StoreProduct product, ShopItem item, PurchaseOutput output)
    {
        if (output.IsPlayGrantedReward)
            R7NLogger.Log($"IAPHelper.ProcessPurchasePendingConsumables Play granted reward - skip payer metrics: {item.id}");
        else
            SetPurchasedUserProperty(item);
        Service.ReportTransaction(product);
    }

    /// <summary>Puts the goods into the wallet and calls <paramref name="save"/> as soon as they are all there.</summary>
    delegate void Granting(bool isPresent, Action save);
}
