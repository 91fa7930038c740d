namespace Cellora.Ads;

// How much room the banner takes.
partial class AdMobMediationHelper
{
    /// <summary>Pixels, for a library that can't tell.</summary>
    const int UsualBannerHeight = 60;

    /// <summary>Three points between banner and game, and on an iPhone the room of its home bar.</summary>
    [Guarded(GuardFamily.Service, Failure = 0)]
    public static int GetBannerAdditionalRequiredHeight() =>
        (int)(NativeInterface.ScreenDPI / 160 * 3) + (ApplicationUtil.IsRuntimeAppleStore ? (int)Screen.SafeArea.Y : 0);

    [Guarded(GuardFamily.Service, Failure = 0)]
    public int GetBannerHeightInPixel(AdSize adSize)
    {
        var height = (AskBannerHeight(adSize) ?? UsualBannerHeight) + GetBannerAdditionalRequiredHeight();
        R7NLogger.Log($"NativeInterface.GetBannerHeightInPixel : {adSize} => {height}");
        return height;
    }

    static int? AskBannerHeight(AdSize adSize) =>
        IAdSdk.Current.GetBannerHeightInPixel(AdSizeUtil.ConvertPromotionAdSizeToGoogleAdSize(adSize));
}
