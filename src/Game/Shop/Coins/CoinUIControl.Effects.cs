using System.Numerics;

namespace Cellora.Shop;

// Coins in flight are a picture: the wallet has them already, and only the number waits for them.
partial class CoinUIControl
{
    const int Collected = 5;
    const float CollectInterval = 0.15f;
    const float CollectRest = 0.2f;
    const float LandingScale = 0.85f;

    /// <summary>Above everything else on the counter's screen, a board included.</summary>
    const int CoinOrder = 20;

    readonly List<Image> flying = [];

    /// <summary>A row of coins swings from the counter to a point of the world, or back.</summary>
    /// <param name="xdiff">From the counter's middle to its end of the way, in world units.</param>
    /// <param name="position">The other end.</param>
    /// <param name="count">Of coins.</param>
    /// <param name="time">Seconds from one coin to the next.</param>
    /// <param name="inverse">Towards the counter.</param>
    public void RunParticle(float xdiff, Vector3 position, int count, float time, bool inverse)
    {
        var (here, there) = (WorldPosition + new Vector3(xdiff, 0, 0), position with { Z = WorldPosition.Z });
        for (var i = 0; i < count && ActiveInTree; i++)
        {
            AwaitsCoins = inverse;
            Launch(CoinBars.CreateCoin()).Fly(inverse ? there : here, inverse ? here : there, i * time)
                .OnComplete(() => AwaitsCoins = false);
        }
    }

    /// <summary>
    /// Five coins rise from a point of the world into the counter. The callback always comes, once: early if the counter leaves.
    /// </summary>
    public void CoinAnimation(Vector3 position, Action? callback) => CollectAndTell(position, callback).Forget();

    /// <summary>The same, for those who await it.</summary>
    public async Task CoCoinAnimation(Vector3 position)
    {
        CustomJxSoundHelper.Play("se_coin_get");
        AwaitsCoins = ActiveInTree;
        List<Task> flights = [];
        while (flights.Count < Collected && ActiveInTree)
        {
            var coin = Launch(Widget.Create<CoinHandler>()!);
            flights.Add(coin.Fly(position with { Z = WorldPosition.Z }, IconPosition, LandingScale));
            await Frames.Delay(CollectInterval);
        }
        foreach (var flight in flights)
        {
            await flight;
            AwaitsCoins = false;
        }
        if (ActiveInTree)
            await Frames.Delay(CollectRest);
    }

    async Task CollectAndTell(Vector3 position, Action? callback)
    {
        await CoCoinAnimation(position);
        callback.Raise();
    }

    T Launch<T>(T coin) where T : Image
    {
        (coin.Size, coin.Order) = (icon.Size, CoinOrder);
        flying.RemoveAll(static other => !IsAlive(other));
        flying.Add(coin);
        Add(coin);
        return coin;
    }

    /// <summary>A page is kept while it is hidden: its next visit must not find coins hanging in the air.</summary>
    void DropCoins()
    {
        flying.ForEach(static coin => coin.Destroy());
        flying.Clear();
    }
}
