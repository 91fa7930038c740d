using System.Globalization;
using Cellora.Data;
using Cellora.Store;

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
        starCount.Text = Digits.Group(Math.Max(target - DataContainer.Data.StarCount(), 0));

        // Restored or delivered since the title page last looked: the store would refuse to sell it again.
        if (data.iap is { } id && Wallet.GetItemCount(id) > 0)
        {
            Unlock();
            Close(true);
        }
    }

    Task OnClick_buy() => Buy(data?.iap, Unlock);

    void Unlock() => data!.SaveMarked(
        "IapUnLockPackagePopupHandler.OnClick_buy", static record => (record.isLocked, record.isNewUnlock) = (false, true));
}
