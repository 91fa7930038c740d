namespace Cellora.Store;

/// <summary>
/// The player's coins and goods. A change stays in memory until somebody calls <see cref="Save"/>, or the game pauses or ends.
/// </summary>
[Guarded(GuardFamily.Platform)]
static class Wallet
{
    static WalletInstance? current;

    static Wallet() => App.Resetting += () => (current, ItemChangedCallback, LoadingDoneCallback) = (null, null, null);

    /// <summary>With the amount that was asked for, negative for a use. While loading, with the whole new count.</summary>
    public static event Action<InventoryItem, int>? ItemChangedCallback;

    public static event Action? LoadingDoneCallback;

    public static WalletInstance? Current
    {
        get
        {
            if (current is null)
                Log.Error("Wallet.current is null");
            return current;
        }
        set
        {
            if (current is { Loaded: true })
                current.Save();
            current = value;
        }
    }

    public static IReadOnlyList<InventoryItem>? Inventory => Current?.Inventory;

    public static bool HasNonConsumable => Current is { HasNonConsumable: true };

    /// <summary>False before the platform has started its modules.</summary>
    public static bool IsValid() => current is { Loaded: true };

    public static InventoryItem? Get(string id) => Current?.Get(id);

    public static int GetItemCount(string id) => Current?.GetItemCount(id) ?? 0;

    public static void Gain(ShopItem newItem, string where) => Current?.Gain(newItem, where);

    public static void Gain(string inventoryItemId, int count, string where, Action? beforeTelling = null) =>
        Current?.Gain(inventoryItemId, count, where, beforeTelling);

    /// <summary>True as long as any of it was held, even too little: whoever names a price looks at the count first.</summary>
    public static bool Use(string id, int count, string where) => Current?.Use(id, count, where) ?? false;

    public static void Refund(ShopItem newItem) => Current?.Refund(newItem);

    /// <param name="ignorePrefsSave">The caller saves the preferences itself, together with something else.</param>
    public static bool Save(bool ignorePrefsSave = false) => Current?.Save(ignorePrefsSave) ?? false;

    public static string? ToJson() => Current?.ToJson();

    public static bool LoadFromJson(string json, bool ignoreChangedEvent = false) =>
        Current?.LoadFromJson(json, ignoreChangedEvent) ?? false;

    public static void MigrationFromBalanceToInventory(string inventoryItemId) =>
        Current?.MigrationFromBalanceToInventory(inventoryItemId);

    public static void FireItemChangedEvent(InventoryItem item, int count)
    {
        if (current is not null)
            ItemChangedCallback.Raise(item, count);
    }

    public static void FireLoadingDoneEvent()
    {
        if (current is not null)
            LoadingDoneCallback.Raise();
    }
}
