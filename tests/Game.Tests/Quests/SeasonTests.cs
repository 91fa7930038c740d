/*
 * Checks the calendar of the seasons and what depends on it: the theme, the offers and sales, the
 * news and the text of a full price. Tests set the date with StartSeason or advance the clock,
 * then ask the shared season manager what it shows or sells. Purchases and shown news are
 * remembered for one run of a season, which may cross new year, so several tests jump between
 * years to see when they lapse. The news come through InitPopup, which has to bear being called
 * again and again.
 */
using System.Globalization;
using Cellora.Flow;
using Cellora.Quests;
using Cellora.Store;

namespace Cellora.Game.Tests;

public sealed class SeasonTests : GameTest
{
    public SeasonTests() => this.StartStore();

    static SeasonEventManager Seasons => SeasonEventManager.Instance;

    /// <summary>
    /// Both ends belong to the period, the last day up to midnight. A first day later in the year
    /// than the last one makes it run over new year. In a year without February 29, a period that
    /// ends on that day stops with the 28th, and one that begins on it has not begun on the 28th. A
    /// month 13 gives no period at all.
    /// </summary>
    [Theory]
    [InlineData("1220", "0105", "2026-12-20 00:00:00", true)]
    [InlineData("1220", "0105", "2026-12-19 23:59:59", false)]
    [InlineData("1220", "0105", "2027-01-05 23:59:59.5", true)]
    [InlineData("1220", "0105", "2027-01-06", false)]
    [InlineData("0214", "0214", "2027-02-14 18:00", true)]
    [InlineData("0201", "0229", "2027-02-28 18:00", true)]
    [InlineData("0201", "0229", "2027-03-01", false)]
    [InlineData("0229", "0305", "2027-02-28 18:00", false)]
    [InlineData("0229", "0305", "2028-02-29", true)]
    [InlineData("1201", "0229", "2028-02-29 18:00", true)]
    [InlineData("1301", "1231", "2027-06-01", false)]
    public void A_period_holds_its_days_in_every_year(string first, string last, string now, bool holds) =>
        Assert.Equal(holds, SeasonPeriod.Holds(DateTime.Parse(now, CultureInfo.InvariantCulture), first, last));

    [Fact]
    public void Four_years_bring_the_six_seasons_round_with_their_looks_and_offers()
    {
        List<string> seen = [];
        // Begins on the day after Christmas has ended, so the first season met is a whole one. A
        // Christmas that runs on into January has the same name as the last one seen and is not
        // listed twice.
        for (var day = new DateTime(2027, 1, 6); day.Year < 2031; day = day.AddDays(1))
        {
            if (this.StartSeason(day.Month, day.Day, day.Year).CurrentEvent is not { } season
                || seen.LastOrDefault() == season.Name)
                continue;
            seen.Add(season.Name);
            // The first day on which a season shows up has to be the start of its period.
            Assert.Equal(day, Seasons.GetEventPeriod(isStart: true));
            Assert.NotNull(Sprites.Find(ISeason.Theme.Motif!));
            Assert.True(Seasons.ShouldShowSeasonButton());
            // The text of an offer has to name the coins its shop item really holds: "620 coins"
            // without its blank must equal "620coins".
            Assert.All(season.Info.StepIAPList.Concat(season.Info.NormalIAPList), offer => Assert.Equal(
                offer.MainText_Store.Replace(" ", ""),
                $"{LedgerwickContext.Instance!.GetShopItemByID(offer.ItemName)!.CountOf(ItemIds.Coin)}coins"));
        }

        string[] year = ["Valentine", "Easter", "Summer", "Halloween", "BlackFriday", "Christmas"];
        Assert.Equal([.. year, .. year, .. year, .. year], seen);
    }

