using Cellora.Quests;
using Cellora.Store;

namespace Cellora.Shop;

/// <summary>One tier of a series of packs: open, bought, or locked until the one before it is bought.</summary>
sealed class SerialItem : Field
{
    readonly Icon icon = new("coins_2", 88);
    readonly Label amount = new("", Fonts.Title) { Color = Palette.Slate };
    readonly Label info = new("", Fonts.Caption) { Color = Palette.Umber };
    readonly PriceButton buyButton = new(ButtonLook.Amber) { Size = PriceButton.Small, Font = Fonts.Name };
    readonly Icon alreadyBuyCheck = new("icon_check", 44, Palette.Lagoon) { Width = PriceButton.Small.X };
    readonly Icon blind = new("icon_lock", 44, Palette.Umber) { Width = PriceButton.Small.X };

    public SerialItem(Func<SerialItem, Task> buy)
    {
        (Height, Active) = (112, false);
        (buyButton.Sound, buyButton.ClickedAsync) = (SeasonEventManager.Instance.CommonBtnClickName, () => buy(this));
        Add(icon);
        Add(new Column { Grows = true, With = { amount, info } });
        Add(buyButton);
        Add(alreadyBuyCheck);
        Add(blind);
    }

    public StepIAPSetting? IAPItem { get; private set; }

    /// <summary>The tier before it is bought, and the catalogue has its item.</summary>
    public bool IsUnlocked { get; private set; }

    /// <summary>Where bought coins start from.</summary>
    public Element Pile => icon;

    /// <summary>Without a step the tier hides.</summary>
    public void Show(StepIAPSetting? step, bool isLocked)
    {
        var item = step is null ? null : StoreHelper.FindItem(step.ItemName);
        (IAPItem, Active, IsUnlocked) = (step, step is not null, !isLocked && item is not null);
        if (step is null)
            return;
        icon.Picture = StoreSeasonIAPHandler.ResolveSprite(step.IconSprite) ?? "coins_3";
        (amount.Text, info.Text) = (item is null ? "" : Digits.Group(item.CountOf(ItemIds.Coin)), step.SubText);
        buyButton.ShowPriceOf(step.ItemName);
        var isBought = SeasonIAPPurchases.IsPurchased(step.ItemName);
        (alreadyBuyCheck.Active, buyButton.Active, blind.Active) = (isBought, !isBought && IsUnlocked, !isBought && !IsUnlocked);
    }
}
