/*
 * Picks the default banner size for the platform and maps each configured size to a BannerFormat.
 */
namespace Cellora.Ads;

/// <summary>From the sizes of our configuration to those of the network's library.</summary>
static class AdSizeUtil
{
    public static AdSize GetDefaultAdSize() => ApplicationUtil.IsRuntimeAppleStore ? AdSize.SmartBanner : AdSize.AdaptiveBanner;

    public static BannerFormat? ConvertPromotionAdSizeToGoogleAdSize(AdSize size)
    {
        // None becomes the default before the mapping: Smart on the Apple store,
        // AnchoredAdaptiveFullWidth elsewhere. So null is left for values outside the enum, such
        // as (AdSize)99.
        BannerFormat? format = (size == AdSize.None ? GetDefaultAdSize() : size) switch
        {
            AdSize.Banner => BannerFormat.Standard,
            AdSize.MediumRectangle => BannerFormat.MediumRectangle,
            AdSize.IABBanner => BannerFormat.IAB,
            AdSize.Leaderboard => BannerFormat.Leaderboard,
            AdSize.SmartBanner => BannerFormat.Smart,
            AdSize.AdaptiveBanner => BannerFormat.AnchoredAdaptiveFullWidth,
            _ => null,
        };
        Assertion.Check(format != null, $"AdMobMediationHelper::GetBannerHeightInPixel _ Not support AdSize : {size}");
        return format;
    }
}
