using System.Globalization;

namespace Cellora.Store;

// The stored form is like the cloud save's: one list in which ids and counts take turns, ["coin",120,"hint",3].
partial class WalletInstance
{
    public const string StorageKey = "wallet_inventory";
    const string OldBalanceKey = "wallet_balance";

    /// <summary>
    /// Goods that this catalogue lacks. They are stored for the day when the player goes back to the later version that sells them.
    /// </summary>
    public IReadOnlyDictionary<string, int> Unlisted { get; set; } = new Dictionary<string, int>();

    IEnumerable<object> Pairs => Inventory.SelectMany(static item => new object[] { item.id, item.count });

    public void Load()
    {
        Loaded = true;
        var stored = Preferences.GetText(StorageKey);
        var list = stored == "" ? [] : ReadStored(stored);
        if (LoadInternal(list ?? [], ignoreChangedEvent: false) && list is not null)
            return;
        Log.Warning("Data is corrupted or encrypted with a different key. Resetting inventory.");
        UnreadableWallets.Keep(stored);
    }

    public bool Save(bool ignorePrefsSave = false)
    {
        if (!Loaded)
        {
            Log.Error("Can't Save non initialized Wallet");
            return false;
        }
        var json = Json.Write(Pairs.Concat(Unlisted.SelectMany(static good => new object[] { good.Key, good.Value })));
        var stored = StoreCryptoUtility.Encrypt(json);
        if (string.IsNullOrEmpty(stored))
        {
            R7NLogger.LogWarning("WalletInstance.Save: Encryption failed. Saving as plain text as fallback.");
            stored = json;
        }
        Preferences.Set(StorageKey, stored);
        if (!ignorePrefsSave)
            Preferences.Save();
        return true;
    }

    /// <summary>For the cloud save, with the goods of this catalogue only.</summary>
    public string ToJson() => Json.Write(Pairs);

    /// <summary>Sets the counts that the list names and leaves the others. False when it can't be read to its end.</summary>
    public bool LoadFromJson(string json, bool ignoreChangedEvent)
    {
        Loaded = true;
        return LoadInternal(json.ArrayListFromJson(), ignoreChangedEvent);
    }

    /// <summary>Early versions kept one number in place of a wallet.</summary>
    public void MigrationFromBalanceToInventory(string inventoryItemId)
    {
        var item = Get(inventoryItemId);
        Assertion.Check(item is not null,
            $"MigrationFromBalanceToInventory : you must prepare Inventory Item at Context _ Id : {inventoryItemId}");
        if (item is { count: 0 })
        {
            Assertion.Check(item.consumable, "MigrationFromBalaceToInventory : plz set GameMoney's consumable to true ");
            item.count = Preferences.GetInt(OldBalanceKey);
        }
        else if (item is not null)
        {
            R7NLogger.Log($"MigrationFromBalanceToInventory : inventoryItemId Already exist _ now count is : {item.count}");
        }
    }

    /// <summary>Old versions, and devices without an id, store the list in the clear.</summary>
    static List<object?>? ReadStored(string stored) =>
        (stored.TrimStart().StartsWith('[') ? stored : StoreCryptoUtility.Decrypt(stored))?.ArrayListFromJson();

    [Guarded(GuardFamily.Platform)]
    bool LoadInternal(List<object?>? list, bool ignoreChangedEvent)
    {
        if (list is null)
            Log.Warning("Error loading wallet_inventory");
        foreach (var pair in list?.Chunk(2) ?? [])
        {
            var count = pair.ElementAtOrDefault(1) ?? throw new FormatException($"The wallet has no count for '{pair[0]}'.");
            SetCount(pair[0] as string, Convert.ToInt32(count, CultureInfo.InvariantCulture), ignoreChangedEvent);
        }
        Wallet.FireLoadingDoneEvent();
        return list is not null;
    }

    void SetCount(string? id, int count, bool ignoreChangedEvent)
    {
        if (id is null || (Get(id) ?? catalogue.GetInventoryItemByID(id)) is null)
        {
            Log.Warning($"Wallet.Load ItemID Not Found : {id}");
            if (id is not null)
                Unlisted = new Dictionary<string, int>(Unlisted) { [id] = count };
            return;
        }
        var item = GetOrAdd(id);
        item.count = count;
        if (!ignoreChangedEvent)
            Wallet.FireItemChangedEvent(item, count);
    }
}
