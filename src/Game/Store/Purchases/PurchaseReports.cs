/*
 * Turns store events into analytics events, player properties and revenue records, and keeps no
 * state between calls. Attempts, blocks and unasked arrivals share the event name "purchase" and
 * are told apart by the outcome word. ArrivedUnasked itself goes on to CountRevenue, so calling
 * both for one purchase would count its money twice.
 */
using System.Globalization;
using Cellora.Account;
using Cellora.Analytics;

namespace Cellora.Store;

/// <summary>What the statistics hear of the store. A report that fails changes nothing about the purchase.</summary>
[Guarded(GuardFamily.Platform)]
static class PurchaseReports
{
    const ANALYTICS_TYPE StoreAnalyticsType = ANALYTICS_TYPE.SKERRY | ANALYTICS_TYPE.FIREBASE;
    const int LongestDetail = 64;

    public static void Connected() =>
        AnalyticsHelper.LogEvent("IAPHelper_Initialized", StoreAnalyticsType, StoreConstants.SUCCESS);

    public static void NotConnected(string reason) =>
        AnalyticsHelper.LogEvent("IAPHelper_Initialized", StoreAnalyticsType, StoreConstants.FAIL, reason);

    public static void AgeRestricted(string productId)
    {
        AnalyticsHelper.LogEvent("purchase", StoreAnalyticsType, nameof(Reason.AgeRestricted), productId);
        AnalyticsHelper.LogEvent("AgeSignals", "OnSupervised", nameof(Reason.AgeRestricted), productId);
        R7NLogger.LogWarning($"Purchase blocked: User is supervised by AgeSignals. ({productId})");
    }

    /// <summary>
    /// The item may be missing from the catalogue; its price is then sent as an empty text.
    /// </summary>
    public static void Tried(string productId, ShopItem? item) =>
        AnalyticsHelper.LogEvent("purchase", StoreAnalyticsType, StoreConstants.TRY,
            productId, Profile.LastStageName, item?.price ?? "");

    public static void ArrivedUnasked(ShopItem item, PurchaseOutput output)
    {
        AnalyticsHelper.LogEvent("purchase", StoreAnalyticsType, output.Ok ? StoreConstants.SUCCESS : StoreConstants.FAIL,
            item.productId, DetailOf(output), -1f, output.TransactionId, Profile.LastStageName, item.price);
        CountRevenue(item, output, ProductType.Consumable);
    }

    /// <summary>The record of paying players hears of all that was paid; the conversions count only what is used up.</summary>
    public static void CountRevenue(ShopItem item, PurchaseOutput output, ProductType type)
    {
        // A refusal and a Play present both bring no money, so they leave before the price is
        // read.
        if (output is not { Ok: true, IsPlayGrantedReward: false })
            return;
        // Without a number neither the conversion nor the paying player's record is written.
        if (item.GetPriceNumber() is not { } price)
        {
            R7NLogger.LogWarning($"can't parse ShopItem price to float : {item.productId}");
            return;
        }
        if (type == ProductType.Consumable)
            (ActionEventManager.GetActionEvent(AEO_Events.PURCHASE) as PurchaseEvent)?.AddPrice(price);
        PembaHelper.UpdatePurchase(item.id, item.price).Forget();
    }

    public static void PayerMetricsChanged()
    {
        // Under a culture with a decimal comma, 4.5 would otherwise be sent as "4,5".
        var invariant = CultureInfo.InvariantCulture;
        AnalyticsHelper.SetUserProperty("total_purchase_count", Platform.TotalPurchaseCount.ToString(invariant));
        AnalyticsHelper.SetUserProperty("total_purchase_amount", Platform.TotalPurchaseAmount.ToString(invariant));
        AnalyticsHelper.SetUserProperty("ltv", Platform.LTV.ToString(invariant));
    }

    /// <summary>
    /// The order of the cases matters: a present is named as such whatever its reason. A detail is
    /// used only for Unknown, and one of 200 characters is cut to 64; an empty one falls through
    /// and gives "Unknown".
    /// </summary>
    static string DetailOf(PurchaseOutput output) => output switch
    {
        { Ok: true, IsPlayGrantedReward: true } => "PlayGrantedReward",
        { Reason: Reason.Unknown, DetailReason: { Length: > 0 } detail } => detail[..Math.Min(detail.Length, LongestDetail)],
        _ => output.Reason.ToString(),
    };
}
