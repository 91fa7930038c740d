using Cellora.Net;

namespace Cellora.Store;

/// <summary>The control centre's way to the catalogue and the wallet.</summary>
sealed class GiftWallet : IGiftWallet
{
    public bool IsLoaded => Wallet.IsValid();

    public GiftItem? GetInventoryItem(string id) =>
        LedgerwickContext.Instance?.GetInventoryItemByID(id) is { } item ? new(item.id, item.name, [(item.id, 1)]) : null;

    public GiftItem? GetShopItem(string id) => LedgerwickContext.Instance?.GetShopItemByID(id) is { } item
        ? new(item.id, item.name, [.. item.rewards.Select(reward => (reward.itemId, reward.count))])
        : null;

    /// <summary>A product that overflows would read as "without limit".</summary>
    public void Gain(string itemId, int count, int times, string where) =>
        Wallet.Gain(itemId, Counts.IsUnlimited(count) ? count : (int)Math.Min((long)count * times, Counts.Most), where);

    public void Save() => Wallet.Save();
}
