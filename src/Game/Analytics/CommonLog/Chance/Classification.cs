namespace Cellora.Analytics;

/// <summary>The form in which the player takes an offer.</summary>
enum Classification
{
    REWARD,
    INTERSTITIAL,
    IAP,

    /// <summary>None yet.</summary>
    CHANCE,
    USECOIN,
}
