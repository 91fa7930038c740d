namespace Cellora.Ads;

/// <summary>The shapes that the network's library knows.</summary>
enum BannerFormat
{
    Standard,
    MediumRectangle,
    IAB,
    Leaderboard,
    Smart,

    /// <summary>As wide as the screen in its present orientation, and as high as suits that.</summary>
    AnchoredAdaptiveFullWidth,
}