    [Fact]
    public void The_theme_stays_off_until_another_season_comes()
    {
        this.StartSeason(8, 1);
        Assert.Equal("Ocene_BGM_Underthesea", ISeason.Link.Other!.FindClip(Seasons.CommonBGMName));

        Seasons.ToggleEvent(isOn: false, shouldRefresh: false);
        // Another day of the same season must not bring the theme back.
        this.StartSeason(8, 2);
        Assert.Null(ISeason.Link.Other.FindClip(Seasons.CommonBGMName));
        Assert.Equal(Seasons.CommonBGMName, Director.GetBGMName);
        // Switching the theme off affects the look alone; the season itself goes on running.
        Assert.Equal((null, "season_summer"), (ISeason.Theme.Motif, ISeason.Running.Motif));

        this.StartSeason(10, 31);
        Assert.Equal("season_halloween", ISeason.Theme.Motif);
    }

    /// <summary>
    /// Both purchases fall into the season that ends in January 2027, one before and one after new
    /// year. On January 4 it is still bought, and in December 2027 it is on offer again.
    /// </summary>
    [Theory]
    [InlineData(12, 24, 2026)]
    [InlineData(1, 2, 2027)]
    public void An_offer_is_sold_once_in_a_season_over_new_year_and_again_in_the_next(int month, int day, int year)
    {
        this.StartSeason(month, day, year);
        SeasonIAPPurchases.MarkIfOffered("xmaspack"); // as each delivery of the store does

        Assert.True(this.StartSeason(1, 4, 2027).IsPurchasedAllProducts());
        Assert.Equal("xmaspack", this.StartSeason(12, 24, 2027).GetPopupShowIAP()?.ItemName);
    }

    [Fact]
    public void The_shop_button_leads_through_the_steps_to_the_best_deal_and_then_goes()
    {
        var info = this.StartSeason(8, 16).CurrentEvent!.Info;
        // Each purchase moves the button on to the next step, so the order of the list is the
        // order of sale.
        foreach (var step in info.StepIAPList)
        {
            Assert.Equal((step, "VTSerialPopup"), (Seasons.GetCurrentStepIAP(), Seasons.GetSeasonStorePopupName()));
            SeasonIAPPurchases.MarkPurchased(step.ItemName);
        }
        Assert.Equal("VTBestDealPopup", Seasons.GetSeasonStorePopupName());
        // Asked for by its place, a step is returned even when it has been bought.
        Assert.Equal(info.StepIAPList[1], Seasons.GetCurrentStepIAP(1));

        // Seven days from August 16 lead to August 23, when the summer season is over.
        Time.Advance(TimeSpan.FromDays(7).TotalSeconds); // the game is still running when the season ends
        Assert.False(Seasons.ShouldShowSeasonButton());
    }

    [Fact]
    public void A_step_that_is_not_on_sale_yet_is_waited_for()
    {
        // The second step gets a start of its own on August 3, two days after the season is
        // entered.
        var steps = this.StartSeason(8, 1).CurrentEvent!.Info.StepIAPList;
        (steps[1].UseEventPeriod, steps[1].HasPeriod, steps[1].StartDate) = (false, true, "0803");
        SeasonIAPPurchases.MarkPurchased(steps[0].ItemName);
        // The answer is null and not the third step: a later step may not overtake one that is
        // still to come.
        Assert.Null(Seasons.GetCurrentStepIAP());
        Time.Advance(TimeSpan.FromDays(2).TotalSeconds);
        Assert.Equal(steps[1], Seasons.GetCurrentStepIAP());
    }

    /// <summary>
    /// The sale runs from December 24 to 26, so the 27th finds none. An item that is not the one
    /// replaced finds none either; an empty text stands for no sale.
    /// </summary>
    [Theory]
    [InlineData(24, "coin120", "coin620")]
    [InlineData(27, "coin120", "")]
    [InlineData(24, "adfree", "")]
    public void A_sale_replaces_its_item_during_its_days(int day, string item, string sold)
    {
        this.StartSeason(12, day).CurrentEvent!.Info.SaleIAPList =
            [new() { BeforeIAPKey = "coin120", AfterIAPKey = "coin620", HasPeriod = true, StartDate = "1224", EndDate = "1226" }];

        Assert.Equal(sold, Seasons.HasSale(item));
    }

