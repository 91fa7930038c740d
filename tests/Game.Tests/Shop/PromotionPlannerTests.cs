/*
 * Checks when a promotion plan is running, what it saves on an item and how a gift is delivered.
 * Plans are written as JSON with single quotes, which are swapped for double ones before parsing,
 * and then assigned to the planner's shared Schedules, from which CurrentPlan, CurrentEvent and
 * CurrentGift are worked out against the test clock.
 */
using System.Globalization;
using Cellora.Shop;
using Cellora.Store;
using static Cellora.Shop.PromotionPlanner;

namespace Cellora.Game.Tests;

public sealed class PromotionPlannerTests : StoreTest
{
    const string January = "'begin': '2024-01-10T00:00:00', 'end': '2024-01-20T23:59:00'";
    const string Mornings = "'repeat': 'Daily', 'begin': '2020-01-01T10:00:00', 'end': '2020-01-01T12:00:00'";

    /// <summary>
    /// Ends are inclusive to the second: mornings run at 12:00:00 but not at 12:00:01. The player
    /// installs on January 15, so a plan begun on the 10th sees a new player and one begun on the
    /// 16th an existing one.
    /// </summary>
    [Theory]
    [InlineData("'name': 'always'", "2024-05-01 00:00", true)]
    [InlineData(January, "2024-01-20 23:59", true)]
    [InlineData(January, "2024-01-21 00:00", false)]
    [InlineData(January + ", 'user': 'New'", "2024-01-16 00:00", true)]
    [InlineData(January + ", 'user': 'Existing'", "2024-01-16 00:00", false)]
    [InlineData("'begin': '2024-01-16T00:00:00', 'end': '2024-02-01T00:00:00', 'user': 'Existing'", "2024-01-17 00:00", true)]
    [InlineData(Mornings, "2024-05-01 12:00:00", true)]
    [InlineData(Mornings, "2024-05-01 12:00:01", false)]
    [InlineData("'regions': ['US', 'SA']", "2024-05-01 00:00", true)]
    [InlineData("'regions': ['KR']", "2024-05-01 00:00", false)]
    [InlineData("'devices': ['Amazon']", "2024-05-01 00:00", true)]
    public void A_plan_runs_by_its_dates_players_and_places(string plan, string now, bool isRunning)
    {
        // Set before the platform starts so that the installation is dated to this day; only then
        // does the clock move to the moment under test.
        Time.Set(new(2024, 1, 15, 12, 0, 0, TimeSpan.Zero)); // the day of the installation
        StartPlatform();
        Time.Set(DateTimeOffset.Parse(now, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal));
        Schedules = Json.Read<List<Plan>>($"[{{ 'type': 'discount', 'useUTC': true, {plan} }}]".Replace('\'', '"'));
        Assert.Equal(isRunning, CurrentPlan is not null);
        Assert.Empty(CurrentEvent!);
    }

    [Theory]
    [InlineData("[{ 'item': 'a', 'save': 5 }, { 'item': 'b', 'save': 20 }]", 20)]
    [InlineData("[]", 0)]
    [InlineData("null", R7NConstants.Fail)]
    public void A_plan_says_what_is_saved_on_an_item(string items, float save)
    {
        // Only the row with null items needs this: the lookup fails there and answers with the
        // Fail constant instead of throwing.
        AllowErrors("NullReferenceException");
        Assert.Equal(save, Json.Read<Plan>($"{{ 'items': {items} }}".Replace('\'', '"'))!.GetSaveForItem("b"));
    }

    [Fact]
    public void A_delivered_gift_is_over_and_its_goods_are_there_also_after_a_kill()
    {
        UseDisk();
        this.StartStore(Store);
        var pack = StoreHelper.FindItem("xmaspack")!;
        // The unknown item comes first to show that it is reported and skipped, while the pack
        // behind it is still granted.
        Plan gift = new() { name = "welcome", type = Gift, items = [new() { item = "unknown" }, new() { item = "xmaspack" }] };
        Schedules = [gift];
        ExpectError("unknown");
        CurrentGift!.DeliverGift();
        Assert.Null(CurrentGift);

        Restart(CopyDisk(), Store);
        Assert.Equal((StartingCoins + pack.CountOf(ItemIds.Coin), true), (Coins, gift.GiftDelivered));
    }
}
