namespace Cellora.Consent;

interface IScreenOrientationProvider
{
    ScreenOrientation GetOrientation();
}
