/*
 * Tests which bundles the shop offers at a given time and coin count, how their badges and
 * countdown behave, and that buying one pays once. The constructor sets the clock to a Saturday
 * morning before it starts the store; tests move the clock with SetClock or Time.Advance, and
 * purchases go through the scripted Store, whose OnPurchase decides whether an order is answered.
 */
using System.Globalization;
using Cellora.Flow;
using Cellora.Quests;
using Cellora.Shop;
using Cellora.Store;
using static Cellora.Shop.BUNDLE_TYPE;
using static Cellora.Shop.BundleBuyPopupHandler;

namespace Cellora.Game.Tests;

public sealed class BundleTests : StoreTest
{
    public BundleTests()
    {
        SetClock("2027-01-02 10:00"); // a Saturday
        this.StartStore(Store);
    }

    /// <summary>
    /// The later steps have a limit of their own once the bundle before them is bought: ADVANCED is
    /// offered at 719 coins but not at 720, PREMIUM at 359 but not at 360. BEGINNER still comes at
    /// 5000.
    /// </summary>
    [Theory]
    [InlineData(5000, BEGINNER)]
    [InlineData(719, ADVANCED, BEGINNER)]
    [InlineData(720, NONE, BEGINNER)]
    [InlineData(359, PREMIUM, BEGINNER, ADVANCED)]
    [InlineData(360, NONE, BEGINNER, ADVANCED)]
    [InlineData(100, NONE, BEGINNER, ADVANCED, PREMIUM)]
    internal void The_series_is_offered_in_order_while_coins_are_short(int coins, BUNDLE_TYPE next, params BUNDLE_TYPE[] bought)
    {
        Wallet.Get(ItemIds.Coin)!.count = coins;
        Array.ForEach(bought, SetBuy);
        Assert.Equal(next, GetBuyType());
    }

    /// <summary>
    /// The hours run on past a day: from Saturday 18:52:51 it is 5:07:09 to midnight, and Sunday
    /// adds 24, which gives 29:07:09.
    /// </summary>
    [Theory]
    [InlineData("2027-01-02 18:52:51", WEEKEND_A, "29:07:09")]
    [InlineData("2027-01-03 23:59:30", WEEKEND_A, "0:00:30")]
    [InlineData("2027-01-09 10:00:00", WEEKEND_B, "38:00:00")]
    [InlineData("2027-01-10 18:52:51", WEEKEND_B, "5:07:09")]
    internal void A_weekend_keeps_its_bundle_and_counts_down_to_monday(string now, BUNDLE_TYPE type, string left)
    {
        SetClock(now);
        Assert.Equal([type], BundleBadgeUI.GetBadgeList);
        Assert.Equal(left, WeekendCountdown.Text);
    }

    [Theory]
    [InlineData("2027-01-03 09:59", 9)]
    [InlineData("2027-01-03 10:00", 9, WEEKEND_A)]
    [InlineData("2027-01-03 10:00", 10, WEEKEND_A, BEGINNER)]
    [InlineData("2027-01-04 10:00", 10, BEGINNER)]
    internal void Badges_wait_for_a_day_after_a_purchase_and_for_ten_levels(string now, int played, params BUNDLE_TYPE[] badges)
    {
        // The purchase is dated by the clock, so it is made before the clock moves: Saturday 10:00
        // hides the badges until Sunday 10:00.
        SetBuy(WEEKEND_A);
        SetClock(now);
        Director.PlayCount = played;
        Assert.Equal(badges, BundleBadgeUI.GetBadgeList);
    }

    [Theory]
    [InlineData(BEGINNER, 590, false)]
    [InlineData(ADVANCED, 1210, true)]
    [InlineData(PREMIUM, 2440, false)]
    [InlineData(WEEKEND_A, 480, true)]
    [InlineData(WEEKEND_B, 1280, false)]
    internal void A_bundle_pays_what_it_says_once_however_it_is_left(BUNDLE_TYPE type, int coins, bool escapes)
    {
        List<bool> told = [];
        onPurchase += told.Add;
        PopupManager.Show("InstantMessagePopup", "below");
        Pass(0.5f);
        PopupManager.Show(Name, type);
        Pass(1);
        Assert.Contains(FormattableString.Invariant($"{coins:N0} Coins"), Sight.Texts);
        // The point is kept, so that later clicks land on the same spot even when the button has
        // gone from it and they could hit the popup below.
        var place = Sight.PointOf("buy");
        for (var i = 0; i < 10; i++)
            Click(place);
        if (escapes)
            PressEscape();
        Pass(3);

        Assert.Equal((StartingCoins + coins, false), (Coins, CanBuy(type)));
        Assert.Equal([true, false], told);
        Assert.IsType<InstantMessagePopupHandler>(PopupManager.CurrentPopup);
    }

    [Fact]
    public void On_monday_the_weekend_s_bundle_is_no_longer_sold()
    {
        SetClock("2027-01-03 23:59:30");
        PopupManager.Show(QuestPopupHandler.Name);
        Click("bundle");
        Pass(0.5f);
        var place = Sight.PointOf("buy");
        // This crosses midnight into Monday while the popup is open, so the click comes on an
        // offer that has run out.
        Time.Advance(60);
        Click(place);
        Pass(2);

        Assert.Equal(StartingCoins, Coins);
        Assert.IsType<QuestPopupHandler>(PopupManager.CurrentPopup);
        Assert.False(Sight.Shows("Weekend"));
    }

    [Fact]
    public void A_purchase_that_outlasts_the_weekend_is_still_delivered()
    {
        SetClock("2027-01-03 23:59:30");
        // The store takes the order and does not answer, so the weekend ends with the purchase
        // still pending; the payment arrives later through Deliver.
        Store.OnPurchase = _ => { };
        PopupManager.Show(Name, WEEKEND_A);
        Click("buy");
        Time.Advance(60);
        Pass(2);
        Assert.Null(PopupManager.CurrentPopup);
        Store.Deliver(Store.Pay("weekenda_limited"));
        Pass(1);
        Assert.Equal(StartingCoins + 480, Coins);
    }

    [Fact]
    public void The_badge_on_the_quest_list_goes_only_with_a_purchase_that_succeeds()
    {
        var pay = Store.OnPurchase;
        Store.Refuse(Reason.UserCancelled);
        PopupManager.Show(QuestPopupHandler.Name);
        Click("bundle");
        Click("buy");
        Pass(0.5f);
        Assert.True(IsCanShowWeekendBundleCondition());

        Store.OnPurchase = pay;
        Click("buy");
        Pass(3);
        Assert.IsType<QuestPopupHandler>(PopupManager.CurrentPopup);
        Assert.False(Sight.Shows("Weekend"));
    }

    /// <summary>
    /// The added Z makes the text UTC, so results do not depend on the time zone of the machine
    /// that parses it.
    /// </summary>
    void SetClock(string now) => Time.Set(DateTimeOffset.Parse(now + "Z", CultureInfo.InvariantCulture));
}
