using System.Numerics;

namespace Cellora.Shop;

/// <summary>One coin of a reward, on its way into the counter.</summary>
sealed class CoinHandler() : Image("coin")
{
    const float Seconds = 1;

    /// <summary>What keeps the way from being ruled: factors for the world's coordinates at each quarter of it.</summary>
    static readonly Vector2[] bends = [Vector2.One, new(1.0023f, 0.9997f), new(1.0028f, 0.9996f), new(1.002f, 1), Vector2.One];

    /// <summary>Between two points of the world. Ends when the coin is gone, also if it has not arrived.</summary>
    public async Task Fly(Vector3 from, Vector3 to, float destScale)
    {
        (Name, WorldPosition) = ("coin_animation", from);
        var way = bends.Select((bend, i) => Parent!.FromWorld(Vector3.Lerp(from, to, i / 4f).AsVector2() * bend));
        await new Sequence(this)
            .Join(this.ScaleTo(destScale, Seconds))
            .Join(this.MoveAlong([.. way], Seconds, Ease.InQuad, smooth: false));
        Destroy();
    }
}
