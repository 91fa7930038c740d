/*
 * Buys from each popup and checks the one purchase record that is written: the place it was made
 * from, the item and its price. The season is started before the popup is shown, since the date
 * decides what some of them sell.
 */
using Cellora.Shop;

namespace Cellora.Game.Tests;

public sealed class PurchaseRecordTests : StoreTest
{
    [Theory]
    [InlineData("StorePopup", null, 6, 1, "shop", "coin120")]
    [InlineData("SpecialSalePopup", null, 6, 1, "packagescene", "bigthanks")]
    [InlineData("BundleBuyPopup", BUNDLE_TYPE.ADVANCED, 6, 1, "iap_advanced", "advanced_serial")]
    [InlineData("BFSerialPopup", null, 11, 27, "season_blackfriday_iap_bfserial_1", "bfserial_regular930")]
    [InlineData("BFBestDealPopup", null, 11, 27, "season_blackfriday_iap_bfbestdeal", "bfone_bestdeal10780")]
    [InlineData("VTSerialPopup", null, 2, 14, "season_valentine_iap_vtserial_1", "vtserial_regular930")]
    [InlineData("VTBestDealPopup", null, 2, 14, "season_valentine_iap_vtbestdeal", "vtone_bestdeal10780")]
    public void A_purchase_is_recorded_once_with_its_place_and_price(
        string popup, object? param, int month, int day, string place, string id)
    {
        Platform.IsTOSAgreed = true;
        this.StartStore(Store);
        this.StartSeason(month, day);
        PopupManager.Show(popup, param);
        Pass(1);
        // Listening starts once the popup is open, so that only what the purchase itself reports
        // is collected.
        var events = RecordedEvents.Listen();

        // Hidden buttons are skipped; the first active one must belong to the item named in the
        // row.
        Click(Scenes.FindAll<PriceButton>().First(static button => button.ActiveInTree));
        Pass(0.5f);

        // Fails on a second "Buy" as well as on none.
        var record = Assert.Single(events.Of("Ledgerwick"), static values => values[1] == "Buy");
        Assert.Equal((place, id, "1", Item(id).price), (record[2], record[4], record[5], record[6]));
    }
}
