using System.Numerics;

namespace Cellora.Shop;

/// <summary>
/// Belongs on a popup's counter, and puts it in the place of the one behind it, wherever that stands and however wide it is. The two
/// change over as the popup fades, so their numbers must lie on each other too.
/// </summary>
sealed class CounterCover(CoinUIControl counter, CoinUIControl covered) : Component
{
    SceneObject? popup;

    protected override void OnStarted()
    {
        popup = Owner.FindAbove<PopupHandler>()?.Owner;
        counter.LineUpWith(covered);
    }

    protected override void OnLate()
    {
        if (!IsAlive(covered) || !covered.ActiveInTree)
            return;
        if (covered.FindAbove<Canvas>() is { } far && counter.FindAbove<Canvas>() is { } near) // each may have a camera of its own
            counter.WorldPosition = new(near.ToWorld(far.FromWorld(covered.WorldPosition.AsVector2())), counter.WorldPosition.Z);
        covered.Opacity = 1 - (popup?.Opacity ?? 1);
    }

    protected override void OnDisabled()
    {
        if (IsAlive(covered))
            covered.Opacity = 1;
    }
}
