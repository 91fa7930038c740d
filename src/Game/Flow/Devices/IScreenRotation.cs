using Cellora.Consent;

namespace Cellora.Flow;

/// <summary>How the system turns the screen.</summary>
interface IScreenRotation
{
    ScreenOrientation Orientation { get; }

    /// <summary>Whether the screen may turn sideways while it follows the device.</summary>
    bool AllowsLandscape { get; }

    /// <summary>The player has locked the rotation in the system's settings.</summary>
    bool IsRotationLock { get; }

    void AllowAutoRotation(bool isAllowed);

    void TurnTo(ScreenOrientation orientation);
}
