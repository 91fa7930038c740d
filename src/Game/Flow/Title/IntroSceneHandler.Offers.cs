using Cellora.Quests;
using Cellora.Shop;
using Cellora.Store;

namespace Cellora.Flow;

// The season's offers at the left edge, and the special sale in the top line.
partial class IntroSceneHandler
{
    /// <summary>Present once the special sale has opened by itself.</summary>
    const string SaleShownKey = "bigthanks";

    /// <summary>The weekend's bundle has been offered in this run.</summary>
    bool onWatchWeekend;

    /// <summary>One of the season's popups has closed, perhaps with a purchase.</summary>
    public void OnCloseVTPopup(object? target) => InvalidateSummerBadges();

    /// <summary>The buttons of all seasons. None stays that has nothing left to offer.</summary>
    void InvalidateSummerBadges()
    {
        var offer = TitleOffers.Due();
        saleItemButton.Active = offer is TitleOffer.SaleItem;
        seasonBadgeButton.Active = offer is TitleOffer.SeasonShop;
        summerPackObj.Active = Director.IsSummerSalePeriod && GetSummerPackage() is not null;
    }

    void CheckBadge()
    {
        if (Director.IsEventPeriod && Director.GetNextSaleItem() is { } item
            && TitleOffers.SalePopupOf(item, Director.IsSummerSalePeriod) is { } popup)
            PopupManager.Queue(popup, item, OnCloseVTPopup);
        else
            OnCloseVTPopup(null);
    }

    /// <summary>The package is sold: while it is locked, the button does what its row on the package page does.</summary>
    static async Task OnClickSummerPackage()
    {
        var package = Catalogue.currentPackage = GetSummerPackage()!;
        if (!PackageShelves.MayEnter(package))
            await PopupManager.QueueAsync(PackageShelves.LockPopupOf(package));
        if (!PackageShelves.MayEnter(package))
            return;
        Director.NeedChangePremiumPage = true;
        SceneBridge.ChangeTo(LevelSceneHandler.PageName);
    }

    static Data.Package? GetSummerPackage() => Array.Find(Catalogue.packages, static package => package.name == "SummerA");

    bool IsAvailableThanks() => Owner.ActiveInTree && TitleOffers.HasSpecialSale;

    void LoadPromotion() => Director.LoadPromotion(isLoaded =>
    {
        bigThanks.Active = isLoaded && IsAvailableThanks();
        if (!bigThanks.Active || Preferences.Has(SaleShownKey))
            return;
        Saved.Set(SaleShownKey, "true");
        ShowSalePopup();
    });

    void OnClickSpecialSale()
    {
        bigThanks.Active = IsAvailableThanks();
        ShowSalePopup();
    }

    void ShowSalePopup()
    {
        if (IsAvailableThanks())
            PopupManager.Queue("SpecialSalePopup", new object?[] { bigThanks.WorldPosition, null }, OnCloseSalePopup);
    }

    void OnCloseSalePopup(object? isBought)
    {
        if (isBought is not true)
            return;
        TitleUnlocks.SyncPackage();
        bigThanks.Active = false;
        QuestReporter.PurchaseHint();
        QuestReporter.PurchaseAdfree();
    }

    void OfferWeekendBundle()
    {
        if (onWatchWeekend || Profile.IsEduUser || !BundleBuyPopupHandler.IsCanShowWeekendBundleCondition())
            return;
        onWatchWeekend = true;
        PopupManager.Queue("BundleBuyPopup", BundleBuyPopupHandler.GetWeekendBundle());
    }

    /// <summary>Hints were once things to own. Whoever still has some gets coins for them.</summary>
    static void OfferCoinsForHints()
    {
        if (Wallet.GetItemCount(ItemIds.Hint) < 1)
            return;
        PopupManager.Queue("MigratePopup");
        PopupManager.Queue("MigrateCompletePopup");
    }
}
