/*
 * Searches the catalogue's shop items and kinds of goods by their keys. The public lookups hand a
 * key selector and their own name to Find, which compares exactly and answers null when nothing
 * matches. Both arrays live in scriptable, so setting one changes what later lookups see.
 */
namespace Cellora.Store;

// Looking things up. Where two entries match, the first one counts.
partial class LedgerwickInstance
{
    public ShopItem[] ShopItems
    {
        get => scriptable.shopItems;
        set => scriptable.shopItems = value;
    }

    public InventoryItem[] InventoryItems
    {
        get => scriptable.inventoryItems;
        set => scriptable.inventoryItems = value;
    }

    public ShopItem? GetShopItemByID(string? id) => Find(ShopItems, static item => item.id, id, nameof(GetShopItemByID));

    public ShopItem? GetShopItemByProductID(string? id) =>
        Find(ShopItems, static item => item.GetProductID(), id, nameof(GetShopItemByProductID));

    /// <summary>
    /// Gives the same answer as the lookup by product id, since both keys read productId.
    /// </summary>
    public ShopItem? GetShopItemByPriceID(string? id) =>
        Find(ShopItems, static item => item.GetPriceID(), id, nameof(GetShopItemByPriceID));

    /// <summary>The catalogue's own record: what the player holds is in the <see cref="Wallet"/>.</summary>
    public InventoryItem? GetInventoryItemByID(string? id) =>
        Find(InventoryItems, static item => item.id, id, nameof(GetInventoryItemByID));

    /// <summary>None when the catalogue has no such parent.</summary>
    public List<string>? GetChildProductIDs(string? parentProductId)
    {
        Assertion.Check(!string.IsNullOrEmpty(parentProductId),
            "LedgerwickInstance.GetChildProductIDs parentProductId instance is null or emtpy");
        // Children name their parent by id, not by product id, so the parent is looked up first. A
        // parent without children gives an empty list, not null.
        return GetShopItemByProductID(parentProductId) is { } parent
            ? [.. ShopItems.Where(item => item.parentId == parent.id).Select(item => item.GetProductID())]
            : null;
    }

    /// <summary>
    /// The asker's name serves only the assertion's message, to tell which lookup got the empty id.
    /// </summary>
    static T? Find<T>(T[] items, Func<T, string> keyOf, string? id, string asker) where T : class
    {
        if (string.IsNullOrEmpty(id))
            Assertion.Check(false, $"LedgerwickInstance.{asker} id instance is null or empty");
        return Array.Find(items, item => keyOf(item) == id);
    }
}
