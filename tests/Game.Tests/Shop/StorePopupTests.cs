/*
 * Drives the coin shop popup through clicks, the back key and passing game time, then reads the
 * wallet and the visible texts. Most tests begin with Open, which starts the shop on the scripted
 * store, sets the season and shows the popup. The order matters, because the offers depend on the
 * date and on purchases marked before the popup is shown. Coins reach the wallet before their
 * flight across the screen ends, so tests check the balance and the shown text separately.
 */
using Cellora.Flow;
using Cellora.Net;
using Cellora.Quests;
using Cellora.Shop;
using Cellora.Store;

namespace Cellora.Game.Tests;

public sealed class StorePopupTests : StoreTest
{
    /// <summary>
    /// xUnit builds a new instance for each test case, so each one starts with this screen size.
    /// </summary>
    public StorePopupTests() => Screen.Resize(640, 1280);

    [Fact]
    public void The_counter_opens_the_shop_where_a_practice_purchase_is_cancelled_and_then_made()
    {
        OpenSample("CoinBar");
        var closes = 0;
        CoinUIControl.OnCloseStorePopup += () => closes++;
        Click("coinBar");
        Click(BuyButtonOf("coin1320"));
        Click("Cancel");
        Assert.Equal(StartingCoins, Coins);

        Click(BuyButtonOf("coin1320"));
        Click("Take it");
        Pass(0.3f);
        Assert.Equal(StartingCoins + 1320, Coins);
        Assert.DoesNotContain("Free with any purchase", Sight.Texts);

        // The wallet was credited at the purchase, so closing early must not lose coins: the
        // counter ends at 100 + 1320 = 1420.
        PressEscape(); // the coins are still in the air
        Pass(0.5f);
        Assert.Equal(1, closes);
        Assert.Contains("1 420", Sight.Texts);
    }

    [Fact]
    public void A_second_click_and_the_back_key_do_nothing_while_the_store_is_asked()
    {
        Open();
        var asked = 0;
        // This handler counts and never answers, so the purchase stays in progress for the rest of
        // the test.
        Store.OnPurchase = _ => asked++;
        // The point is taken beforehand, so the second click does not depend on the price text
        // still being there.
        var place = Sight.PointOf("2,00 €");
        Pass(1);
        Click(place);
        Click(place);
        PressEscape();
        Pass(0.5f);
        Assert.Equal((1, 1), (asked, PopupManager.GetPopupStackCount()));
    }

    [Theory]
    [InlineData(6, 1)]
    [InlineData(12, 24, "2 500 coins")]
    [InlineData(11, 26, "930 coins", "10 780 coins")]
    [InlineData(8, 1, "8 000 coins", "14 000 coins")]
    public void A_season_shows_up_to_two_offers(int month, int day, params string[] offers)
    {
        Open(month, day);
        // The button text "Free coins" has the same ending as an offer and has to be left out. The
        // comparison also fixes the order of the offers.
        var amounts = Sight.Texts.Where(text => text.EndsWith(" coins", StringComparison.Ordinal) && text != "Free coins");
        Assert.Equal(offers, amounts);
        Assert.Single(Scenes.FindAll<HexButton>(), button => button.Look == ButtonLook.Amber);
    }

    [Theory]
    [InlineData(6, 1)]
    [InlineData(12, 24)]
    public void The_tag_of_a_pack_is_never_cut_off(int month, int day)
    {
        this.StartShop(Store);
        this.StartSeason(month, day);
        // The mark has to be set between the season and the popup, which is why Open is not used.
        // On 24 December it removes the 2 500 coins offer.
        SeasonIAPPurchases.MarkPurchased("xmaspack");
        PopupManager.Show("StorePopup");
        Pass(0.5f);
        Assert.DoesNotContain("2 500 coins", Sight.Texts);
        var tag = Scenes.FindAll<Badge>().Single(static badge => badge.FindBelow<Label>()!.Text == "Popular");
        // The tag's top must lie beyond the top of its scroll column, the position in which
        // clipping to the column would cut it.
        Assert.True(tag.WorldBounds.Top < tag.FindAbove<ScrollColumn>()!.WorldBounds.Top);
    }

