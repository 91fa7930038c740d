using System.Numerics;
using Cellora.Quests;
using Cellora.Store;

namespace Cellora.Shop;

/// <summary>The title page's sale. Its parameter is a list that begins with the world position of its button.</summary>
[Guarded]
sealed partial class SpecialSalePopupHandler : SalePopupHandler
{
    /// <summary>The sale takes 41 % off.</summary>
    const float FullPriceFactor = 1.6949153f;

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        grow.Origin = param is IReadOnlyList<object?> and [Vector3 button, ..] ? button.AsVector2() : null;
        var item = StoreHelper.FindItem(ItemIds.BigThanks);
        amount.Text = Digits.Group(item?.CountOf(ItemIds.Coin) ?? 0);
        allPackages.Active = item?.CountOf(ItemIds.UnlockAllPackages) > 0;
        price.ShowPriceOf(ItemIds.BigThanks);
        fullPrice.Show(ServerPrice.GetItemPrice(ItemIds.BigThanks, FullPriceFactor));
    }

    public override void OnEscape()
    {
        CustomJxSoundHelper.Play(SoundButton.ClickSound);
        base.OnEscape();
    }

    Task OnClickSale() => Buy(ItemIds.BigThanks);
}