    [Fact]
    public void The_news_come_once_a_season()
    {
        this.StartSeason(12, 24, 2026);
        Wait();
        // Closing at once also drops the news that waited, and as they were not seen, the next
        // check still expects them.
        PopupManager.CloseImmediate(); // as for a player who follows a quest: nobody sees what waited

        Assert.True(Tells());
        // January 4 belongs to the season whose news were just read, while December 24 opens the
        // next one.
        Assert.Equal([false, true], [TellsOn(1, 4, 2027), TellsOn(12, 24, 2027)]);
        // The time is kept as month/day/year. December 20 lies in the same season as December 24,
        // so the news count as shown.
        Preferences.Set("Christmas Season_NewsPopup_SHOWN_TIME", "12/20/2028 10:00:00");
        Assert.False(TellsOn(12, 24, 2028));

        bool TellsOn(int month, int day, int year)
        {
            this.StartSeason(month, day, year);
            return Tells();
        }

        // Closes the message in front, notes whether news follow, and closes those too. The second
        // null check proves that the two calls of InitPopup brought only one popup.
        bool Tells()
        {
            Wait();
            Close();
            var isOpen = PopupManager.CurrentPopup is not null;
            Close();
            Assert.Null(PopupManager.CurrentPopup);
            return isOpen;
        }

        void Wait()
        {
            PopupManager.Show("InstantMessagePopup", "The news wait behind this.");
            Seasons.InitPopup();
            Seasons.InitPopup(); // the title page asks until they have come
            Pass(0.5f);
        }

        void Close()
        {
            PopupManager.Close();
            Pass(3); // what comes up now can be read
        }
    }

    [Fact]
    public void The_news_come_once_in_whatever_frame_the_title_page_asks_for_them_again()
    {
        this.StartSeason(12, 24);
        PopupManager.Show("InstantMessagePopup", "The news wait behind this.");
        // The requests go on in every frame while the message is still in front, so a repeated one
        // could queue the news twice.
        AskFor(0.5f);
        PopupManager.Close();
        AskFor(1);
        Assert.IsType<NewsPopupHandler>(PopupManager.CurrentPopup);

        PressEscape();
        // After the news the same requests bring the offer, and after the offer nothing more.
        AskFor(1);
        Assert.IsType<XMasIAPPopupHandler>(PopupManager.CurrentPopup);
        PressEscape();
        AskFor(1);
        Assert.Null(PopupManager.CurrentPopup);

        void AskFor(float seconds)
        {
            // Asks before each frame, so no frame within the span goes by without a request.
            for (var end = Clock.Time + seconds; Clock.Time < end; Step())
                Seasons.InitPopup();
        }
    }

    /// <summary>
    /// Half a second on screen is too short to count as read, three seconds are enough.
    /// </summary>
    [Theory]
    [InlineData(0.5f, true)]
    [InlineData(3, false)]
    public void The_news_come_again_to_who_had_no_time_to_read_them(float seconds, bool comeAgain)
    {
        this.StartSeason(12, 24);
        Seasons.InitPopup();
        Pass(seconds);
        PopupManager.CloseAllImmediate(); // as when the game ends

        Seasons.InitPopup();
        Assert.Equal(comeAgain, PopupManager.CurrentPopup is NewsPopupHandler);
    }

    /// <summary>
    /// The result keeps the sign, its place and the decimal mark of the price: 1,99 doubled is 3,98
    /// with a comma. A comma before three digits gives null instead of a guess, as does a text
    /// without a number.
    /// </summary>
    [Theory]
    [InlineData("$1.99", "$3.98")]
    [InlineData("1,99 €", "3,98 €")]
    [InlineData("¥300", "¥600")]
    [InlineData("₩1,200", null)]
    [InlineData("Free (practice)", null)]
    public void A_full_price_is_written_like_the_sale_price_or_not_at_all(string price, string? doubled) =>
        Assert.Equal(doubled, ServerPrice.Multiply(price, 2));
}
