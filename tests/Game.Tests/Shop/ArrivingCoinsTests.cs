/*
 * Measures how long the coin counter lags behind the wallet after a reward or a purchase. Take
 * opens a sample, plants an Eye that runs Look at the end of each frame, and clicks through to the
 * payment. Look adds to seen when the number on screen changes, and the wallet's callback sets
 * paidAt; both use Clock.Time, so their difference is the delay.
 */
using System.Collections;
using Cellora.Play;
using Cellora.Shop;
using Cellora.Store;

namespace Cellora.Game.Tests;

/// <summary>Won and bought coins are the player's at once; the number above waits until the first of them lands in it.</summary>
public sealed class ArrivingCoinsTests : StoreTest
{
    readonly List<(string Number, double At)> seen = [];
    double paidAt;

    [Theory]
    [InlineData("DailyGift", 15, "OK")]
    [InlineData("DailyGift", 30, "x2", "Collect")]
    [InlineData("QuestReward", 10, "OK")]
    [InlineData("QuestReward", 20, "x2", "Collect")]
    [InlineData("Shop", 120, "buy", "Take it")]
    [InlineData("ShopAtChristmas", 2500, "buy", "Take it")]
    [InlineData("BundleBeginner", 590, "buy", "Take it")]
    [InlineData("OfferChristmas", 2500, "buy", "Take it")]
    [InlineData("OfferValentinePacks", 2020, "buy", "Take it")]
    public void The_number_follows_the_first_coin(string sample, int coins, params string[] clicks)
    {
        Take(sample, clicks);
        Wallet.Gain(ItemIds.Hint, 1, "test"); // any change makes the counters look
        Pass(3);

        Assert.Equal([Digits.Group(StartingCoins), Digits.Group(StartingCoins + coins)], seen.Select(static it => it.Number));
        Assert.InRange(seen[1].At - paidAt, 0.95, 1.4);
    }

    [Theory]
    [InlineData("DailyGift", 30, "x2", "Collect")]
    [InlineData("QuestReward", 10, "OK")]
    [InlineData("Shop", 120, "buy", "Take it")]
    [InlineData("BundleBeginner", 590, "buy", "Take it")]
    public void A_popup_that_is_left_before_shows_the_true_number_as_it_goes(string sample, int coins, params string[] clicks)
    {
        Take(sample, clicks);
        PressEscape();
        Pass(3);

        Assert.Equal([Digits.Group(StartingCoins), Digits.Group(StartingCoins + coins)], seen.Select(static it => it.Number));
        // Take waits 0.5 seconds after the payment before the escape, so the number changes at
        // about that time, well before the 0.95 seconds at which a first coin would land.
        Assert.InRange(seen[1].At - paidAt, 0.4, 0.8);
    }

    [Fact]
    public void Coins_that_have_landed_count_while_the_next_purchase_awaits_its_player()
    {
        Take("OfferValentinePacks", ["buy", "Take it"]);
        // This second purchase stays open, and the number must change all the same, since coins of
        // the first have landed.
        Click("buy");
        Pass(2);

        Assert.True(PurchaseWrapper.IsPurchaseInFlight);
        Assert.Equal([Digits.Group(StartingCoins), Digits.Group(StartingCoins + 2020)], seen.Select(static it => it.Number));
    }

    void Take(string sample, string[] clicks)
    {
        OpenSample(sample);
        if (clicks.Contains("Collect") && !PlaySceneHandler.IsAvailableVideoAd())
            this.StartAds();
        Pass(3);
        Scenes.Add(new SceneObject("eye") { new Eye(Look) });
        // Other items leave the time alone, so the hint gained later in a test does not move it.
        // The callback must be set before the clicks, or the payment would be missed.
        Wallet.ItemChangedCallback += (item, _) => paidAt = item.id == ItemIds.Coin ? Clock.Time : paidAt;
        foreach (var target in clicks)
        {
            if (target == "Collect")
                Pass(5.1f);
            Click(target);
        }
        StepUntil(static () => Coins > StartingCoins);
        Pass(0.5f);
    }

    /// <summary>Two counters lie on each other while a popup fades: they must say the same.</summary>
    void Look()
    {
        // Two counters with different numbers give a text such as "100 and 115", which matches no
        // expected entry and fails the test.
        var numbers = Scenes.FindAll<CoinUIControl>().Where(static counter => counter.ActiveInTree && counter.Opacity > 0)
            .Select(static counter => counter.FindBelow<Label>()!.Text).Distinct();
        var number = string.Join(" and ", numbers);
        // An empty text means that no counter is visible; like a repeat of the last number, it
        // adds nothing.
        if (number != "" && (seen is not [.., var last] || last.Number != number))
            seen.Add((number, Clock.Time));
    }

    sealed class Eye(Action look) : Component
    {
        protected override void OnStarted() => Run(Watch());

        IEnumerator Watch()
        {
            while (true)
            {
                yield return Wait.EndOfFrame;
                look();
            }
        }
    }
}