    [Fact]
    public void A_bought_step_makes_way_for_the_next_and_cannot_be_bought_again_meanwhile()
    {
        Open(11, 26);
        var buy = Scenes.FindAll<StoreSeasonIAPHandler>()[0].FindBelow<PriceButton>()!;
        Click(buy);
        Pass(0.3f);
        Assert.Equal(("", false), (buy.Text, Sight.Shows("2 020 coins"))); // its coins still fly
        // The button has no text at this moment, so it is clicked by its position. The balance
        // below, up by a single 930, proves that this click bought nothing.
        Click(buy.ToScreen(default));
        StepUntil(() => Sight.Shows("2 020 coins"));
        Assert.Equal(("2,00 €", ""), (buy.Text, buy.Icon));
        Assert.Equal(StartingCoins + 930, Coins);
        Assert.True(SeasonIAPPurchases.IsPurchased("bfserial_regular930"));
    }

    [Fact]
    public void A_restore_brings_back_the_end_of_ads_and_says_so()
    {
        Open();
        SellIn("iOS", StoreType.AppleStore);
        // Pay without Deliver leaves the game unaware of the purchase, so the free gift is still
        // advertised until the restore delivers it.
        Store.Pay(ItemIds.AdFree);
        Assert.Contains("Free with any purchase", Sight.Texts);
        Restore("Your purchases have been restored.\nNo ads");
        Assert.DoesNotContain("Free with any purchase", Sight.Texts);
        Assert.Equal(1, Wallet.GetItemCount(ItemIds.AdFree));

        // The same transaction comes again and must not count as news.
        Restore("There is nothing to restore.");
        Store.RestoreSucceeds = false;
        Restore("The store has not restored anything.");
        Device.IsOnline = false;
        Restore("The store has not restored anything.");
    }

    [Theory]
    [InlineData(1, "Leave without it", false)]
    [InlineData(5.1f, "Collect", true)]
    public void Only_a_watched_video_starts_the_cool_down_and_counts_for_the_day(float seconds, string button, bool isCooling)
    {
        Open();
        // With a cap of 1, a single counted video uses up the day, so CanShowAdMore tells whether
        // the video was counted.
        Preferences.Set("FIREBASE_REWARD_CAP", 1);
        Click("Free coins");
        Pass(seconds);
        Click(button);
        Pass(1);
        Assert.Equal(isCooling, FreeCoinsClock.Left > TimeSpan.FromMinutes(9));
        Assert.Equal(isCooling, !Director.CanShowAdMore());
    }

    [Fact]
    public void Free_coins_cool_down_by_the_servers_clock()
    {
        StartSetups();
        Web.Answer("/api/time.php", "20300304120000");
        Addresses.UseServer("http://127.0.0.1:1");
        ServerTime.Instance.SwitchToCorvane();
        Open();
        FreeCoinsClock.Start();
        Pass(1.5f);
        // The server said 12:00:00 and the wait is ten minutes. The last digit of the seconds is
        // left open because time passes during the test.
        Assert.StartsWith("03/04/2030 12:10:0", Preferences.GetText(FreeCoinsClock.Key));
        Assert.True(Sight.Shows("09:5"));
        Assert.DoesNotContain("Free coins", Sight.Texts);

        App.SetPaused(true);
        // On resuming, the new answer of 12:11:00 lies past the stored end of about 12:10:00, so
        // the offer returns although little game time went by.
        Web.Answer("/api/time.php", "20300304121100");
        App.SetPaused(false);
        Pass(1.1f);
        Assert.Contains("Free coins", Sight.Texts);
    }

    /// <summary>
    /// The default date, 1 June, has no season offers, which keeps them out of tests about other
    /// things.
    /// </summary>
    void Open(int month = 6, int day = 1)
    {
        this.StartShop(Store);
        this.StartSeason(month, day);
        PopupManager.Show("StorePopup");
        Pass(0.5f);
    }

    /// <summary>
    /// Waits for the news instead of a fixed time, then closes it and lets 0.6 seconds pass so that
    /// the next click can reach the shop.
    /// </summary>
    void Restore(string news)
    {
        Click("Restore");
        StepUntil(() => Sight.Shows(news), what: news);
        Click("OK");
        Pass(0.6f);
    }

    /// <summary>
    /// Packs can show the same price text, so the button is found through the name of its tile.
    /// Single fails the test if no tile or several tiles have that name.
    /// </summary>
    PriceButton BuyButtonOf(string id)
    {
        Pass(0.5f);
        return Scenes.FindAll<CoinPackTile>().Single(tile => tile.Name == id).FindBelow<PriceButton>()!;
    }
}
