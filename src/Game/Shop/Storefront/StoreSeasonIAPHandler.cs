using Cellora.Quests;
using Cellora.Store;

namespace Cellora.Shop;

/// <summary>One offer of the season, as a tile in the shop.</summary>
[Guarded]
sealed partial class StoreSeasonIAPHandler : Field
{
    ShopItem? shopItem;
    StepIAPSetting? offer;

    public StoreSeasonIAPHandler() => Layout();

    /// <summary>Hears how each purchase ended.</summary>
    public Action<ShopItem, bool>? PurchaseCallback { get; set; }

    public Image Icon => icon;

    public ButtonLook Look
    {
        get => buy.Look;
        set => buy.Look = value;
    }

    /// <summary>The name of the drawing that a setting's path means: its last part, or else the first word of that.</summary>
    public static string? ResolveSprite(string? path)
    {
        var name = path?.Split('/')[^1].Trim() ?? "";
        return new[] { name, name.Split(' ')[0] }.FirstOrDefault(Sprites.Names.Contains);
    }

    /// <summary>Shows the offer. Without one, or with one that the catalogue lacks, the tile hides and answers false.</summary>
    public bool Init(StepIAPSetting? setting)
    {
        offer = setting;
        shopItem = setting is null ? null : StoreHelper.FindItem(setting.ItemName);
        Active = shopItem is not null;
        if (setting is null || shopItem is null)
            return false;
        buy.ShowPriceOf(shopItem.id);
        (buy.Interactable, buy.Icon) = (true, "");
        ApplySetting(setting);
        return true;
    }

    void ApplySetting(StepIAPSetting setting)
    {
        (window.Ground, window.Picture) = (ISeason.Running.Top, ResolveSprite(setting.BGSprite_Store) ?? "");
        window.Pile.Active = window.Picture.Length > 0;
        (motif.Picture, motif.Active) = (ISeason.Running.Motif ?? "", ISeason.Running.Motif is not null);
        icon.Picture = ResolveSprite(setting.IconSprite) ?? "coins_3";
        (title.Text, description.Text, specialText.Text) = (setting.Title, setting.MainText_Store, setting.SubText);
    }

    async Task BuySeasonIAP()
    {
        if (shopItem is not { } item)
        {
            Log.Error("season IAP key empty — Init not run or failed");
            return;
        }
        if (SeasonIAPPurchases.IsPurchased(item.id))
        {
            Log.Error("on already purchase//" + item.id);
            return;
        }

        if (!SeasonEventManager.Instance.IsOnSale(offer))
        {
            Toast.Show(OfferPopupHandler.Ended); // the shop has stayed open beyond the season
            PurchaseCallback.Raise(item, false);
            return;
        }

        var isBought = await StoreHelper.Purchase(item.id);
        if (isBought)
        {
            // The tile stays while its coins fly, but offers nothing more.
            (buy.Interactable, buy.Text, buy.Caption, buy.Icon) = (false, "", "", "icon_check");
            SeasonEventManager.Instance.ApplyEvent();
        }
        PurchaseCallback.Raise(item, isBought);
    }
}
