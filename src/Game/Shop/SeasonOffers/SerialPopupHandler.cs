/*
 * Shows up to three steps of the running season as tiers, each locked until the one before it is
 * bought. OnWillEnter fills the tiers and starts the countdown, and UpdateIAP fills them again
 * when a purchase is announced while the popup is enabled. A click runs OnClickBuy, which asks the
 * subclass through MayBuy and LogPlace.
 */
using Cellora.Analytics;
using Cellora.Quests;

namespace Cellora.Shop;

/// <summary>Sells the season's steps one after the other, and closes after the last.</summary>
[Guarded]
abstract class SerialPopupHandler : SeasonOfferPopupHandler
{
    readonly SerialItem[] serialItems;

    protected SerialPopupHandler() => serialItems = [new(OnClickBuy), new(OnClickBuy), new(OnClickBuy)];

    protected override float WindowHeight => 128;

    protected override Element Goods() => new Column { Spacing = 8, With = { serialItems[0], serialItems[1], serialItems[2] } };

    protected abstract bool MayBuy(StepIAPSetting step);

    /// <summary>Where the purchase of this item is recorded.</summary>
    protected abstract LedgerwickWhere LogPlace(string id);

    protected override void OnEnabled() => SubscribeUntilDisabled(
        () => SeasonIAPPurchases.Purchased += OnIAPPurchased, () => SeasonIAPPurchases.Purchased -= OnIAPPurchased);

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        window.Picture = "gift_open";
        // Without a running event the title stays as the base class set it, and no countdown
        // starts.
        if (Seasons.CurrentEvent is not { } season)
            return;
        frame.Title = $"{season.DisplayName} packs";
        UpdateIAP();
        StartCountdown();
    }

    void OnIAPPurchased(string itemName) => UpdateIAP();

    void UpdateIAP()
    {
        var steps = Seasons.CurrentEvent?.Info.StepIAPList ?? [];
        var isLocked = false;
        foreach (var (place, tier) in serialItems.Index())
        {
            tier.Show(steps.ElementAtOrDefault(place), isLocked);
            // A tier without a step counts as not bought. With only the first pack bought, the
            // tiers receive false, false, true: the second is open and the third locked.
            isLocked = tier.IAPItem is not { } step || !SeasonIAPPurchases.IsPurchased(step.ItemName);
        }
    }

    async Task OnClickBuy(SerialItem tier)
    {
        // The order matters: the store is asked last, and IsStillOnSale closes the popup itself
        // when the offer has ended.
        if (tier is not { IsUnlocked: true, IAPItem: { } step } || !IsStillOnSale(step) || !MayBuy(step)
            || !await StoreHelper.Purchase(step.ItemName))
            return;
        StoreHelper.LogPurchase(step.ItemName, LogPlace(step.ItemName));
        if (tier == serialItems[^1])
            CloseAfterCoins(tier.Pile);
        else
        {
            coinUI.CoinAnimation(tier.Pile.WorldPosition, null);
            ApplySeason();
        }
    }
}
