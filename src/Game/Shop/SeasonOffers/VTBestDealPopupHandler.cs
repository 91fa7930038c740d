using Cellora.Analytics;
using Cellora.Flow;
using Cellora.Store;

namespace Cellora.Shop;

/// <summary>The large offer of Valentine and of summer. Its parameter may name the item; in summer that comes first.</summary>
[Guarded]
sealed class VTBestDealPopupHandler : SingleOfferPopupHandler
{
    static VTBestDealPopupHandler() => App.Resetting += static () => PurchaseCallback = null;

    /// <summary>Hears how each purchase ended.</summary>
    public static Action<ShopItem, bool>? PurchaseCallback { get; set; }

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        if (Director.IsSummerEvent)
            StartCountdown();
    }

    protected override string? ItemFor(object? param) =>
        Director.IsSummerEvent ? (string?)param ?? base.ItemFor(param) : base.ItemFor(param) ?? (string?)param;

    protected override bool MayBuy(ShopItem item) => base.MayBuy(item) || Director.CanBuySaleItem(item.id);

    protected override void OnAnswered(ShopItem item, bool isBought)
    {
        if (isBought)
        {
            Director.CheckBuy(item.id); // the parameter may name an item that the season doesn't list
            Deliver(item, LedgerwickWhere.season_valentine_iap_vtbestdeal);
        }
        PurchaseCallback.Raise(item, isBought);
    }
}
