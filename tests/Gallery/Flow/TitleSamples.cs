/*
 * Opens the title page on chosen days and with chosen player data. StartForTitle sets the date,
 * boots the game and marks news as seen; a sample then adds its own state, and OpenTitle comes
 * last so that the page finds it all. The seasonal samples differ only in the date they give to
 * WithEverything.
 */
using Cellora.Flow;
using Cellora.Quests;
using Cellora.Shop;
using Cellora.Store;

namespace Cellora.Gallery;

static class TitleSamples
{
    /// <summary>The game after its boot on a day without bundles, for a player who has seen the tutorial and all news.</summary>
    public static void StartForTitle(this SteppedGame game, int month = 6, int day = 1)
    {
        // Set before the start, so the game boots on this day, at noon UTC.
        game.Time.Set(new(2027, month, day, 12, 0, 0, TimeSpan.Zero));
        game.StartForPlay();
        DataContainer.Data.options.record.currentVersion = Profile.CurrentVersion;
        // Without a current season there is nothing to mark. Otherwise the season's year is
        // stored, so the mark belongs to that year's event.
        if (SeasonEventManager.Instance is { CurrentEvent: { } season } seasons)
            Preferences.Set(SeasonEventManager.GetNewsPopupShownKey(season), seasons.SeasonYear);
    }

    public static void OpenTitle(this SteppedGame game)
    {
        PageManager.ChangeImmediate(Director.TitlePage);
        // Gives the new page a frame before the caller goes on.
        game.Step();
    }

    [Sample]
    static void Title(SteppedGame game)
    {
        game.StartForTitle();
        // Marks the rotation news as known, which StartForTitle does not do.
        TitleVisit.MarkKnown(TitleVisit.NewRotateKey);
        game.OpenTitle();
    }

    [Sample] static void TitleInSummer(SteppedGame game) => WithEverything(game, 7, 20);

    [Sample] static void TitleAtValentine(SteppedGame game) => WithEverything(game, 2, 10);

    [Sample] static void TitleAtEaster(SteppedGame game) => WithEverything(game, 3, 30);

    [Sample] static void TitleAtHalloween(SteppedGame game) => WithEverything(game, 10, 26);

    [Sample] static void TitleOnBlackFriday(SteppedGame game) => WithEverything(game, 11, 23);

    [Sample] static void TitleAtChristmas(SteppedGame game) => WithEverything(game, 12, 21);

    [Sample]
    static void FreeCoinsBubble(SteppedGame game)
    {
        game.StartForTitle();
        game.RunAds();
        // Leaves exactly 20 coins whatever the start amount: from 500 it uses 480.
        Wallet.Use(ItemIds.Coin, Wallet.GetItemCount(ItemIds.Coin) - 20, "sample");
        Net.ServerTime.Instance.State = Net.ServerTimeState.Valid;
        game.OpenTitle();
    }

    [Sample] static void DataSyncNotice() => PopupManager.Show(DataSyncNoticePopupHandler.PopupName);

    static void WithEverything(SteppedGame game, int month, int day)
    {
        game.StartForTitle(month, day);
        // Gains just the difference, so a wallet with 100 coins gets 1140 and ends at 1240.
        Wallet.Gain(ItemIds.Coin, 1240 - Wallet.GetItemCount(ItemIds.Coin), "sample");
        var options = DataContainer.Data.options.record;
        (options.quickPackageName, options.quickLevelIndex) = ("Novice", 3);
        PlatformContext.ConfigurationTable.more_games_address = "https://games.test";
        // Replaces the whole list, so this discount is the only schedule.
        PromotionPlanner.Schedules = [new() { type = PromotionPlanner.Discount }];
        Preferences.Set("bigthanks", "true");
        game.OpenTitle();
    }
}
