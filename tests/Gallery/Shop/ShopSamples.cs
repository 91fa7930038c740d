/*
 * Shows the shop in several seasons and states, and two sales popups. Open starts the store and
 * the ads, moves to a date and shows the shop; samples that need another state take these steps
 * themselves. StartShop also serves samples elsewhere that need both store and ads.
 */
using System.Numerics;
using Cellora.Shop;
using Cellora.Store;

namespace Cellora.Gallery;

static class ShopSamples
{
    [Sample]
    static void Shop(SteppedGame game) => Open(game, 6, 1);

    [Sample]
    static void ShopInSummer(SteppedGame game) => Open(game, 8, 1);

    [Sample]
    static void ShopOnBlackFriday(SteppedGame game) => Open(game, 11, 26);

    [Sample]
    static void ShopAtChristmas(SteppedGame game) => Open(game, 12, 24);

    [Sample]
    static void ShopCoolingDown(SteppedGame game)
    {
        Open(game, 6, 1);
        FreeCoinsClock.Start();
        // The wait starts while the shop is open and the clock moves on after that, so the open
        // popup has to follow.
        game.Time.Advance(180);
    }

    [Sample]
    static void ShopPaidAndOffline(SteppedGame game)
    {
        game.StartStore();
        Wallet.Gain(ItemIds.AdFree, 1, WalletSource.Iap);
        // Has to follow StartStore, which sets the device online and waits for the store.
        Device.IsOnline = false;
        PopupManager.Show("StorePopup");
    }

    [Sample]
    static void SpecialSale(SteppedGame game)
    {
        game.StartStore();
        PopupManager.Show("SpecialSalePopup", new object?[] { new Vector3(-5, 8, 0), null });
    }

    [Sample]
    static void PackageForSale(SteppedGame game)
    {
        game.StartStore();
        // The popup gets no argument, so the package must be chosen before. The pattern accepts
        // only a package with at least one iap entry, and First throws if there is none.
        DataContainer.Data.currentPackage = DataContainer.Data.packages.First(static package => package.iap is [_, ..]);
        PopupManager.Show("IapUnLockPackagePopup");
    }

    /// <summary>The store, and ads with a video ready.</summary>
    public static void StartShop(this SteppedGame game, IStoreService? store = null)
    {
        game.StartStore(store);
        game.StartAds();
    }

    static void Open(SteppedGame game, int month, int day)
    {
        game.StartShop();
        game.StartSeason(month, day);
        PopupManager.Show("StorePopup");
    }
}
