/*
 * Covers the seasonal offers: what each popup sells on a given date, how it closes, and how the
 * news leads on to conduits and offers. StartSeason sets the date and Open shows a popup and lets
 * it settle; purchases then go to a scripted store. What has been bought is remembered in
 * SeasonIAPPurchases, which the conduits and the news sequence consult to choose the next popup,
 * so tests mark purchases there to skip ahead. Many tests place another popup below, to prove that
 * only the right one closes.
 */
using Cellora.Quests;
using Cellora.Shop;
using Cellora.Store;

namespace Cellora.Game.Tests;

public sealed class SeasonOfferTests : StoreTest
{
    /// <summary>
    /// In selling order, so that a slice of the first n stands for a player who has bought n tiers.
    /// </summary>
    static readonly string[] valentineSteps = ["vtserial_regular930", "vtserial_plus2020", "vtserial_super4410"];

    public SeasonOfferTests() => this.StartStore(Store);

    static string? Top => PopupManager.CurrentPopup?.GetName();

    /// <summary>
    /// The same popup sells another item in August than in February, and a parameter overrides the
    /// item that the date would select.
    /// </summary>
    [Theory]
    [InlineData("NewIAPPopup", 4, 1, null, "easterpack")]
    [InlineData("XMasIAPPopup", 1, 2, null, "xmaspack")]
    [InlineData("BFBestDealPopup", 11, 27, null, "bfone_bestdeal10780")]
    [InlineData("VTBestDealPopup", 2, 14, null, "vtone_bestdeal10780")]
    [InlineData("VTBestDealPopup", 8, 1, null, "oceanbesta_bestdeal8000")]
    [InlineData("VTBestDealPopup", 8, 1, "oceanbestc_bestdeal14000", "oceanbestc_bestdeal14000")]
    public void An_offer_sells_what_it_shows_once_and_closes_only_itself(
        string popup, int month, int day, string? param, string id)
    {
        this.StartSeason(month, day);
        Open("InstantMessagePopup", "below");
        Open(popup, param);
        Assert.Contains(Item(id).GetPriceString(), Sight.Texts);
        var place = Sight.PointOf("buy");
        // Both clicks go to a point read beforehand; the second must neither buy again nor close
        // the popup underneath.
        for (var i = 0; i < 2; i++)
            Click(place);
        Pass(3);

        Assert.Equal((StartingCoins + Item(id).CountOf(ItemIds.Coin), true), (Coins, SeasonIAPPurchases.IsPurchased(id)));
        Assert.Equal("InstantMessagePopup", Top);
    }

    /// <summary>
    /// After a cancellation one popup closes and the other stays, but neither may mark the pack as
    /// bought.
    /// </summary>
    [Theory]
    [InlineData("NewIAPPopup", null)]
    [InlineData("XMasIAPPopup", "XMasIAPPopup")]
    public void A_cancelled_purchase_marks_nothing(string popup, string? stays)
    {
        this.StartSeason(12, 24);
        Store.Refuse(Reason.UserCancelled);
        Open(popup);
        Click("buy");
        Pass(1);
        Assert.Equal((stays, false), (Top, SeasonIAPPurchases.IsPurchased("xmaspack")));
    }

    [Fact]
    public void A_purchase_that_outlasts_the_season_is_still_delivered_and_closes_nothing_else()
    {
        this.StartSeason(1, 5);
        // Leaves the purchase open, so that the season can end before the payment arrives.
        Store.OnPurchase = _ => { };
        Open("InstantMessagePopup", "below");
        Open("XMasIAPPopup");
        // The last digit of the seconds is left out, as a little time passes while the popup
        // opens.
        Assert.True(Sight.Shows("0 Days  11 : 59 : 5"));
        Assert.True(JxSoundHelper.IsPlaying("jingle_bells_store"));
        Click("buy");
        // Less than twelve hours were left, so this crosses the end of the season. The music
        // stops, but no notice appears while a purchase is pending.
        Time.Advance(12 * TimeSpan.SecondsPerHour);
        Pass(1.5f);
        Assert.Equal((false, false), (JxSoundHelper.IsPlaying("jingle_bells_store"), Sight.Shows("has ended")));

        // Payment arrives after the end: the coins and the mark are still due, and the popup below
        // must survive.
        Store.Deliver(Store.Pay("xmaspack"));
        Pass(3);
        Assert.Equal((StartingCoins + 2500, "InstantMessagePopup"), (Coins, Top));
        Assert.True(SeasonIAPPurchases.IsPurchased("xmaspack"));
    }

