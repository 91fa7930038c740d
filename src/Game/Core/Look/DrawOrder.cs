namespace Cellora;

/// <summary>
/// What lies above what: greater is drawn later and gets the pointer first. A canvas without a camera lies above all cameras,
/// whatever its order: so does everything from the popups upwards. Alerts lie above everything.
/// </summary>
static class DrawOrder
{
    public const int Backdrop = -100;
    public const int Page = 0;

    /// <summary>Covers the first page until the game is up.</summary>
    public const int Loading = 90;

    /// <summary>The lowest popup; each further one is lifted above those that are open.</summary>
    public const int Popup = 100;

    /// <summary>Above the dimming of popups, so that the player sees what an offer would add to.</summary>
    public const int CoinBar = 900;

    /// <summary>Flying coins and the pointing hand of a lesson.</summary>
    public const int Overlay = 950;

    public const int PageTransition = 1000;
    public const int PopupTransition = 5000;
    public const int Banner = 8000;
    public const int Toast = 9000;
    public const int SceneFade = 9999;
    public const int Lock = 10_000;

    /// <summary>Ads that fill the window, and the sheets of store and sign-in: the game waits for them under its lock.</summary>
    public const int Ad = 20_000;

    public const int Consent = 30_000;

    /// <summary>The testers' panel can be reached whatever the game waits for.</summary>
    public const int Testers = 40_000;
}
