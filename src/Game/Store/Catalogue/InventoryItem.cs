namespace Cellora.Store;

/// <summary>
/// A kind of good. In the catalogue its count is what a new player starts with, in the wallet what the player holds.
/// </summary>
sealed class InventoryItem
{
    public string id = "";
    public string name = "";
    public int count;

    /// <summary>It is spent, like coins. The others are owned once.</summary>
    public bool consumable;

    public bool hidden = true;

    /// <summary>What one of it is worth in money, for the statistics.</summary>
    public float unitPrice;

    public InventoryItem() { }

    /// <summary>A new player's holding of that good.</summary>
    public InventoryItem(string id)
    {
        (this.id, hidden) = (id, false);
        var kind = LedgerwickInstance.Instance?.GetInventoryItemByID(id);
        Assertion.Check(kind is not null, $"Inventory Item Not Found : {id}");
        if (kind is null)
            return;
        (name, consumable, hidden, unitPrice) = (kind.name, kind.consumable, kind.hidden, kind.unitPrice);
        count = kind.IsInfinite ? Counts.Unlimited : kind.count;
    }

    public bool IsInfinite => Counts.IsUnlimited(count);
}
