using System.Globalization;

namespace Cellora.Store;

/// <summary>Something that the game sells.</summary>
[Guarded(GuardFamily.Platform)]
sealed partial class ShopItem
{
    public enum Category { Item, Reward }

    public string id = "";
    public ItemType type;

    /// <summary>The name of a sprite.</summary>
    public string icon = "";

    public ProductType productType;
    public string name = "";
    public string description = "";
    public bool enabled = true;

    /// <summary>The first one stands for the whole item: whoever holds it has bought the item.</summary>
    public Package[] rewards = [];

    /// <summary>A plain number, in dollars.</summary>
    public string price = "";

    public string? serverPrice;
    public string productId = "";

    /// <summary>The item of which this one is a single store's variant.</summary>
    public string parentId = "";

    public bool Consumable => productType == ProductType.Consumable;

    public bool IsSellable => enabled && rewards.Length > 0
        && rewards[0].GetItem() is null or { IsInfinite: false } and ({ consumable: true } or { count: 0 });

    public bool IsInfinite
    {
        get
        {
            if (rewards.Length == 0)
                Log.Error($"ShopItem \"{id}\" rewards is not set");
            return rewards is [{ IsInfinite: true }, ..];
        }
    }

    public string ServerPriceKey => $"R7N_SISP_{id}";

    public bool IsCashPrice() => type == ItemType.Cash2Item;

    public bool IsActionPrice() => type == ItemType.Action2Item;

    public bool IsTangibleItem() => IsCashPrice();

    public ItemType GetPriceType() => IsCashPrice() ? ItemType.Cash2Item : ItemType.Action2Item;

    public string GetPriceID() => productId;

    public string GetProductID() => productId;

    public string GetParentID() => parentId;

    public string GetPrice() => price;

    /// <summary>The catalogue's price for sums and statistics; none when it is no number.</summary>
    public float? GetPriceNumber() =>
        float.TryParse(GetPrice(), NumberStyles.Any, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number)
            ? number
            : null;

    /// <summary>How much of that good one purchase gives.</summary>
    public int CountOf(string itemId) => rewards.Where(reward => reward.itemId == itemId).Sum(reward => reward.count);

    /// <summary>What a price button says: the store's price of this run, or of an earlier one, or else the catalogue's.</summary>
    public string GetPriceString()
    {
        if (Ledgerwick.IsPractice)
            return PracticeStore.PriceText;
        if (string.IsNullOrWhiteSpace(serverPrice) && Preferences.Has(ServerPriceKey))
            serverPrice = Preferences.GetText(ServerPriceKey);
        return string.IsNullOrWhiteSpace(serverPrice) ? $"$ {price}" : serverPrice;
    }

    /// <summary>The caller saves the preferences, once for all items.</summary>
    public void SetServerPrice(string sPrice) => Preferences.Set(ServerPriceKey, serverPrice = sPrice);
}
