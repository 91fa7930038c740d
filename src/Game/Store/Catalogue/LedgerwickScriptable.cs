namespace Cellora.Store;

/// <summary>The catalogue as it ships, in the resource of this name.</summary>
sealed class LedgerwickScriptable
{
    public InventoryItem[] inventoryItems = [];
    public ShopItem[] shopItems = [];
}
