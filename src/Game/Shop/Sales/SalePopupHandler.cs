using Cellora.Analytics;

namespace Cellora.Shop;

/// <summary>Sells one item. It closes with true when that was bought, and with false when the player leaves.</summary>
[Guarded]
abstract class SalePopupHandler : PopupHandler
{
    /// <summary>It stays set after a purchase that was made: nothing may then close with false, or buy again.</summary>
    bool isBuying;

    public override void OnWillEnter(object? param) => isBuying = false;

    public override void OnEscape()
    {
        if (!isBuying)
            Close(false);
    }

    protected async Task Buy(string? id, Action? deliver = null)
    {
        if (isBuying || string.IsNullOrEmpty(id))
            return;
        isBuying = true;
        if (!await StoreHelper.Purchase(id))
        {
            isBuying = false;
            return;
        }
        deliver.Raise();
        StoreHelper.LogPurchase(id, LedgerwickWhere.packagescene);
        Close(true);
    }
}
