/*
 * Fills the shop popup on entry and carries out its purchases. Buying a pack or the end of ads
 * waits for StoreHelper.Purchase and stops on a false answer; only then does it log the sale and
 * update the buttons. InvalidatePurchase is the shared refresh of the ad buttons, run on entry,
 * after purchases, through a restore and on wallet changes. Coins from packs and season tiles take
 * the same flight to the coin bar.
 */
using System.Numerics;
using Cellora.Flow;
using Cellora.Quests;
using Cellora.Store;

namespace Cellora.Shop;

/// <summary>The shop: the season's offers, six packs of coins, the end of ads, and coins for a video.</summary>
[Guarded]
sealed partial class StorePopupHandler : PopupHandler
{
    /// <summary>From the smallest to the largest, each with its tag.</summary>
    static readonly (string Id, string Tag)[] coinPacks =
    [
        ("coin120", ""), ("coin620", ""), ("coin1320", "Popular"),
        ("coin2720", ""), ("coin5680", ""), ("coin9120", "Best value"),
    ];

    public static bool IsValentineEvent => SeasonEventManager.Instance.CurrentEvent is { IsValentine: true };

    /// <summary>
    /// Tests for "not 0" rather than "above 0" because a negative count means without limit.
    /// Without an inventory the list is empty.
    /// </summary>
    static string[] LastingGoods =>
        [.. Wallet.Inventory?.Where(static item => item is { consumable: false, count: not 0 }).Select(static item => item.name) ?? []];

    static bool OwnsAdFree => Wallet.IsValid() && Wallet.GetItemCount(ItemIds.AdFree) > 0;

    /// <summary>These two stores restore purchases by themselves.</summary>
    static bool NeedsRestore => PlatformContext.StoreType is not (StoreType.GoogleStore or StoreType.AmazonStore);

    public static string? GetItemPrice(string itemName) => StoreHelper.FindItem(itemName)?.GetPriceString();

    public override void OnWillEnter(object? param)
    {
        SubscribeUntilDisabled(
            () => Wallet.ItemChangedCallback += OnChangedItem, () => Wallet.ItemChangedCallback -= OnChangedItem);
        foreach (var pack in packs)
            pack.ShowItem();
        removeAdsPrice.ShowPriceOf(ItemIds.AdFree);
        restoreButton.Active = NeedsRestore;
        OfferFreeCoins();
        InvalidatePurchase();
        IAPRefresh();
        // Comes last, since the season refresh before it changes the tiles and the padding of the
        // scrolled body.
        scroll.VerticalPart = 1;
    }

    /// <summary>A banner may have come, or gone, while the shop still rose: its place is final only now.</summary>
    public override void OnDidEnter(object? param) => ScreenEdges.Refresh();

    public override void OnEscape()
    {
        CustomJxSoundHelper.Play(SoundButton.ClickSound);
        Close();
    }

    async Task OnClickBuyItem(CoinPackTile pack)
    {
        if (!await StoreHelper.Purchase(pack.Name))
            return;
        StoreHelper.LogPurchase(pack.Name, Director.GetLedgerwickWhereInPlayShop);
        InvalidatePurchase();
        FlyCoinsToCoinBar(pack.Pile, null);
    }

    async Task OnClickRemoveAds()
    {
        // An owner stops at the first test, so no second purchase is started.
        if (OwnsAdFree || !await StoreHelper.Purchase(ItemIds.AdFree))
            return;
        Director.RemoveBanner();
        InvalidatePurchase();
        QuestReporter.PurchaseAdfree();
        StoreHelper.LogPurchase(ItemIds.AdFree, Director.GetLedgerwickWhereInPlayShop);
    }

    async Task OnClickRestore()
    {
        // Copied into an array before the restore, because the wallet changes under it. If it held
        // A before and holds A and B afterwards, Except leaves B to be reported.
        var before = LastingGoods;
        var isDone = await Director.Restore(InvalidatePurchase);
        StoreAlerts.Restored(isDone, [.. LastingGoods.Except(before)]);
    }

    void OnChangedItem(InventoryItem item, int count) => InvalidatePurchase();

    /// <summary>Any purchase ends the ads.</summary>
    void InvalidatePurchase()
    {
        // Exactly one of the two shows. The choice follows Director.IsAdFree, while the click on
        // removal asks the wallet for the ad-free good itself.
        removeAdsOwned.Active = Director.IsAdFree;
        removeAds.Active = !removeAdsOwned.Active;
    }

    void FlyCoinsToCoinBar(SceneObject from, Action? after)
    {
        var size = new Vector2(CoinUIControl.CoinSize);
        // Set before the flight starts and cleared on landing, before the follow-up runs, so that
        // a refresh in the follow-up finds the bar no longer waiting.
        coins.AwaitsCoins = true;
        CanvasCoinFlight.Fly(
            this, Owner.FindBelow<Canvas>(), from.WorldPosition, coins.IconPosition, "coin", size, OnLanded, endSizePx: size);

        void OnLanded()
        {
            coins.AwaitsCoins = false;
            after.Raise();
        }
    }
}
