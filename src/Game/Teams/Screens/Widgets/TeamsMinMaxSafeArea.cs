using System.Numerics;

namespace Cellora.Teams;

/// <summary>
/// Moves the upper and the lower edge of an element partly out of what covers the screen there, once. The other one follows the
/// window and the banner.
/// </summary>
[Guarded]
sealed class MinMaxSafeArea : Component
{
    const float Share = 0.4f;

    /// <summary>Pixels are taken for the element's units, as its layouts expect.</summary>
    public void ApplySafeArea()
    {
        var panel = (Element)Owner;
        panel.OffsetMin += new Vector2(0, Share * ScreenEdges.Bottom);
        panel.OffsetMax -= new Vector2(0, Share * ScreenEdges.Top);
    }

    protected override void OnCreated() => ApplySafeArea();
}