    [Theory]
    [InlineData("NewIAPPopup", 4, 26)]
    [InlineData("BFBestDealPopup", 12, 2)]
    [InlineData("VTBestDealPopup", 2, 20)]
    [InlineData("BFSerialPopup", 12, 2)]
    [InlineData("StorePopup", 1, 5)]
    public void After_its_last_day_a_season_sells_nothing_from_a_popup_that_stayed_open(string popup, int month, int day)
    {
        this.StartSeason(month, day);
        Open(popup);
        // In the shop the price button of the seasonal tile is meant, elsewhere the "buy" button.
        // The point is taken while the season still runs, so the click lands on a popup that is
        // out of date.
        var place = Scenes.Find<StoreSeasonIAPHandler>()?.FindBelow<PriceButton>()!.ToScreen(default) ?? Sight.PointOf("buy");
        Time.Advance(12 * TimeSpan.SecondsPerHour);
        Click(place);
        Pass(1);
        Assert.Equal((StartingCoins, true), (Coins, Sight.Shows("has ended")));

        Open("StorePopup");
        // Opened anew after the end, the shop must not show the seasonal tile at all.
        Assert.DoesNotContain(Scenes.FindAll<StoreSeasonIAPHandler>(), static tile => tile.ActiveInTree);
    }

    [Theory]
    [InlineData("BFSerialPopup", 11, 27)]
    [InlineData("VTSerialPopup", 2, 14)]
    public void Tiers_open_one_after_the_other_and_the_last_closes_the_popup(string popup, int month, int day)
    {
        this.StartSeason(month, day);
        Open(popup);
        // Calls the handlers of the locked tiers directly, as their buttons may be inactive and
        // out of reach of a click; even so nothing may be sold.
        foreach (var locked in Scenes.FindAll<SerialItem>()[1..])
            locked.FindBelow<PriceButton>(inactive: true)!.ClickedAsync!().Forget();
        Pass(0.5f);
        Assert.Equal(StartingCoins, Coins);

        foreach (var coins in (int[])[930, 2020, 4410])
        {
            var before = Coins;
            Click("buy");
            Pass(3);
            // Each tier adds its own coins, and only the last one, with 4410, closes the popup.
            Assert.Equal((coins, coins == 4410 ? null : popup), (Coins - before, Top));
        }
    }

    [Theory]
    [InlineData("NewsPopup", 5, 27, false)]
    [InlineData("VTConduitPopup", 5, 27, false)]
    [InlineData("NewIAPPopup", 4, 1, false)]
    [InlineData("XMasIAPPopup", 12, 24, true)]
    [InlineData("BFBestDealPopup", 11, 27, true)]
    [InlineData("VTSerialPopup", 2, 14, true)]
    public void The_back_key_closes_it_and_nothing_else_also_while_its_coins_fly(string popup, int month, int day, bool buys)
    {
        this.StartSeason(month, day);
        Open("InstantMessagePopup", "below");
        Open(popup);
        if (buys)
        {
            Click("buy");
            // Short enough for the coins to be still on their way when the back key is pressed.
            Pass(0.3f);
        }
        PressEscape();
        Pass(0.5f);
        Assert.Equal("InstantMessagePopup", Top);
        // Waits for the coins to land: a late close would now hit the popup below, and a lost
        // reward would show in the coins.
        Pass(3);
        Assert.Equal(("InstantMessagePopup", buys), (Top, Coins > StartingCoins));
    }

