/*
 * Gives the serial popup its Black Friday rules: the season manager decides whether a step may be
 * bought.
 */
using Cellora.Analytics;
using Cellora.Quests;

namespace Cellora.Shop;

/// <summary>The packs of Black Friday.</summary>
sealed class BFSerialPopupHandler : SerialPopupHandler
{
    protected override bool MayBuy(StepIAPSetting step) => Seasons.CanUseIAP(step);

    /// <summary>
    /// The item's id picks the log entry; an id other than these three counts as a sale of the
    /// shop.
    /// </summary>
    protected override LedgerwickWhere LogPlace(string id) => id switch
    {
        "bfserial_regular930" => LedgerwickWhere.season_blackfriday_iap_bfserial_1,
        "bfserial_plus2020" => LedgerwickWhere.season_blackfriday_iap_bfserial_2,
        "bfserial_super4410" => LedgerwickWhere.season_blackfriday_iap_bfserial_3,
        _ => LedgerwickWhere.shop,
    };
}
