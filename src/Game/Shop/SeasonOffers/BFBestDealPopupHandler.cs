using Cellora.Analytics;
using Cellora.Store;

namespace Cellora.Shop;

/// <summary>The one large offer of Black Friday.</summary>
[Guarded]
sealed class BFBestDealPopupHandler : SingleOfferPopupHandler
{
    static BFBestDealPopupHandler() => App.Resetting += static () => PurchaseCallback = null;

    /// <summary>Hears how each purchase ended.</summary>
    public static Action<ShopItem, bool>? PurchaseCallback { get; set; }

    protected override void OnAnswered(ShopItem item, bool isBought)
    {
        if (isBought)
            Deliver(item, LedgerwickWhere.season_blackfriday_iap_bfbestdeal);
        PurchaseCallback.Raise(item, isBought);
    }
}
