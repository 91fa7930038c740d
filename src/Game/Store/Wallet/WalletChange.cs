namespace Cellora.Store;

/// <summary>So many of a good were gained or used, which left the player with that total.</summary>
readonly record struct WalletChange(InventoryItem Item, int Count, int Total)
{
    public float UnitPrice => MathF.Round(Item.unitPrice * 10000) / 10000;
}
