using Cellora.Quests;
using Cellora.Shop;
using Cellora.Store;

namespace Cellora.Flow;

/// <summary>Which offers the title page makes.</summary>
static class TitleOffers
{
    public const string ValentineSerial = "vtserial";
    const string SerialPopup = "VTSerialPopup";
    const string BestDealPopup = "VTBestDealPopup";

    public static bool IsValentineSale => StorePopupHandler.IsValentineEvent && Director.IsValentineSalePeriod;

    /// <summary>For those who have never paid, while a discount is planned.</summary>
    public static bool HasSpecialSale => !Profile.IsEduUser && !Ledgerwick.IsRich && PromotionPlanner.CurrentPlan is not null
        && Wallet.GetItemCount(ItemIds.BigThanks) == 0;

    public static TitleOffer Due()
    {
        if (Profile.IsEduUser || !Director.IsEventPeriod)
            return TitleOffer.None;
        if ((Director.IsSummerSalePeriod || IsValentineSale) && Director.GetNextSaleItem() is not null)
            return TitleOffer.SaleItem;
        return SeasonEventManager.Instance.ShouldShowSeasonButton() ? TitleOffer.SeasonShop : TitleOffer.None;
    }

    /// <summary>Nothing for an item that the summer doesn't know.</summary>
    public static string? SalePopupOf(string item, bool isSummer)
    {
        if (item.Contains(isSummer ? "oceans0" : ValentineSerial))
            return SerialPopup;
        return !isSummer || item.Contains("oceanbest") ? BestDealPopup : null;
    }
}
