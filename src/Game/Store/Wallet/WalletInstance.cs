namespace Cellora.Store;

/// <summary>The holdings behind <see cref="Wallet"/>, in the order in which the player first had them.</summary>
sealed partial class WalletInstance(LedgerwickInstance catalogue)
{
    readonly List<InventoryItem> items =
        [.. catalogue.InventoryItems.Where(kind => kind.consumable).Select(kind => new InventoryItem(kind.id))];

    public bool Loaded { get; private set; }

    public IReadOnlyList<InventoryItem> Inventory
    {
        get
        {
            if (!Loaded)
                Log.Error("Accessing Unloaded Wallet");
            return items;
        }
    }

    public bool HasNonConsumable => items.Exists(static item => !item.consumable && item.count != 0);

    public InventoryItem? Get(string? id) => Inventory.FirstOrDefault(item => item.id == id);

    public int GetItemCount(string id) => Get(id)?.count ?? 0;

    /// <param name="beforeTelling">
    /// Runs when all rewards are counted and no listener has heard of any. What it saves is the whole purchase, never a part.
    /// </param>
    public void Gain(ShopItem newItem, string where, Action? beforeTelling = null)
    {
        Log.Info($"wallet.Gain : {newItem.id}");
        var gains = Array.ConvertAll(newItem.rewards, ProcessPackageGain);
        beforeTelling?.Invoke();
        foreach (var gain in gains)
            TellGain(gain, where, isPaid: where is WalletSource.Iap or WalletSource.Recovery);
    }

    /// <param name="beforeTelling">
    /// Runs when it is counted and no listener has heard of it: the place to save it with its cause.
    /// </param>
    public void Gain(string inventoryItemId, int count, string where, Action? beforeTelling = null)
    {
        Log.Info(FormattableString.Invariant($"wallet.Gain : {inventoryItemId}  count:{count}"));
        if (IsRefused(inventoryItemId, count))
            return;
        var item = GetOrAdd(inventoryItemId);
        item.count = Counts.Add(item.count, count);
        beforeTelling?.Invoke();
        TellGain(new(item, count, item.count), where, isPaid: where == WalletSource.Iap);
    }

    public bool Use(string id, int count, string where)
    {
        var item = Get(id);
        if (item is null)
            Log.Error($"Wallet Error : Use of non-existing item [{id}]");
        if (item is null or { count: 0 })
            return false;
        if (item.IsInfinite)
            return true;
        if (IsRefused(id, count))
            return false;

        var use = new WalletChange(item, count, item.count = Counts.Add(item.count, -count));
        Wallet.FireItemChangedEvent(item, -count);
        Assertion.Check(where != WalletSource.Iap, "WalletInstance.Use where is iap!!");
        if (where != WalletSource.RestoreExpired)
            WalletReports.LogUse(use, where);
        return true;
    }

    public void Refund(ShopItem newItem)
    {
        Log.Info($"wallet.Refund : {newItem.id}");
        foreach (var reward in newItem.rewards)
        {
            if (Get(reward.itemId) is not { } item)
                continue;
            item.count = reward.IsInfinite
                ? catalogue.GetInventoryItemByID(item.id)?.count ?? item.count
                : Counts.Add(item.count, -reward.count);
            Wallet.FireItemChangedEvent(item, -reward.count);
        }
    }

    WalletChange ProcessPackageGain(ShopItem.Package reward)
    {
        var item = GetOrAdd(reward.itemId);
        item.count = reward.IsInfinite ? reward.count : Counts.Add(item.count, reward.count);
        return new(item, reward.count, item.count);
    }

    InventoryItem GetOrAdd(string id)
    {
        if (Get(id) is { } held)
            return held;
        items.Add(new(id));
        return items[^1];
    }

    static void TellGain(WalletChange gain, string where, bool isPaid)
    {
        Wallet.FireItemChangedEvent(gain.Item, gain.Count);
        if (where != WalletSource.Restore)
            WalletReports.LogItemTransaction(gain, where, isPaid);
    }

    /// <summary>A negative amount would turn a gain into a loss, and a price into a present.</summary>
    static bool IsRefused(string id, int count)
    {
        if (count < 0)
            Log.Error(FormattableString.Invariant($"Wallet Error : [{id}] is not changed by a negative count ({count})"));
        return count < 0;
    }
}
