using System.Numerics;

namespace Cellora;

/// <summary>Keeps a panel that spans the screen above the banner, and half as far from the top as that is covered.</summary>
[Guarded]
sealed class MinMaxSafeArea : Component
{
    Anchor initial;

    Element Panel => (Element)Owner;

    public void ApplySafeArea() => Panel.Anchor = new(
        initial.Min + new Vector2(0, ScreenEdges.Banner / Screen.Height),
        initial.Max - new Vector2(0, ScreenEdges.Top / 2 / Screen.Height));

    protected override void OnCreated()
    {
        initial = Panel.Anchor;
        Subscribe(() => ScreenEdges.Changed += ApplySafeArea, () => ScreenEdges.Changed -= ApplySafeArea);
        Subscribe(Screen.Resized, _ => ApplySafeArea());
        ApplySafeArea();
    }
}
