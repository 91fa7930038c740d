using System.Numerics;

namespace Cellora;

/// <summary>Follows a flying coin, a little behind it, and hides when the coin has landed.</summary>
sealed class TrailRemainderCanvas : Recycler
{
    /// <summary>The part of the distance that is left after a sixtieth of a second.</summary>
    const float Lag = 0.7f;

    Element? targetCoinRect;

    Element SelfRect => (Element)Owner;

    public void Initialize(Element targetCoin)
    {
        targetCoinRect = targetCoin;
        Owner.AttachTo(targetCoin.FindAbove<Canvas>());
        if (Owner.Parent == targetCoin.Parent)
            Owner.Index = targetCoin.Index; // below its coin
        SelfRect.Offset = targetCoin.Offset;
    }

    protected override void OnFrame()
    {
        if (!IsAlive(targetCoinRect))
            return;
        if (targetCoinRect.ActiveInTree)
            SelfRect.Offset = Vector2.Lerp(targetCoinRect.Offset, SelfRect.Offset, MathF.Pow(Lag, Clock.Delta * 60));
        else
            (targetCoinRect, Owner.Active) = (null, false);
    }
}
