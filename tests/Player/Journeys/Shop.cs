/*
 * Walks through the ways to get coins and goods, checking the wallet, the package's record and the
 * screen after each. Play goes from the title's coin bar to the shop, then on to the packages page
 * for the bundle and the premium package. Each purchase compares the wallet with a count taken
 * just before it, so the steps don't depend on the starting balance. The coin text and the
 * unlocked package are then checked again by ComeBack after a restart.
 */
using Cellora.Flow;
using Cellora.Shop;
using Cellora.Store;

namespace Cellora.Playing;

/// <summary>
/// Earns coins with a video, buys a pack, a bundle and a package, and has the package restored; the next start still has it all.
/// </summary>
sealed class Shop : Journey
{
    static int Coins => Wallet.GetItemCount(ItemIds.Coin);

    static Data.Package Sold => PackageShelves.Premium[0];

    /// <summary>On a Saturday late in May, which has its bundle and no season.</summary>
    protected override void Prepare()
    {
        SkipWelcome();
        // Goes forward a day at a time; 21 to 31 May are eleven days, so every year has a match
        // and the loop ends. From 1 June it runs on into the next year.
        while (Clock.Now is not { Month: 5, Day: > 20, DayOfWeek: DayOfWeek.Saturday })
            MoveDays(1);
    }

    protected override async Task Play()
    {
        await ReachTitle();
        await WaitUntil(static () => BlockBannerAnchor.IsBannerActive && RewardAd.IsVideoReady);
        await Photograph("title-with-banner");
        // Measured while the banner still shows, to prove below that the menu moves once a
        // purchase has removed it.
        var menuLine = Sight.PointOf("Settings").Y;

        await Click("coinBar");
        await WatchForCoins();
        await BuyAPack();
        await PressEscape();
        await WaitUntil(static () => PopupManager.CurrentPopup is null);
        Check(!BlockBannerAnchor.IsBannerActive && Sight.PointOf("Settings").Y < menuLine);
        await Photograph("title-without-banner");

        await Click("Play");
        await BuyTheBundle();
        await BuyAPackage();
        await RestoreThePackage();
        // Passed on as the grouped text that the title displays, because ComeBack looks for it
        // among the texts on screen.
        Tell("coins", Digits.Group(Coins));
        RestartInto(ComeBack);
    }

    async Task ComeBack()
    {
        await ReachTitle();
        Check(Sight.Texts.Contains(await Hear("coins")));
        // An empty badge list means that the bundle already bought is not offered again.
        Check(!Sold.record.isLocked && !BlockBannerAnchor.IsBannerActive && BundleBadgeUI.GetBadgeList is []);
    }

    async Task WatchForCoins()
    {
        var before = Coins;
        await WaitFor("Restore");
        await Photograph("shop");
        await Click("Free coins");
        await Click("Collect");
        await WaitFor("NEW COINS!");
        await Photograph("free-coins");
        await Click("OK");
        await WaitUntil(static () => PopupManager.CurrentPopup is StorePopupHandler && !PopupManager.IsChanging);
        // The countdown to the next video shows that it can't be watched again at once.
        await WaitFor("09:");
        Check(Coins > before);
        await Photograph("cooling-down");
    }

    async Task BuyAPack()
    {
        // Picks one of the several buttons named buy; the price check below holds for this pack
        // alone.
        const int popular = 2;
        var before = Coins;
        await Click("buy", popular);
        await WaitFor("No money is taken");
        await Photograph("question");
        await Click("Cancel");
        await Click("buy", popular);
        await WaitFor("No money is taken");
        await PressEscape();
        // The refusal has to be through before the check, which proves that neither Cancel nor
        // Escape gives coins or removes the banner.
        await WaitUntil(static () => !PurchaseWrapper.IsPurchaseInFlight);
        Check(Coins == before && PopupManager.CurrentPopup is StorePopupHandler && BlockBannerAnchor.IsBannerActive);

        // Counts the coin pictures in view. With 3 at rest, the flight counts as seen at 5 or
        // more, and as over when 3 are left.
        static int CoinsInView() => Scenes.FindAll<Image>().Count(static image => image.Picture == "coin");
        var atRest = CoinsInView();
        await Click("buy", popular);
        // Both start together, since the coins fly only briefly and a wait begun after the click
        // could miss them.
        await Task.WhenAll(Click("Take it"), WaitUntil(() => CoinsInView() > atRest + 1));
        await Snap("coins-flying");
        await WaitUntil(() => CoinsInView() == atRest);
        Check(Coins == before + 1320 && Sight.Texts.Contains(Digits.Group(Coins)));
        await Photograph("paid");
    }

    async Task BuyTheBundle()
    {
        // Needs a weekend bundle on offer, which the Saturday set in Prepare provides. Its coin
        // count is read before buying, to know the exact gain.
        var bundle = StoreHelper.FindItem(Bundle.Of(BundleBuyPopupHandler.GetWeekendBundle())!.ItemId)!;
        var before = Coins;
        await Click("Weekend Only");
        await WaitFor("Ends in");
        await Photograph("bundle");
        await Click("buy");
        await Click("Take it");
        await WaitUntilGone("Weekend");
        Check(Coins == before + bundle.CountOf(ItemIds.Coin));
    }

    async Task BuyAPackage()
    {
        // Pulls the row a third of the screen to the left, to bring the premium packages into
        // view.
        await Drag(PackageShelves.Basic[1].display, new(-Screen.Width / 3f, 0));
        await WaitFor("Premium");
        await Click(Sold.display);
        await WaitFor("Unlock this package now");
        await Photograph("package-for-sale");
        await Click("buy");
        await Click("Take it");
        await WaitUntil(static () => !Sold.record.isLocked && PopupManager.CurrentPopup is null);
        await Photograph("package-unlocked");
    }

    /// <summary>As on a new computer, only the store remembers it.</summary>
    async Task RestoreThePackage()
    {
        // Takes the package out of the wallet and locks its record again, so that only the store's
        // restore can bring it back.
        Wallet.Refund(StoreHelper.FindItem(Sold.iap!)!);
        Sold.SaveMarked(nameof(Shop), static record => record.isLocked = true);
        Check(Wallet.GetItemCount(Sold.iap!) == 0);
        await Click("coinBar");
        await Click("Restore");
        await WaitUntil(static () => Wallet.GetItemCount(Sold.iap!) == 1);
        await Photograph("restored");
        await Click("OK");
        await Click("close");
        // Restoring has only filled the wallet; this click must now open the package without a
        // purchase.
        await Click(Sold.display);
        await WaitUntil(static () => !Sold.record.isLocked && PopupManager.CurrentPopup is null);
    }
}
