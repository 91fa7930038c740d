using Cellora.Store;

namespace Cellora.Services;

/// <summary>An entry of the gift inbox. The names of its fields are those of the service, and are stored too.</summary>
sealed class ItemInfo
{
    const string Source = "frostkin";

    public string _id = "";

    /// <summary>"shop" or "inventory": in which of the catalogue's lists <see cref="itemId"/> stands.</summary>
    public string? type;
    public string itemId = "";
    public string? itemName;
    public int itemCount;
    public string? inGameNotiTitle;
    public string? inGameNotiMsg;

    /// <summary>Only words for the player; it holds nothing.</summary>
    public bool IsNotice() => itemId == "notification";

    /// <summary>False for a gift that only another version of the game knows.</summary>
    public bool CanGain() => type switch
    {
        "shop" => LedgerwickContext.Instance?.GetShopItemByID(itemId) is not null,
        "inventory" => LedgerwickContext.Instance?.GetInventoryItemByID(itemId) is not null,
        _ => false,
    };

    /// <summary>Saving the wallet is the caller's business.</summary>
    [Guarded(GuardFamily.Platform)]
    public void Gain()
    {
        R7NLogger.Log($"------- ItemInfo.Gain : type : {type}");
        if (type == "inventory")
            Wallet.Gain(itemId, itemCount, Source);
        else if (type != "shop")
            R7NLogger.LogWarning($"not support type : {type}");
        else if (LedgerwickContext.Instance?.GetShopItemByID(itemId) is not { } item)
            R7NLogger.LogWarning($"wrong itemId (shop item) : {itemId}");
        else
            for (var given = 0; given < itemCount; given++)
                Wallet.Gain(item, Source);
    }

    public override string ToString() =>
        FormattableString.Invariant($"{_id} / {type} / {itemId} / {itemCount} / {inGameNotiTitle} / {inGameNotiMsg}");
}
