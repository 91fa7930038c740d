using Cellora.Store;
using static Cellora.Analytics.CommonLogLedgerwickStatus;

namespace Cellora.Analytics;

/// <summary>
/// Reports whole transactions, with the worth of items from a table. The screens use <see cref="LedgerwickLogger"/>, which names
/// the level as the catalogue does and counts purchases by itself.
/// </summary>
[Guarded(GuardFamily.Utility)]
static class CommonLogLedgerwickLogger
{
    const string PurchasingCountKey = "LEDGERWICKLOG.V9";

    static readonly Dictionary<string, float> inventoryValues = [];
    static readonly Dictionary<string, string> inventoryAliases = [];

    static CommonLogLedgerwickLogger() => App.Resetting += () =>
    {
        inventoryValues.Clear();
        inventoryAliases.Clear();
    };

    public static int PurchasingCount
    {
        get => Preferences.GetInt(PurchasingCountKey);
        set => Saved.Set(PurchasingCountKey, value);
    }

    /// <summary>What one of these items is worth in money.</summary>
    public static void SetValue(string itemId, float value) => inventoryValues[itemId] = value;

    /// <summary>The name under which the item is reported.</summary>
    public static void SetAlias(string itemId, string alias) => inventoryAliases[itemId] = alias;

    public static string GetAlias(string itemId) => inventoryAliases.GetValueOrDefault(itemId, itemId);

    public static float GetTotalPrice(string itemId, int count) =>
        inventoryValues.TryGetValue(itemId, out var value) ? value * count : 0;

    /// <summary>A purchase, and everything that it brought.</summary>
    public static void SendIapLog(string where, string shopItemId)
    {
        if (LedgerwickContext.Instance?.GetShopItemByID(shopItemId) is not { } shopItem)
            return;

        PurchasingCount++;
        var transaction = new LedgerwickTransactionLogger();
        transaction.SendBuyLog(where, shopItemId, shopItem.price);
        foreach (var reward in shopItem.rewards)
            transaction.SendInventoryLog(EARN_IAP, where, reward.itemId, reward.count);
    }

    public static void ExchangeLog(string where, string useItemId, int useCount, string earnItemId, int earnCount)
    {
        var transaction = new LedgerwickTransactionLogger();
        transaction.SendInventoryLog(USE, where, useItemId, useCount);
        transaction.SendInventoryLog(EARN, where, earnItemId, earnCount);
    }

    /// <summary>An item that a video has earned, and that is used at once.</summary>
    public static void ExchangeLogByAd(string where, string useItemId, int useCount)
    {
        var transaction = new LedgerwickTransactionLogger();
        transaction.SendInventoryLog(EARN_AD, where, useItemId, useCount);
        transaction.SendInventoryLog(USE, where, useItemId, useCount);
    }

    public static void InventoryLog(CommonLogLedgerwickStatus status, string where, string itemId, int count) =>
        new LedgerwickTransactionLogger().SendInventoryLog(status, where, itemId, count);
}
