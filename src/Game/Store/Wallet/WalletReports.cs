/*
 * Reports each change of the wallet to the statistics as a buy, an earning or a use. Both public
 * methods then offer the change to an action event, through a shared step that lets only coins
 * pass.
 */
using Cellora.Analytics;

namespace Cellora.Store;

/// <summary>Tells the statistics what came and went. A report that fails is lost; the wallet's change stands.</summary>
[Guarded(GuardFamily.Platform)]
static class WalletReports
{
    public static void LogItemTransaction(WalletChange gain, string where, bool isPaid)
    {
        if (isPaid)
            AnalyticsHelper.LogItemBuy(gain.Item.id, gain.Count, gain.Total, where, gain.UnitPrice);
        else
            AnalyticsHelper.LogItemEarn(gain.Item.id, gain.Count, gain.Total, where, gain.UnitPrice);
        SendActionEvent<GainCoinPriceEvent>(AEO_Events.GAIN_COIN_PRICE, gain);
    }

    public static void LogUse(WalletChange use, string where)
    {
        AnalyticsHelper.LogItemUse(use.Item.id, use.Count, use.Total, where, use.UnitPrice);
        SendActionEvent<UseCoinPriceEvent>(AEO_Events.USE_COIN_PRICE, use);
    }

    static void SendActionEvent<T>(string key, WalletChange change) where T : CoinPriceEvent
    {
        // A count of zero or less adds nothing either. The event gets the whole price: 3 coins at
        // a unit price of 2 add 6. An event that is missing or of another type is passed over.
        if (change.Item.id == ActionEventManager.CoinInventoryId && change.Count > 0)
            (ActionEventManager.GetActionEvent(key) as T)?.AddPrice(change.UnitPrice * change.Count);
    }
}
