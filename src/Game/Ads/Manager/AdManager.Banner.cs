/*
 * Loads, shows, hides and frees the one banner in BannerInst. RunBannerAds starts the load, and
 * OnBannerLoaded shows the banner on its arrival by way of ShowBanner, which checks again whether
 * ads are prohibited. What callers wish while it is still loading is kept in isBannerUnwanted.
 */
namespace Cellora.Ads;

// The strip at the bottom.
partial class AdManager
{
    bool isBannerUnwanted;

    /// <summary>How much room screens leave for it, whether it is there or not.</summary>
    [Guarded(GuardFamily.Platform, Failure = 0)]
    public static int GetBannerHeightInPixel()
    {
        Assertion.Check(mediationHelper != null, "mediationHelper is null");
        // The helper is asked rather than the banner, so the height is known before a banner
        // exists.
        return mediationHelper == null || Config == null ? 0 : mediationHelper.GetBannerHeightInPixel(Config.BannerSize);
    }

    public void RunBannerAds()
    {
        R7NLogger.Log("AdManager.RunBannerAds");
        if (BannerInst is not { } banner)
            return;
        banner.Initialize();
        if (banner.IsLoadable)
            banner.Load(success => OnBannerLoaded(banner, success));
    }

    public void ShowBanner()
    {
        R7NLogger.Log($"{TAG} :: ShowBanner :: Start");
        if (IsProhibitedFor(nameof(ShowBanner)) || BannerOrWarning() is not { } banner)
            return;
        // Cleared even when the banner isn't loaded yet, so that a load under way shows it at its
        // end.
        isBannerUnwanted = false;
        if (banner.IsLoaded)
            banner.Show();
        else
            R7NLogger.Log($"{TAG} :: ShowBanner :: The banner hasn't loaded yet!");
    }

    /// <summary>One that is still loading stays hidden when it arrives.</summary>
    public void HideBanner()
    {
        R7NLogger.Log($"{TAG} :: HideBanner :: Start");
        if (IsProhibitedFor(nameof(HideBanner)))
            return;
        // Set before the banner is looked up, so the wish also holds when there is none yet.
        isBannerUnwanted = true;
        BannerOrWarning()?.Hide();
    }

    public void BannerReload()
    {
        if (IsProhibitedFor(nameof(BannerReload)))
            return;
        if (Running)
            BannerOrWarning()?.Reload();
        else
            R7NLogger.Log($"{TAG} :: BannerReload :: Running is false");
    }

    void OnBannerLoaded(Banner banner, bool success)
    {
        R7NLogger.Log(
            $"BannerInst.Load::Callback from AdManager.RunBannerAds::success:{success},BannerInst.IsLoaded:{banner.IsLoaded}, " +
            $"BannerInst.IsHidden:{banner.IsHidden}");
        // The flag must be checked here, because ShowBanner clears it and would undo a HideBanner
        // made during the load.
        if (success && banner.IsLoaded && !banner.IsHidden && !isBannerUnwanted)
            ShowBanner();
    }

    void DestroyBanner()
    {
        // A wish to hide the old banner must not keep the next one hidden.
        isBannerUnwanted = false;
        try
        {
            BannerInst?.Destroy();
        }
        catch (Exception failure)
        {
            // A failure is reported and goes no further, so the caller can carry on with its own
            // clearing up.
            Assertion.Check(false, $"BannerDestory failed msg:{failure.Message}, stack:{failure.StackTrace}");
        }
    }

    Banner? BannerOrWarning()
    {
        if (BannerInst == null)
            R7NLogger.LogWarning("Banner Instance is null");
        return BannerInst;
    }
}
