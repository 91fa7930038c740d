/*
 * Starts a purchase and brings its outcome back to the caller who waits for it. Purchase checks
 * the restrictions, ChooseItem picks the item, and Begin records a request in inFlight before it
 * asks the store. The store replies later through ProcessPurchase, OnPurchaseFailed or OnDeferred,
 * which all end in Answer. Answer fills the request and clears inFlight, and the polling loop in
 * Purchase then returns the result.
 */
using Cellora.Account;
using Cellora.Ads;
using Cellora.Consent;

namespace Cellora.Store;

// Asking for a purchase, and all the ways in which it ends without goods.
partial class IAPHelper
{
    /// <summary>Nobody comes back from paying to be met by an ad.</summary>
    const float SecondsWithoutAds = 50;

    /// <summary>
    /// Null while nobody waits. ProcessPurchase compares deliveries with it, so goods that arrive
    /// after it was cleared are handled as unasked.
    /// </summary>
    Request? inFlight;

    public bool IsPurchasing => inFlight is not null;

    /// <summary>Hears the store's own failures, not the refusals of our checks.</summary>
    public Action<StoreProduct?, Reason>? OnProcessPurchaseFail { get; set; }

    /// <summary>
    /// Exceptions inside the try become an output with a Reason. The wait has no timeout, so every
    /// accepted request needs a call to Answer or the caller hangs.
    /// </summary>
    public async Task<PurchaseOutput> Purchase(string productId, string where)
    {
        R7NLogger.Log("IAPHelper.Purchase");
        Assertion.Check(!string.IsNullOrEmpty(productId), "IAPHelper.Purchase productID instance is null or empty");
        try
        {
            if (Controllers.IsRestricted(Restrictions.Purchases))
            {
                PurchaseReports.AgeRestricted(productId);
                return new(false, Reason.AgeRestricted);
            }
            if (TaloranHelper.FindBan(BanRestriction.Purchases) is { } ban)
                return new(false, Reason.IAPBanUser, DetailReason: ban.GetExpiredAtLocalString());

            Platform.SetRecoverPoint(StoreConstants.RecoverPoint);
            AdManager.Instance?.SkipInterstitial(SecondsWithoutAds);
            PurchaseReports.Tried(productId, LedgerwickInstance.Instance?.GetShopItemByProductID(productId));
            // ChooseItem runs before Begin is entered, so a refused check throws without replacing
            // a request that is already in flight.
            var request = Begin(ChooseItem(productId), where);
            // The loop watches the local request because Answer sets inFlight to null. If the
            // store replied within Begin, it ends at once.
            await IapUtils.WaitUntil(() => request.Answer is not null);
            return request.Answer!;
        }
        catch (Exception failure)
        {
            R7NLogger.Log("IAPHelper.Purchase Exception");
            return new(false, ReasonOf(failure));
        }
    }

    public void OnPurchaseFailed(StoreProduct? product, string reason)
    {
        var (code, message) = Service.LastFailure;
        R7NLogger.Log($"IAPHelper.OnPurchaseFailed::product.definition.id: {product?.Id}, reason: {reason}, "
            + $"LastStoreSpecificPurchaseErrorCode: {code}, LastPurchaseFailureDescription: {message}");
        Assertion.Check(product is not null, "IAPHelper.OnPurchaseFailed product instance is null");
        var output = new PurchaseOutput(false, IapUtils.Str2Reason(reason), product?.TransactionId ?? "");
        // The request is closed before the listeners hear of the failure. A null product closes
        // whichever request is waiting.
        Answer(product, output);
        OnProcessPurchaseFail.Raise(product, output.Reason);
    }

    /// <summary>That may take days, and the screen is locked until the request has its answer.</summary>
    public void OnDeferred(StoreProduct product)
    {
        R7NLogger.Log($"IAPHelper.OnDeferred - Purchase deferred : {product.Id}");
        // This clears inFlight, so once the payment goes through, a consumable takes the pending
        // route in ProcessPurchase and other goods take the restore route.
        Answer(product, new(false, Reason.ExistingPurchasePending));
    }

    public void OnPromotionalPurchase(StoreProduct product) =>
        R7NLogger.Log($"IAPHelper.OnPromotionalPurchase - Attempted promotional purchase: {product.Id}");

    public static void DisableCashPurchase()
    {
        R7NLogger.Log("IAPHelper.DisableCashPurchase::");
        foreach (var item in Catalogue.ShopItems.Where(static item => item.IsCashPrice()))
            item.enabled = false;
    }

    public static void DisableShopItemByPriceID(string priceId)
    {
        R7NLogger.Log($"IAPHelper.DisableShopItemByPriceID::priceID: {priceId}");
        Assertion.Check(!string.IsNullOrEmpty(priceId), "IAPHelper.DisableShopItemByPriceID priceId is null or empty");
        var item = Catalogue.GetShopItemByPriceID(priceId);
        Assertion.Check(item is not null, $"IAPHelper.DisableShopItemByPriceID::priceID: {priceId}");
        item?.enabled = false;
    }

    ShopItem ChooseItem(string productId)
    {
        var item = IapValidator.ValidatePurchase(productId, Service);
        // The request then carries the child's id, and that is the id the delivery must bear to
        // count as its answer. Without a single child the purchase ends with Reason.Unknown.
        return AmazonStoreSupport.SellsThroughChild(item)
            ? AmazonStoreSupport.GetChildShopItem(productId) ?? throw new CustomStoreException(Reason.Unknown)
            : item;
    }

    Request Begin(ShopItem item, string where)
    {
        R7NLogger.Log($"Purchase shopItem id is {item.id}");
        // Set before the store is called, because a reply may come inside InitiatePurchase and
        // would find no request otherwise.
        var request = inFlight = new(item, where);
        try
        {
            Service.InitiatePurchase(Service.Products.First(product => product.Id == item.id));
        }
        catch (Exception failure)
        {
            // Covers a product missing from the store's list as well as a failing call. If the
            // store had already replied, inFlight is null and the first answer stands.
            Answer(null, new(false, ReasonOf(failure)));
        }
        return request;
    }

    /// <summary>News of another product is not this request's answer. News that names no product can only be.</summary>
    void Answer(StoreProduct? product, PurchaseOutput output)
    {
        if (inFlight is not { } request || (product is not null && product.Id != request.Item.id))
            return;
        request.Answer = output;
        inFlight = null;
    }

    sealed record Request(ShopItem Item, string Where)
    {
        public PurchaseOutput? Answer { get; set; }
    }
}
