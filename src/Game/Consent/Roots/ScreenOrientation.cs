namespace Cellora.Consent;

/// <summary>How the device is held. The names are part of the names of templates.</summary>
enum ScreenOrientation
{
    Unknown,
    Portrait,
    PortraitUpsideDown,
    LandscapeLeft,
    LandscapeRight,
    AutoRotation,
}
