/*
 * Gives the serial popup its rules for Valentine and summer: here Director, not the season
 * manager, decides whether a step may be bought.
 */
using Cellora.Analytics;
using Cellora.Flow;
using Cellora.Quests;

namespace Cellora.Shop;

/// <summary>The packs of Valentine and of summer.</summary>
sealed class VTSerialPopupHandler : SerialPopupHandler
{
    protected override bool MayBuy(StepIAPSetting step) => Director.CanBuySaleItem(step.ItemName);

    /// <summary>
    /// An id other than these three is logged as a sale of the shop.
    /// </summary>
    protected override LedgerwickWhere LogPlace(string id) => id switch
    {
        "vtserial_regular930" => LedgerwickWhere.season_valentine_iap_vtserial_1,
        "vtserial_plus2020" => LedgerwickWhere.season_valentine_iap_vtserial_2,
        "vtserial_super4410" => LedgerwickWhere.season_valentine_iap_vtserial_3,
        _ => LedgerwickWhere.shop,
    };
}
