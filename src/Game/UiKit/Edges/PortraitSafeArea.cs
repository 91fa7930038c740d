using System.Numerics;

namespace Cellora;

/// <summary>Keeps the area upright in a wide window, by taking the same from both sides.</summary>
[Guarded(GuardFamily.Utility)]
sealed class PortraitSafeArea : AbstractSafeAreaExtension
{
    // The widest shape that it may have.
    public float maxScreenWidth = 3;
    public float maxScreenHeight = 4;

    Vector2 previous;

    public override bool NeedUpdate()
    {
        (var before, previous) = (previous, Screen.Size);
        return before != previous;
    }

    public override void ChangeSafeAreaInRatio(ref Rect area)
    {
        var cut = 1 - maxScreenWidth / maxScreenHeight / Camera.Aspect;
        if (cut > 0)
            area = area with { X = area.X + cut / 2, Width = area.Width - cut };
    }
}
