namespace Cellora.Consent;

enum WindowType
{
    ConsentKR,
    ConsentEU,
    ConsentWorld,
    TargetingAds,

    /// <summary>The system's own question about tracking.</summary>
    ATT,
}
