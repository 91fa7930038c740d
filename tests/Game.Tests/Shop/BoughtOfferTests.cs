/*
 * Pays for an offer, stops the game at a chosen moment by copying its disk, restarts from that
 * copy and checks that the coins came once and the offer is gone.
 */
using Cellora.Quests;
using Cellora.Shop;
using Cellora.Store;

namespace Cellora.Game.Tests;

public sealed class BoughtOfferTests : StoreTest
{
    public static MatrixTheoryData<string, bool> Stops => new(["beginner_serial", "weekenda_limited", "xmaspack"], [true, false]);

    [Theory, MemberData(nameof(Stops))]
    public void An_offer_is_not_made_again_wherever_the_game_stops(string id, bool isDelivered)
    {
        UseDisk();
        this.StartStore(Store);
        this.StartSeason(1, 2); // a Saturday, in a season that began the year before
        Assert.True(IsOffered(id));
        var paid = Store.Pay(id);
        var disk = CopyDisk();
        // Without delivery the copy made right after paying is used. With it, a later copy
        // replaces that one, taken when the purchase is delivered but not yet confirmed.
        Store.BeforeConfirming = () => disk = CopyDisk();
        if (isDelivered)
        {
            Store.Deliver(paid);
            // Still open at the store, the purchase is delivered again after the restart and must
            // not pay twice.
            Store.Open.Add(paid);
        }
        Store.BeforeConfirming = null;

        Restart(disk, Store); // the store delivers before the season is chosen
        this.StartSeason(1, 2);
        Assert.Equal((StartingCoins + Item(id).CountOf(ItemIds.Coin), false), (Coins, IsOffered(id)));
    }

    static bool IsOffered(string id) => id switch
    {
        "beginner_serial" => BundleBuyPopupHandler.GetBuyType() == BUNDLE_TYPE.BEGINNER,
        "weekenda_limited" => BundleBuyPopupHandler.IsCanShowWeekendBundleCondition(),
        _ => SeasonEventManager.Instance.GetPopupShowIAP()?.ItemName == id,
    };
}
