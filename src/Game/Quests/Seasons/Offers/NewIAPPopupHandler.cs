using Cellora.Shop;
using Cellora.Store;

namespace Cellora.Quests;

/// <summary>The offer of a season without a popup of its own. It closes at the store's answer, whatever that is.</summary>
[Guarded]
sealed class NewIAPPopupHandler : SingleOfferPopupHandler
{
    static NewIAPPopupHandler() => App.Resetting += static () => PurchaseCallback = null;

    /// <summary>Hears how each purchase ended, and then decides when the popup closes.</summary>
    public static Action<ShopItem, bool>? PurchaseCallback { get; set; }

    protected override string AmountOf(ShopItem item) => Digits.Group(item.rewards.FirstOrDefault()?.count ?? 0);

    protected override bool MayBuy(ShopItem item) => !SeasonIAPPurchases.IsPurchased(item.id);

    protected override void OnAnswered(ShopItem item, bool isBought)
    {
        if (PurchaseCallback is null)
            Close();
        else
            PurchaseCallback.Raise(item, isBought);
    }
}
