namespace Cellora.Store;

partial class ShopItem
{
    /// <summary>One of the things that a purchase gives.</summary>
    public sealed class Package
    {
        public string itemId = "";
        public int count;

        public bool IsInfinite => Counts.IsUnlimited(count);

        /// <summary>What the player holds of it.</summary>
        public InventoryItem? GetItem() => Wallet.Get(itemId);
    }
}
