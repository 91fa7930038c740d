using Cellora.Analytics;
using Cellora.Store;

namespace Cellora.Shop;

/// <summary>How every screen buys.</summary>
static class StoreHelper
{
    static readonly PurchaseOptions usual = new()
    {
        CreateLockScope = static () => new SceneLockScope("Loading..."),
        OnNoNetwork = StoreAlerts.Offline,

        // A player who has paid for the rotate mode before gets it back, where the store refuses to sell it twice.
        OnAdjustResult = static (output, bundleName) =>
            output is { Ok: false, Reason: Reason.DuplicateTransaction } && bundleName == ItemIds.RotateMode
                ? output with { Ok = true }
                : output,
    };

    /// <inheritdoc cref="PurchaseWrapper.Purchase"/>
    public static Task<bool> Purchase(string bundleName, Action<bool>? onAction = null, string? where = null) =>
        PurchaseWrapper.Purchase(bundleName, onAction, where, usual);

    public static ShopItem? FindItem(string id) => LedgerwickContext.Instance?.GetShopItemByID(id);

    /// <summary>The game's own record of a purchase, at the catalogue's price.</summary>
    [Guarded]
    public static void LogPurchase(string id, LedgerwickWhere where) =>
        LedgerwickLogger.SendLog(LedgerwickStatus.Buy, where, id, 1, FindItem(id)?.GetPriceNumber() ?? 0, true);
}
