using Cellora.Quests;
using Cellora.Store;

namespace Cellora.Shop;

/// <summary>
/// Marks a bundle or a season's offer as bought in the write that saves its goods. No popup does it: the store may deliver long
/// after that has closed, or at the next start.
/// </summary>
static class BoughtOffers
{
    public static void Register()
    {
        Ledgerwick.OnGranting -= Mark;
        Ledgerwick.OnGranting += Mark;
    }

    static void Mark(ShopItem item)
    {
        if (Bundle.TypeOf(item.id) is { } type)
            BundleBuyPopupHandler.SetBuy(type);
        else
            SeasonIAPPurchases.MarkIfOffered(item.id);
    }
}
