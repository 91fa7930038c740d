/*
 * Shows bundles and seasonal offers, which depend on the clock and on what has been bought.
 * OpenBundle sets a fixed Saturday before it starts the store; Open starts the store, moves to the
 * season's day, marks purchases and then shows the popup. BundleBought goes on from an open bundle
 * by clicking through the purchase.
 */
using Cellora.Flow;
using Cellora.Quests;
using Cellora.Shop;

namespace Cellora.Gallery;

static class OfferSamples
{
    /// <summary>
    /// A fixed moment keeps countdowns the same in every picture: 5:07:09 are left of this
    /// Saturday, in UTC.
    /// </summary>
    static readonly DateTimeOffset saturday = new(2027, 1, 9, 18, 52, 51, TimeSpan.Zero);

    [Sample]
    static void BundleBeginner(SteppedGame game) => OpenBundle(game, BUNDLE_TYPE.BEGINNER);

    [Sample]
    static void BundleAdvanced(SteppedGame game) => OpenBundle(game, BUNDLE_TYPE.ADVANCED);

    [Sample]
    static void BundlePremium(SteppedGame game) => OpenBundle(game, BUNDLE_TYPE.PREMIUM);

    [Sample]
    static void BundleWeekendA(SteppedGame game) => OpenBundle(game, BUNDLE_TYPE.WEEKEND_A);

    [Sample]
    static void BundleWeekendB(SteppedGame game) => OpenBundle(game, BUNDLE_TYPE.WEEKEND_B);

    [Sample]
    static void BundleBought(SteppedGame game)
    {
        BundleBeginner(game);
        // The first click buys in the popup that BundleBeginner opened, the second takes what was
        // bought.
        game.Click("buy");
        game.Click("Take it");
    }

    [Sample]
    static Column BundleBadges(SteppedGame game)
    {
        game.Time.Set(saturday);
        var sheet = new Column { Width = 592, Spacing = 24, ChildWidth = ChildSize.Fill };
        var small = new Row { Spacing = 16 };
        // Each type gets a wide badge in the column and a small one in the row. The row is added
        // after the loop, so it lies below the three wide badges.
        foreach (var type in (BUNDLE_TYPE[])[BUNDLE_TYPE.WEEKEND_B, BUNDLE_TYPE.BEGINNER, BUNDLE_TYPE.ADVANCED])
        {
            sheet.Add(Showing(new BundleBadgeCanvas(), type));
            small.Add(Showing(new BundleBadgeUI(), type));
        }
        sheet.Add(small);
        return sheet;
    }

    [Sample]
    static void BundleOnTheQuestList(SteppedGame game)
    {
        // Set before the store starts, so that a weekend bundle can be on offer when the list
        // opens.
        game.Time.Set(saturday);
        game.StartStore();
        PopupManager.Show(QuestPopupHandler.Name);
    }

    [Sample]
    static void OfferNews(SteppedGame game) => Open(game, "NewsPopup", 10, 31);

    [Sample]
    static void OfferEaster(SteppedGame game) => Open(game, "NewIAPPopup", 4, 1);

    [Sample]
    static void OfferChristmas(SteppedGame game) => Open(game, "XMasIAPPopup", 12, 24);

    /// <summary>
    /// "halloweenpack" is marked as bought before the popup opens on 31 October.
    /// </summary>
    [Sample]
    static void OfferSoldOut(SteppedGame game) => Open(game, "NewIAPPopup", 10, 31, "halloweenpack");

    [Sample]
    static void OfferBlackFridayDeal(SteppedGame game) => Open(game, "BFBestDealPopup", 11, 27);

    [Sample]
    static void OfferValentineDeal(SteppedGame game) => Open(game, "VTBestDealPopup", 2, 14);

    /// <summary>
    /// The popup is the one of OfferValentineDeal; only the date makes it a summer deal.
    /// </summary>
    [Sample]
    static void OfferSummerDeal(SteppedGame game) => Open(game, "VTBestDealPopup", 8, 1);

    [Sample]
    static void OfferValentineFirstTime(SteppedGame game) => Open(game, "VTConduitPopup", 2, 14);

    [Sample]
    static void OfferBlackFridayPacks(SteppedGame game) => Open(game, "BFConduitPopup", 11, 27);

    [Sample]
    static void OfferValentinePacks(SteppedGame game) => Open(game, "VTSerialPopup", 2, 14, "vtserial_regular930");

    [Sample]
    static void OfferSummerPacks(SteppedGame game) =>
        Open(game, "VTSerialPopup", 8, 1, "oceans01_regular600", "oceans02_plus1500");

    static void OpenBundle(SteppedGame game, BUNDLE_TYPE type)
    {
        game.Time.Set(saturday);
        game.StartStore();
        PopupManager.Show(BundleBuyPopupHandler.Name, type);
    }

    static void Open(SteppedGame game, string popup, int month, int day, params string[] bought)
    {
        game.StartStore();
        game.StartSeason(month, day);
        // Must come before Show, so that the popup finds these products already bought. Without
        // any, the loop does nothing.
        Array.ForEach(bought, Director.CheckBuy);
        PopupManager.Show(popup);
    }

    /// <summary>
    /// Returns the badge it was given, so that a new one can be set up inside the Add call.
    /// </summary>
    static BundleBadge Showing(BundleBadge badge, BUNDLE_TYPE type)
    {
        badge.SetType(type);
        return badge;
    }
}
