using System.Globalization;
using Cellora.Data;

namespace Cellora.Shop;

/// <summary>Sells the current package to a player who hasn't the stars for it yet.</summary>
[Guarded]
sealed partial class IapUnLockPackagePopupHandler : SalePopupHandler
{
    Package? data;

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        data = DataContainer.Data.currentPackage!;
        frame.Title = data.display;
        itemPrice.ShowPriceOf(data.iap);

        // Some packages can only be bought.
        stars.Active = int.TryParse(data.unLockTarget, CultureInfo.InvariantCulture, out var target);
        starCount.Text = Math.Max(target - DataContainer.Data.StarCount(), 0).ToString(CultureInfo.InvariantCulture);
    }

    Task OnClickBuy() => Buy(data?.iap, Unlock);

    void Unlock() => data!.SaveMarked(
        "IapUnLockPackagePopupHandler.OnClick_buy", static record => (record.isLocked, record.isNewUnlock) = (false, true));
}
