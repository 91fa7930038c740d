using System.Collections;
using System.Numerics;

namespace Cellora;

/// <summary>A handful of coins that fly to the counter, one after the other.</summary>
static class CanvasCoinFlight
{
    public const string TrailTemplate = "widgets/Trail";
    public const float FlightTime = 1;
    public const float DestScale = 0.77f;
    public const int CoinCount = 5;

    const float Interval = 0.15f;

    /// <param name="host">Runs the flight. When it is switched off, no further coin starts.</param>
    /// <param name="onComplete">
    /// Called once the first coin has landed. Screens wait for it, so it is also called, once, when the flight can't start or is
    /// cut short.
    /// </param>
    public static void Fly(
        Component? host, Canvas? canvas, Vector3 fromWorld, Vector3 toWorld, string sprite, Vector2 sizePx, Action? onComplete,
        int count = CoinCount, Vector2? endSizePx = null)
    {
        if (!IsAlive(host) || host.Owner is not { ActiveInTree: true } || !IsAlive(canvas))
        {
            onComplete.Raise();
            return;
        }
        var (from, to) = (canvas.FromWorld(fromWorld.AsVector2()), canvas.FromWorld(toWorld.AsVector2()));
        var endScale = endSizePx is { } end && sizePx.X > 0.01f ? end.X / sizePx.X : DestScale;
        var canFly = float.IsFinite((to - from).Length()) && !Device.PrefersLessMotion;
        host.Run(CoFly(canFly ? count : 0, Launch, onComplete));

        Tween? Launch() =>
            IsAlive(canvas) ? Send(new Image(sprite) { Offset = from, Size = sizePx }, canvas, to, endScale) : null;
    }

    public static SceneObject MakeTrail() =>
        new Trail { Color = Palette.Honey.Fade(0.7f), Thickness = 22, With = { new TrailRemainderCanvas() } };

    static IEnumerator CoFly(int count, Func<Tween?> launch, Action? onComplete)
    {
        try
        {
            CustomJxSoundHelper.Play("se_coin_get");
            Tween? first = null;
            for (var i = 0; i < count; i++)
            {
                var flight = launch();
                first ??= flight;
                yield return Wait.Seconds(Interval);
            }
            if (first is not null)
                yield return first;
        }
        finally { onComplete.Raise(); }
    }

    static Tween Send(Image coin, Canvas canvas, Vector2 to, float endScale)
    {
        canvas.Add(coin);
        var trail = Templates.Has(TrailTemplate) ? Templates.Make(TrailTemplate) : null;
        trail?.AttachTo(coin);
        trail?.FindComponent<TrailRemainderCanvas>()?.Initialize(coin);
        return new Sequence(coin)
            .Append(coin.OffsetTo(to, FlightTime, Ease.InQuad))
            .Join(coin.ScaleTo(endScale, FlightTime))
            .OnComplete(() =>
            {
                coin.Active = false;
                coin.Destroy(1);
                trail?.Destroy(1.5f);
            });
    }
}
