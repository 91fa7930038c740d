namespace Cellora.Net;

/// <summary>What the control centre needs of the catalogue and the wallet.</summary>
interface IGiftWallet
{
    static Link<IGiftWallet> Link { get; } = new();

    /// <summary>Until then, whatever is gained would be lost.</summary>
    bool IsLoaded { get; }

    GiftItem? GetInventoryItem(string id);

    GiftItem? GetShopItem(string id);

    /// <summary>So many times the reward, in memory.</summary>
    void Gain(string itemId, int count, int times, string where);

    /// <summary>Stores the wallet, and with it all preferences in one go.</summary>
    void Save();
}
