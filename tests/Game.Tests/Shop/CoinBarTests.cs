/*
 * Checks the coin counter of a page: its number, the coins that fly to and from it, and its match
 * with a popup's counter. xUnit builds the class anew for each test, so every test gets a fresh
 * CoinBar sample, with bar taken before a popup can add a second counter. Pass and StepUntil move
 * the time, which lets a test look at a chosen moment of a flight.
 */
using System.Numerics;
using Cellora.Shop;
using Cellora.Store;

namespace Cellora.Game.Tests;

public sealed class CoinBarTests : GameTest
{
    readonly PageFrame page;
    readonly CoinUIControl bar;

    public CoinBarTests() => (page, bar) = (OpenSample<PageFrame>("CoinBar"), Scenes.FindAll<CoinUIControl>()[0]);

    [Fact]
    public void The_count_follows_the_wallet_also_while_its_page_is_hidden()
    {
        // The wallet starts with 100 coins, so the gain makes 1 234 567, and the 567 spent out of
        // sight leave 1 234 000.
        Wallet.Gain(ItemIds.Coin, 1234467, "test");
        Assert.Contains("1 234 567", Sight.Texts);

        page.Active = false;
        Wallet.Use(ItemIds.Coin, 567, "test");
        page.Active = true;
        Assert.Contains("1 234 000", Sight.Texts);
    }

    [Fact]
    public void The_count_waits_for_no_coin_that_its_page_has_dropped()
    {
        bar.RunParticle(-1.5f, Vector3.Zero, 5, 0.1f, inverse: true);
        // The flight is cut off before a coin lands. A counter that still waited for one would
        // stay at 100 after the gain instead of showing 123.
        page.Active = false;
        page.Active = true;
        Wallet.Gain(ItemIds.Coin, 23, "test");
        Assert.Contains("123", Sight.Texts);
    }

    [Theory]
    [InlineData(12_345)]
    [InlineData(1_234_567)]
    public void A_long_number_stays_clear_of_the_plus(int coins)
    {
        Wallet.Gain(ItemIds.Coin, coins, "test");
        var (number, plus) = (NumberOf(bar), bar.FindAllBelow<Element>().Find(static part => part.Name == "plus")!);
        Assert.InRange(plus.ToScreen(plus.Rect.Min).X - number.ToScreen(number.Bounds.Max).X, 3, 20);
    }

    [Fact]
    public void A_collection_calls_back_a_moment_after_its_fifth_coin()
    {
        var calls = 0;
        bar.CoinAnimation(Vector3.Zero, () => calls++);
        Pass(0.8f);
        Assert.Equal(5, bar.FindAllBelow<CoinHandler>().Count);
        // The checks fall at 0.8, 1.7 and 2.1 seconds: five coins, no call yet, then one call with
        // the coins gone.
        Pass(0.9f);
        Assert.Equal(0, calls);
        Pass(0.4f);
        Assert.Equal(1, calls);
        Assert.Empty(bar.FindAllBelow<CoinHandler>());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_collection_whose_page_leaves_still_calls_back_and_leaves_no_coin(bool isDestroyed)
    {
        var calls = 0;
        bar.CoinAnimation(Vector3.Zero, () => calls++);
        Pass(0.2f);
        if (isDestroyed)
            page.Destroy();
        else
            page.Active = false;
        Pass(0.3f);
        Assert.Equal(1, calls);
        Assert.Empty(Scenes.FindAll<CoinHandler>(inactive: true));
        // The full flight would have ended in this time, so a second call from it would show up
        // here.
        Pass(2);
        Assert.Equal(1, calls);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_row_of_coins_flies_between_the_icon_and_the_point(bool inverse)
    {
        var (start, end) = inverse ? (Vector3.Zero, bar.IconPosition) : (bar.IconPosition, Vector3.Zero);
        bar.RunParticle(-1.5f, new(0, 0, 7), 5, 0.1f, inverse);
        var last = bar.FindAllBelow<CoinFlyer>()[4];
        // The coins leave 0.1 seconds apart, so the fifth starts at 0.4 and still waits in its
        // place at 0.35.
        Pass(0.35f);
        Assert.InRange(Vector3.Distance(last.WorldPosition, start), 0, 0.05f);
        Pass(1);
        Assert.Same(last, Assert.Single(bar.FindAllBelow<CoinFlyer>()));
        StepUntil(() => last.IsDestroyed);
        Assert.InRange(Vector2.Distance(bar.ToWorld(last.Position.AsVector2()), end.AsVector2()), 0, 0.05f);
    }

    [Theory]
    [InlineData(640, 1280)]
    [InlineData(1400, 900)]
    public void A_popups_counter_takes_the_place_of_the_pages(int width, int height)
    {
        page.Corner.Add(new HexButton(ButtonLook.Petrol, "icon_help", 68));
        bar.Width = 150; // as in the shop
        PopupManager.Show("InstantMessagePopup", "");
        var above = CoinBars.CreatePopupCoinUI(((PopupHandler)PopupManager.CurrentPopup!).Owner)!;
        above.DeActiveBtn(); // as in all popups, while the page's has its plus
        Screen.Resize(width, height);
        Pass(0.5f);
        // The counters have different parents, so equal positions after the resize mean that the
        // popup's has followed the page's, with its narrower width and the button beside it.
        Assert.NotSame(page.Parent, above.Parent);
        Assert.InRange(Vector3.Distance(bar.IconPosition, above.IconPosition), 0, 0.01f);
        Assert.InRange(Vector3.Distance(NumberOf(bar).WorldPosition, NumberOf(above).WorldPosition), 0, 0.01f);
        Assert.Equal(0, bar.Opacity);

        Click("OK");
        Pass(1);
        Assert.Equal(1, bar.Opacity);
    }

    static Label NumberOf(CoinUIControl counter) => counter.FindBelow<Label>()!;
}
