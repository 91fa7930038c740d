/*
 * Chooses the season's offers for the shop's tiles and keeps the tiles current. IAPRefresh takes
 * the list from SeasonOffers, fills the tiles in order, and derives button colours and the room
 * above the packs from what they show. MakeSeasonTile leads a tile's purchase result back to
 * IAPRefresh, at once or after the coins have landed.
 */
using Cellora.Quests;
using Cellora.Store;

namespace Cellora.Shop;

// The tiles above the packs, while a season runs.
partial class StorePopupHandler
{
    public static StepIAPSetting? GetIAPById(string id) => SeasonEventManager.Instance.CurrentEvent?.Info is { } info
        ? info.NormalIAPList.Concat(info.StepIAPList).FirstOrDefault(offer => offer.ItemName == id)
        : null;

    /// <summary>A season with two offers of its own leaves no tile for its series.</summary>
    static IEnumerable<StepIAPSetting> SeasonOffers(SeasonEventManager seasons)
    {
        if (seasons.CurrentEvent?.Info.NormalIAPList is not { } normal)
            return [];
        var usable = normal.Where(seasons.CanUseIAP);
        // Counts the listed offers, not the usable ones: with two listed and one usable, the
        // series still gets no tile.
        return normal.Count < 2 && seasons.GetCurrentStepIAP() is { } step ? usable.Prepend(step) : usable;
    }

    void IAPRefresh()
    {
        var offers = SeasonOffers(SeasonEventManager.Instance).ToArray();
        var hasAmber = false;
        // Tiles beyond the last offer get null and hide. The first tile shown turns amber, later
        // ones petrol.
        foreach (var (i, tile) in seasonTiles.Index())
            if (tile.Init(offers.ElementAtOrDefault(i)))
                (tile.Look, hasAmber) = (hasAmber ? ButtonLook.Petrol : ButtonLook.Amber, true);
        packs[^1].Look = hasAmber ? ButtonLook.Petrol : ButtonLook.Amber;
        shopWindow.Active = !SeasonEventManager.Instance.IsEventSeason;
        var packsAreFirst = !hasAmber && !shopWindow.Active;
        scroll.Body.Padding = scroll.Body.Padding with { Top = packsAreFirst ? RoomForTags : RoomAbove };
    }

    StoreSeasonIAPHandler MakeSeasonTile()
    {
        var tile = new StoreSeasonIAPHandler();
        tile.PurchaseCallback = OnPurchase;
        return tile;

        void OnPurchase(ShopItem item, bool isBought)
        {
            if (!isBought)
            {
                IAPRefresh(); // the offer may have ended
                return;
            }
            InvalidatePurchase();
            // Refreshing before the landing would run Init on the tile and wipe out its check
            // mark.
            FlyCoinsToCoinBar(tile.Icon, IAPRefresh);
        }
    }
}
