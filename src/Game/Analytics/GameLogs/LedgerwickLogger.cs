using System.Globalization;
using Cellora.Data;
using Cellora.Store;
using static System.FormattableString;

namespace Cellora.Analytics;

/// <summary>Reports each coin and item that comes or goes, and each purchase.</summary>
[Guarded]
static class LedgerwickLogger
{
    /// <summary>What a coin is worth in money.</summary>
    public const float coinPrice = 0.00825f;

    /// <summary>Under this key the play page keeps the name of its level, for what happens outside of any.</summary>
    public const string LastLevelKey = "LAST_LEVEL_INFO";

    const string purchaseCountKey = "Purchase_Count";

    static string? txID;

    static LedgerwickLogger() => App.Resetting += () => (txID, GetCurrentLevelPostfix) = (null, null);

    /// <summary>The place that <see cref="LedgerwickWhere.current_level"/> stands for; the play page sets it.</summary>
    public static string? GetCurrentLevelPostfix { get; set; }

    /// <summary>
    /// Called after the wallet has changed. The price is that of one item. Of the records of one action only the first is a new
    /// transaction. For a purchase the name is the shop item's id, and a record for each of its rewards follows by itself.
    /// </summary>
    public static void SendLog(LedgerwickStatus status, LedgerwickWhere where, string itemName, int itemCount, float itemPrice,
        bool isNewTransaction = true)
    {
        var transaction = GetTxID(isNewTransaction);
        var place = where == LedgerwickWhere.current_level ? GetCurrentLevelPostfix : where.ToString();
        var level = GetLevelString(DataContainer.Data.currentLevel);
        var price = (itemCount * itemPrice).ToString("F2", CultureInfo.InvariantCulture);
        var purchases = GetPurchaseCount(status);

        SendRecord(status, itemName, itemCount);
        if (status == LedgerwickStatus.Buy)
            foreach (var reward in RewardsOf(itemName))
                SendRecord(LedgerwickStatus.Earn_iap, reward.itemId, reward.count);

        void SendRecord(LedgerwickStatus what, string item, int count) =>
            Send([transaction, what, place, level, GetItemName(item), count, price, GetCurrentCount(item), purchases]);
    }

    public static string GetLevelString(Level? level)
    {
        if (level == null)
            return Preferences.GetText(LastLevelKey, "000_NORMAL/000_Novice/1@unknown")!;
        var author = string.IsNullOrEmpty(level.author) ? "unknown" : level.author;
        return Invariant($"000_NORMAL/{GetPackIdx():D3}_{DataContainer.Data.currentPackage?.name}/{level.num + 1}@{author}");
    }

    static string GetTxID(bool isNewTransaction) => isNewTransaction || txID == null ? txID = Guid.NewGuid().ToString() : txID;

    static int GetPackIdx() => Math.Max(Array.IndexOf(DataContainer.Data.packages, DataContainer.Data.currentPackage), 0);

    static string GetItemName(string itemName) => itemName == "legacycoin" ? "coin" : itemName;

    static int? GetCurrentCount(string itemName) =>
        LedgerwickContext.Instance?.GetInventoryItemByID(itemName) == null ? null : Wallet.GetItemCount(itemName);

    /// <summary>Counts a purchase as well. None for what has nothing to do with one.</summary>
    static int? GetPurchaseCount(LedgerwickStatus status)
    {
        if (status == LedgerwickStatus.Buy)
            Saved.Set(purchaseCountKey, Preferences.GetInt(purchaseCountKey) + 1);
        return status is LedgerwickStatus.Buy or LedgerwickStatus.Earn_iap ? Preferences.GetInt(purchaseCountKey) : null;
    }

    static ShopItem.Package[] RewardsOf(string shopItemId)
    {
        var shopItem = LedgerwickContext.Instance?.GetShopItemByID(shopItemId);
        if (shopItem == null)
            R7NLogger.LogWarning(
                $"LedgerwickLogger.SendLog: the shop has no item '{shopItemId}', so its rewards are not reported.");
        return shopItem?.rewards ?? [];
    }

    static void Send(object?[] values)
    {
        Debugger.Verbose(
            "Ledgerwick Custom Log" + string.Concat(values.Select((value, i) => Invariant($"\nv{i + 1} : {value}"))));
        AnalyticsHelper.LogEvent(CommonLogConstants.LedgerwickInfoEventName, values);
    }
}
