namespace Cellora.Ads;

/// <summary>The shape of the banner. The names are those of the configuration.</summary>
enum AdSize
{
    None,
    Banner,
    MediumRectangle,
    IABBanner,
    Leaderboard,
    SmartBanner,
    AdaptiveBanner,
}
