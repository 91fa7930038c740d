namespace Cellora.Ads;

enum PrivacyPolicyPopupResult
{
    /// <summary>The player has not chosen: it could not be built, or something else took it away.</summary>
    None,
    Accept,
    Close,
}
