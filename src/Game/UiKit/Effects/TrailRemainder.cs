using System.Numerics;

namespace Cellora;

/// <summary>
/// Takes a trail out of its parent and lets it follow from outside, so that it can fade when the parent is gone.
/// </summary>
[Guarded]
sealed class TrailRemainder : Component
{
    const float LingerSeconds = 3;

    SceneObject? svParent;

    protected override void OnStarted()
    {
        svParent = Owner.Parent;
        Owner.AttachKeepingWorld(Owner.Root);
        Owner.WorldPosition = svParent!.WorldPosition;
    }

    protected override void OnFrame()
    {
        if (IsAlive(svParent))
        {
            Owner.WorldPosition = svParent.WorldPosition - Vector3.UnitZ;
            return;
        }
        Enabled = false;
        Owner.Destroy(LingerSeconds);
    }
}
