/*
 * Adds music, a countdown and the delivery of the goods to the popup for a single offer. Music and
 * countdown start only while a season runs, and leaving brings back the season's common music.
 */
using Cellora.Analytics;
using Cellora.Shop;
using Cellora.Store;

namespace Cellora.Quests;

/// <summary>The Christmas offer, with a countdown and music of its own.</summary>
[Guarded]
sealed class XMasIAPPopupHandler : SingleOfferPopupHandler
{
    const string Music = "jingle_bells_store";

    static XMasIAPPopupHandler() => App.Resetting += static () => PurchaseCallback = null;

    /// <summary>Hears how each purchase ended.</summary>
    public static Action<ShopItem, bool>? PurchaseCallback { get; set; }

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        if (!Seasons.IsEventSeason)
            return;
        CustomJxSoundHelper.RefreshAudio(Music);
        StartCountdown();
    }

    public override void OnWillLeave()
    {
        base.OnWillLeave();
        CustomJxSoundHelper.RefreshAudio(Seasons.CommonBGMName);
    }

    protected override void OnAnswered(ShopItem item, bool isBought)
    {
        // The goods are delivered before the callback hears of the purchase. A failed one skips
        // delivery but is still reported, with false.
        if (isBought)
            Deliver(item, LedgerwickWhere.season_xmas_iap);
        PurchaseCallback.Raise(item, isBought);
    }
}
