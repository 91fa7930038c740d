namespace Cellora.Ads;

/// <summary>The mediated networks that have privacy switches of their own.</summary>
enum AdNetwork
{
    AppLovin,
    Moloco,
    UnityAds,
    LiftoffMonetize,
    AudienceNetwork,
}
