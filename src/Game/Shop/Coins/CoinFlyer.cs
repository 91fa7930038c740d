using System.Numerics;

namespace Cellora.Shop;

/// <summary>One coin of a row that is paid or received. It swings out to the left on its way, and is gone at the end.</summary>
sealed class CoinFlyer() : Image("coin")
{
    const float Seconds = 1;

    static readonly Vector3 swing = new(-4, 0, 0);

    public static Vector3 BezierPathCalculation(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float t)
    {
        var u = 1 - t;
        return u * u * u * p0 + 3 * u * u * t * p1 + 3 * u * t * t * p2 + t * t * t * p3;
    }

    /// <summary>Between two points of the world, after a delay in seconds.</summary>
    public Tween Fly(Vector3 from, Vector3 to, float delay)
    {
        WorldPosition = from;
        return new Sequence(this)
            .Insert(delay, Tween.Number(0, 1, Seconds, Show, Ease.Linear))
            .OnComplete(Destroy);

        void Show(float t) => WorldPosition = BezierPathCalculation(from, from + swing, to + swing, to, t);
    }
}
