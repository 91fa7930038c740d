using Cellora.Flow;
using Cellora.Shop;

namespace Cellora.Game.Tests;

public sealed class DirectorRulesTests : GameTest
{
    const int Day = 24 * 60 * 60;

    public DirectorRulesTests()
    {
        Time.Set(new(2026, 3, 5, 23, 0, 0, TimeSpan.Zero));
        StartSetups();
    }

    [Fact]
    public void The_gates_open_again_at_midnight_in_any_calendar()
    {
        Assert.Equal([true, true, false], Ask(Director.IsValidReviewPopup));
        Assert.Equal("2026/03/05", Preferences.GetText("REVIEW_TIME"));
        Time.Advance(-Day); // the clock was ahead
        Assert.Equal([true, true, false], Ask(Director.IsValidReviewPopup));
        Time.Advance(Day + 3600);
        Assert.Equal([true, true, false], Ask(Director.IsValidReviewPopup));

        Preferences.Set("DATASYNC_POPUP_TIME", "no day");
        Preferences.Set("DATASYNC_POPUP_COUNT", 1);
        Assert.Equal([true, false, false], Ask(Director.IsValidDataSyncPopup));

        static bool[] Ask(Func<bool> gate) => [gate(), gate(), gate()];
    }

    [Fact]
    public void The_videos_of_a_day_count_only_on_that_day()
    {
        Director.CountAdView();
        Director.CountAdView();
        Assert.True(Director.CanShowAdMore());
        Preferences.Set("FIREBASE_REWARD_CAP", 2);
        Assert.False(Director.CanShowAdMore());
        Time.Advance(31 * Day); // the 5th again
        Assert.True(Director.CanShowAdMore());
    }

    [Fact]
    public void The_daily_badge_shows_while_an_open_mode_has_levels_left()
    {
        Assert.True(Director.IsDailyBadgeVisible());
        Director.TodayBrainAheadCount = 3;
        var levels = DataContainer.Data.packages.Where(static pack => !pack.isDaily)
            .SelectMany(static pack => pack.levels).ToArray();
        Array.ForEach(levels[..19], static level => level.record.isClear = true);
        Assert.False(Director.IsDailyBadgeVisible());
        levels[19].record.isClear = true;
        Assert.True(Director.IsDailyBadgeVisible());

        Director.SetTodayDailyAheadCount("Daily1", 3);
        Assert.Equal((3, false), (Preferences.GetInt("Daily103/05/2026"), Director.IsDailyBadgeVisible()));
        Time.Advance(3600);
        Assert.Equal(0, Director.GetTodayDailyAheadCount("Daily1"));
    }

    [Fact]
    public void Milestones_are_found_by_name_and_never_taken_back()
    {
        Director.GetOfferedPack("ExpertB")!.levels[79].record.isClear = true;
        Director.CheckIsClearBefore();
        Director.CheckSendLog("ColorA", 25);
        Assert.Equal((true, false), (Preferences.Has("pkg_023_lvl_080_check"), Preferences.Has("pkg_003_lvl_025_check")));

        Director.IsPlayerOver36 = true;
        Director.IsPlayerOver36 = false;
        Assert.Equal((true, true, false), (Director.IsPlayerOver36, Director.IsFirstSession(), Director.IsFirstSession()));
    }

    [Theory]
    [InlineData(2, 14, true, "vtserial_regular930", "vtserial_plus2020")]
    [InlineData(8, 1, true, "oceans03_super4000", null)]
    [InlineData(1, 2, true, "vtserial_regular930", "vtserial_plus2020")]
    [InlineData(1, 6, false, "vtserial_regular930", "vtserial_plus2020")]
    public void A_sale_offers_its_items_one_after_the_other(int month, int day, bool isRunning, string first, string? second)
    {
        this.StartSeason(month, day);
        Assert.Equal((isRunning, first), (Director.IsEventPeriod, Director.GetNextSaleItem()));
        Director.CheckBuy(first);
        Assert.Equal(second, Director.GetNextSaleItem());
    }

    [Theory]
    [InlineData(2, 14, false, true)]
    [InlineData(4, 1, false, false)]
    [InlineData(8, 1, true, false)]
    public void Offers_know_their_season_by_its_name_whatever_its_title(int month, int day, bool isSummer, bool isValentine)
    {
        this.StartSeason(month, day).CurrentEvent!.Info.EventName = "Summer and Valentine";
        Assert.Equal((isSummer, isValentine), (Director.IsSummerEvent, StorePopupHandler.IsValentineEvent));
    }

    [Fact]
    public void A_forced_season_lasts_until_the_tester_chooses_none()
    {
        var seasons = this.StartSeason(6, 1);
        CustomCheatCtrl.ChangeThemeInCheatMode(seasons.Events.Find(static season => season.Info.EventName.Contains("Summer")));
        seasons.Init();
        Assert.Equal("Ocene_BGM_Underthesea", Director.GetBGMName);
        CustomCheatCtrl.ChangeThemeInCheatMode(null);
        seasons.Init();
        Assert.False(seasons.IsEventSeason);
    }

    [Fact]
    public void Prices_fall_to_a_floor()
    {
        Assert.Equal([20, 15, 10, 10], Enumerable.Range(0, 4).Select(Director.GetRemoverPrice));
        Assert.Equal((125, 140), (Director.CoinsForHints(5), Director.CoinsForHints(6)));
    }

    [Fact]
    public void Level_sets_are_dealt_by_their_portions_and_stepped_through_in_a_ring()
    {
        var root = new LevelSetRoot
        {
            LevelSets = [new() { name = "A", portion = 1 }, new() { name = "MASTER" }, new() { name = "B", portion = 3 }],
        };
        Assert.Equal(["A", "B", "B", "B", null], Enumerable.Range(0, 5).Select(index => root.SetAt(index)?.name));

        var visited = new List<string?>();
        for (var step = 0; step < 3; step++)
            root.Toggle(() => visited.Add(DataContainer.GetPostfix()));
        Assert.Equal(["B", "A", "MASTER"], visited);
    }
}
