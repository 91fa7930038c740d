using Cellora.Consent;

namespace Cellora.Flow;

/// <summary>A window has the shape that the player gives it: the game can neither turn nor hold it.</summary>
sealed class WindowRotation : IScreenRotation
{
    public ScreenOrientation Orientation => new ScreenOrientationProvider().GetOrientation();

    public bool AllowsLandscape => true;

    public bool IsRotationLock => NativeInterface.IsRotationLock();

    public void AllowAutoRotation(bool isAllowed) { }

    public void TurnTo(ScreenOrientation orientation) { }
}
