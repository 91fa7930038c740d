/*
 * Sends coins across a canvas and checks that the callback for the reward comes exactly once. Fly
 * starts a flight with the shared host and canvas, and its callback adds to arrivals, which the
 * tests read after letting time pass. One test follows an undisturbed flight by the clock, and the
 * other breaks it in several ways.
 */
namespace Cellora.Game.Tests;

public sealed class CoinFlightTests : GameTest
{
    readonly Canvas canvas = new();
    readonly MirrinInputGate host = new();
    int arrivals;

    public CoinFlightTests()
    {
        StartSetups();
        Scenes.Add(canvas);
        Scenes.Add(new SceneObject { host });
    }

    [Fact]
    public void Tells_when_the_first_coin_lands_and_leaves_nothing_behind()
    {
        Fly();
        var first = canvas.FindBelow<Image>()!;
        // No coin has landed after 0.9 seconds; the first has after 1.05. It is then hidden at
        // half size, at the target's world x of 2 turned into canvas units.
        Pass(0.9f);
        Assert.Equal((0, 5, 5), (arrivals, canvas.FindAllBelow<Image>().Count, canvas.FindAllBelow<Trail>().Count));

        Pass(0.15f);
        Assert.Equal((1, false, 0.5f), (arrivals, first.Active, first.Scale));
        Assert.Equal(2 * Screen.UnitsPerWorld, first.X, 0.01f);

        Pass(2.5f);
        // The four later coins must not call back again.
        Assert.Equal(1, arrivals);
        Assert.Empty(canvas.Children);
    }

    [Theory]
    [InlineData("no coins")]
    [InlineData("host hidden before")]
    [InlineData("host hidden")]
    [InlineData("host gone")]
    [InlineData("canvas gone")]
    [InlineData("less motion")]
    public void Whatever_happens_the_reward_comes_once(string mishap)
    {
        Device.PrefersLessMotion = mishap == "less motion";
        host.Owner.Active = mishap != "host hidden before";
        Fly(mishap == "no coins" ? 0 : 5);
        Pass(0.2f);
        // Only ever switches off, so a host that was hidden before the flight stays hidden.
        host.Owner.Active &= mishap != "host hidden";
        (mishap == "host gone" ? host.Owner : mishap == "canvas gone" ? canvas : null)?.Destroy();
        Pass(2);

        Assert.Equal(1, arrivals);
    }

    void Fly(int count = 5) =>
        CanvasCoinFlight.Fly(host, canvas, default, new(2, 3, 0), "coin", new(100), () => arrivals++, count, new(50, 20));
}
