using Cellora.Analytics;
using Cellora.Quests;
using Cellora.Store;

namespace Cellora.Shop;

/// <summary>Sells one offer of the season: always the one whose price it shows.</summary>
[Guarded]
abstract class SingleOfferPopupHandler : SeasonOfferPopupHandler
{
    Row amountRow = null!;
    Label amount = null!;
    Label terms = null!;
    ShopItem? item;

    /// <summary>The season's own record of the item, if it has one.</summary>
    StepIAPSetting? Offer => Seasons.CurrentEvent?.Info.NormalIAPList.Find(offer => offer.ItemName == item?.id);

    protected override Element Goods() => new Column
    {
        Align = Align.Top, Spacing = 8, Padding = new(0, 8, 0, 4),
        With = { (amountRow = OfferCard.Amount(out amount)), (terms = new Label("", Fonts.Caption) { Color = Palette.Umber }) },
    };

    /// <summary>The catalogue's id of what is sold, if anything is.</summary>
    protected virtual string? ItemFor(object? param) => Seasons.GetPopupShowIAP()?.ItemName;

    /// <summary>The store has answered, and a bought item is marked. The popup may have gone meanwhile.</summary>
    protected abstract void OnAnswered(ShopItem item, bool isBought);

    protected virtual string AmountOf(ShopItem item) => Digits.Group(item.CountOf(ItemIds.Coin));

    protected virtual bool MayBuy(ShopItem item) => Seasons.CanUseIAP(Offer);

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        item = ItemFor(param) is { } id ? StoreHelper.FindItem(id) : null;
        frame.Title = Offer?.Title is { Length: > 0 } title ? title : frame.Title; // as on its tile in the shop
        amountRow.Active = buy.Active = buy.Interactable = item is not null;
        amount.Text = item is null ? "" : AmountOf(item);
        terms.Text = item is null ? "Nothing is on offer now." : Offer is { ShouldBuyOnce: false } ? "" : "Once this season";
        window.Picture = item is null ? "chest_closed" : StoreSeasonIAPHandler.ResolveSprite(Offer?.IconSprite) ?? "coins_5";
        buy.ShowPriceOf(item?.id);
        buy.ClickedAsync = OnClickBuy;
    }

    /// <summary>How most offers end: the coins fly, then the popup closes.</summary>
    protected void Deliver(ShopItem bought, LedgerwickWhere where)
    {
        CloseAfterCoins(window.Pile);
        StoreHelper.LogPurchase(bought.id, where);
    }

    async Task OnClickBuy()
    {
        if (item is not { } shown || !IsStillOnSale(Offer) || !MayBuy(shown))
            return;
        var isBought = await StoreHelper.Purchase(shown.id);
        if (isBought)
            buy.Interactable = false;
        OnAnswered(shown, isBought);
    }
}
