namespace Cellora.Consent;

/// <summary>Nobody turns a desktop, so the shape of the window decides.</summary>
readonly struct ScreenOrientationProvider : IScreenOrientationProvider
{
    public ScreenOrientation GetOrientation() =>
        Screen.Width > Screen.Height ? ScreenOrientation.LandscapeLeft : ScreenOrientation.Portrait;
}