    /// <summary>
    /// With two tiers bought the third is still for sale, so the packs follow; with all three
    /// bought only the best deal is left.
    /// </summary>
    [Theory]
    [InlineData(2, "VTSerialPopup")]
    [InlineData(3, "VTBestDealPopup")]
    public void The_valentine_conduit_stays_only_the_first_time(int bought, string offer)
    {
        this.StartSeason(2, 14);
        Array.ForEach(valentineSteps[..bought], SeasonIAPPurchases.MarkPurchased);
        Open("VTConduitPopup");
        Click("OK");
        StepUntil(() => Top == offer);
        Click("close");
        Pass(0.5f);

        // The second time it passes straight on, with no OK needed.
        Open("VTConduitPopup");
        Assert.Equal(offer, Top);
    }

    /// <summary>
    /// In May there is no offer to lead to, so the conduit closes and leaves nothing open.
    /// </summary>
    [Theory]
    [InlineData(11, "BFSerialPopup")]
    [InlineData(5, null)]
    public void The_black_friday_conduit_always_makes_way(int month, string? offer)
    {
        this.StartSeason(month, 27);
        Open("BFConduitPopup");
        Assert.Equal(offer, Top);
    }

    [Fact]
    public void After_the_news_each_offer_is_judged_when_its_turn_comes_and_once_a_day()
    {
        var summer = this.StartSeason(8, 1).CurrentEvent!.Info;
        // A popup name that does not exist must be skipped without breaking the sequence.
        summer.PostNewsPopupSequence.Insert(0, new() { PopupName = "NoSuchPopup" });
        Assert.Equal("VTSerialPopup", AfterTheNews());
        // Bought while the first offer is still open. The best deal follows only if the sequence
        // judges it on closing, not in advance.
        summer.StepIAPList.ForEach(static step => SeasonIAPPurchases.MarkPurchased(step.ItemName));
        Click("close");
        StepUntil(() => Top == "VTBestDealPopup");
        Click("close");
        Pass(0.5f);

        // Both offers have had their turn today, so the news ends with nothing.
        Assert.Null(AfterTheNews());
        Time.Advance(TimeSpan.SecondsPerDay);
        // Continues behind the packs, as if they had just been closed; a day later the best deal
        // may come again.
        NewsSequence.ContinueSequenceAfter("VTSerialPopup");
        Assert.Equal("VTBestDealPopup", Top);
    }

    [Theory]
    [InlineData(2, 14, "VTConduitPopup", "VTSerialPopup", "VTBestDealPopup")]
    [InlineData(11, 27, "BFSerialPopup", "BFSerialPopup", "BFBestDealPopup")]
    public void The_news_lead_through_the_conduit_to_the_packs_and_later_to_the_best_deal(
        int month, int day, string first, string packs, string deal)
    {
        var season = this.StartSeason(month, day).CurrentEvent!.Info;
        Assert.Equal(first, AfterTheNews());
        // Only the valentine conduit waits for an OK; in November the packs are already on top.
        if (first != packs)
            Click("OK");
        StepUntil(() => Top == packs);
        // With the packs bought the best deal becomes due, but not before the next day: the news
        // later on the same day leads nowhere.
        season.StepIAPList.ForEach(static step => SeasonIAPPurchases.MarkPurchased(step.ItemName));
        Click("close");
        Pass(1);
        Assert.Null(AfterTheNews());

        Time.Advance(TimeSpan.SecondsPerDay);
        Assert.Equal(deal, AfterTheNews());
    }

    [Fact]
    public void No_offer_follows_the_news_at_school()
    {
        this.StartSeason(2, 14);
        // The same date would lead to the conduit for an ordinary player, so the null is due to
        // the school profile alone.
        Profile.AuthorizeEduUser("class 4");
        Assert.Null(AfterTheNews());
    }

    /// <summary>
    /// Confirms the news and returns the name of the popup that follows, or null when none does.
    /// </summary>
    string? AfterTheNews()
    {
        Open("NewsPopup");
        Click("OK");
        Pass(1);
        return Top;
    }

    void Open(string popup, object? param = null)
    {
        PopupManager.Show(popup, param);
        // One second lets the opening finish, including a conduit that hands over at once.
        Pass(1);
    }
}
