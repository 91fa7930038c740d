/*
 * Covers gifts sent to the player by message: shown in a popup, taken with OK and marked as used
 * so that they cannot be taken twice. Tests put a message into the popup queue through Queue or
 * show it directly, act on it, then compare the coins, the used mark and the popups left. Messages
 * that carry a web address or levels and presents reported by the store are checked too.
 */
using Cellora.Net;
using Cellora.Store;

namespace Cellora.Game.Tests;

public sealed class PushGiftTests : StoreTest
{
    public PushGiftTests() => this.StartStore();

    /// <summary>
    /// The amount multiplies the content: coin620 twice gives 1240 coins. A hint changes no coins,
    /// hence the 0.
    /// </summary>
    [Theory]
    [InlineData("coin", "1", "inventory", "x1 Coin", 1)]
    [InlineData("coin500", "1", "inventory", "x500 Coins", 500)]
    [InlineData("coin620", "1", "shop", "x620 Coins", 620)]
    [InlineData("coin620", "2", "shop", "x1240 Coins", 1240)]
    [InlineData("beginner_serial", "1", "shop", "x590 Coins", 590)]
    [InlineData("weekendb_limited", "1", null, "x1280 Coins", 1280)]
    [InlineData("other_serial", "1", "shop", "x120 Coins", 120)]
    [InlineData("hint", "3", null, "x3 Hints", 0)]
    public void A_gift_is_granted_once_though_it_is_queued_twice(string item, string amount, string? source, string line, int coins)
    {
        var msg = Queue(new() { item = item, amount = amount, source = source });
        // Queues the same message again. After one OK the coins have come once and no popup is
        // left, so the second copy asks for nothing.
        Queue(msg);
        Click("OK");
        Assert.Contains(line, Sight.Texts);
        Pass(3);
        Assert.Equal((StartingCoins + coins, 0), (Coins, PopupManager.GetPopupStackCount()));
        Assert.True(ControlCenter.IsUsed(msg));
    }

    [Fact]
    public void The_back_key_leaves_a_gift_for_later_but_not_one_that_is_being_taken()
    {
        PopupManager.Show("InstantMessagePopup", "below");
        Pass(0.5f);
        var msg = new ControlCenter.Msg { idx = "1", item = "coin", amount = "5" };
        PopupManager.Show("PushGiftPopup", msg);
        Pass(0.5f);
        // Before OK the back key only closes the popup; the message stays unused and can be shown
        // again.
        PressEscape();
        Pass(0.5f);
        Assert.False(ControlCenter.IsUsed(msg));

        PopupManager.Show("PushGiftPopup", msg);
        Click("OK");
        // After OK the key can neither stop the gift nor close the popup below it.
        PressEscape();
        Pass(3);
        Assert.Equal((StartingCoins + 5, "InstantMessagePopup"), (Coins, PopupManager.CurrentPopup?.GetName()));
    }

    [Fact]
    public void A_gift_of_levels_opens_the_package_up_to_them()
    {
        var package = DataContainer.Data.packages[1];
        Queue(new() { item = package.name, amount = "5" });
        Click("OK");
        Assert.Contains($"{package.name} Pack(5 Levels)", Sight.Texts);
        Pass(2);
        // Levels one to five count as cleared and the sixth is open to play.
        Assert.Equal((5, 6), (package.ClearCount(-1), package.OpenCount()));
    }

    /// <summary>
    /// One row has an amount that is no number, the other an item that is not known. Both are
    /// reported as errors and grant nothing, yet the popup still closes.
    /// </summary>
    [Theory]
    [InlineData("coin", "many")]
    [InlineData("coinpack", "1")]
    public void A_gift_that_cannot_be_read_stays_unused(string item, string amount)
    {
        ExpectError("PushMessagePopup.SetPushMessage");
        var msg = Queue(new() { item = item, amount = amount });
        Click("OK");
        Pass(2);
        Assert.Equal((StartingCoins, false, 0), (Coins, ControlCenter.IsUsed(msg), PopupManager.GetPopupStackCount()));
    }

    [Theory]
    [InlineData("https://example.org/club", true)]
    [InlineData("file:///bin/sh", false)]
    [InlineData("mailto:someone@example.org", false)]
    public void Only_a_web_address_is_opened(string url, bool isOpened)
    {
        Queue(new() { desc = "Join us", url = url });
        Click("JOIN NOW");
        // The screen is locked between the click and the opening, and must be released also when
        // the address is refused.
        Assert.True(Scene.IsLocked);
        Pass(2);
        Assert.Equal((isOpened ? url : "", false), (Device.OpenedAddress, Scene.IsLocked));
    }

    [Fact]
    public void A_present_of_the_store_is_listed()
    {
        // Raised as the store's own event, without a popup message; the notice lists each reward
        // with its count.
        Ledgerwick.FirePlayGrantedReward(new()
        {
            rewards = [new() { itemId = "coin", count = 100 }, new() { itemId = "hint", count = 1 }],
        });
        StepUntil(() => Sight.Shows("You've received 100 coins, 1 hint."));
    }

    static ControlCenter.Msg Queue(ControlCenter.Msg msg)
    {
        // One fixed index is enough, since a test queues only one message; returning it lets the
        // test ask later whether it was used.
        msg.idx = "1";
        PopupManager.Queue("PushGiftPopup", msg);
        return msg;
    }
}
