/*
 * Covers the special sale popup and the popup that unlocks a paid package. The sale is checked for
 * its movement from and to its button and for a single outcome under hasty input; the package for
 * staying locked unless it is bought or already owned. The result a popup passes to its opener is
 * collected in results, so its content and count show how it ended.
 */
using System.Numerics;
using Cellora.Store;

namespace Cellora.Game.Tests;

public sealed class SalePopupTests : StoreTest
{
    readonly List<object?> results = [];

    [Fact]
    public void The_special_sale_grows_from_its_button_and_shrinks_back_into_it()
    {
        this.StartStore();
        var button = new Vector3(-5, 8, 0);
        // The first parameter is the place from which the card grows, given in world coordinates
        // like the card's own position.
        PopupManager.Show("SpecialSalePopup", new object?[] { button, null }, results.Add);
        var card = Scenes.FindAll<PopupFrame>()[0].Card;
        Assert.InRange(Vector3.Distance(button, card.WorldPosition), 0, 0.01f);
        Pass(0.4f);
        Assert.Equal((Vector2.Zero, 1), (card.Offset, card.Scale));
        Assert.Contains("Free (practice)", Sight.Texts);

        PressEscape();
        Pass(0.2f);
        // Halfway through closing the card is within 4 units; the button lies about 9.4 from the
        // origin, so it has clearly moved towards it.
        Assert.InRange(Vector3.Distance(button, card.WorldPosition), 0, 4);
        Pass(0.2f);
        Assert.Equal([false], results);
    }

    /// <summary>The back key and a second click, in every frame from the payment on.</summary>
    [Fact]
    public void Nothing_turns_a_paid_sale_into_a_no_or_pays_again()
    {
        this.StartStore(Store);
        PopupManager.Show("InstantMessagePopup", "below");
        Pass(0.5f);
        PopupManager.Show("SpecialSalePopup", null, results.Add);
        Pass(1);
        // Taken before the payment, because the button may be gone while the clicks go on.
        var place = Sight.PointOf("buy");
        Click(place);
        // Every third frame presses back, the others click. The frame limit ends the loop if no
        // result arrives, and the assertion below then fails.
        while (results.Count == 0 && Clock.Frame < 1000)
            if (Clock.Frame % 3 == 0)
                PressEscape();
            else
                Click(place);
        Assert.Equal([true], results);
        Assert.Equal(StartingCoins + 620, Coins);
    }

    [Fact]
    public void A_package_is_unlocked_only_by_a_purchase_that_succeeds()
    {
        this.StartStore();
        var package = DataContainer.Data.packages.First(package => !string.IsNullOrEmpty(package.iap));
        (DataContainer.Data.currentPackage, package.unLockTarget) = (package, "30");
        // One cleared level leaves 29 of the 30 to go, the number expected on the popup.
        DataContainer.Data.packages[0].levels[0].record.isClear = true;
        PopupManager.Show("IapUnLockPackagePopup", results.Add);
        Click("buy");
        Click("Cancel");
        Assert.Contains("29", Sight.Texts);
        Assert.True(package.record.isLocked);

        Click("buy");
        Click("Take it");
        Pass(0.5f);
        Assert.Equal([true], results);
        Assert.Equal((false, true), (package.record.isLocked, package.record.isNewUnlock));
        // No marker of an unfinished save may remain after the unlock.
        Assert.False(Preferences.Has(SaveMarker.Key));
    }

    [Fact]
    public void A_restored_package_opens_without_being_sold_again()
    {
        this.StartStore();
        var package = DataContainer.Data.currentPackage = DataContainer.Data.packages.First(package => package.iap is [_, ..]);
        // Gained before the popup opens, so it must answer true by itself, without a click.
        Wallet.Gain(Item(package.iap!), WalletSource.Restore);
        PopupManager.Show("IapUnLockPackagePopup", results.Add);
        Pass(1);
        Assert.Equal([true], results);
        Assert.False(package.record.isLocked);
    }
}
