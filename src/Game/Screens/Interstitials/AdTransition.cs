namespace Cellora;

/// <summary>Shows an ad in place of that half of a page change for which one is due.</summary>
[Guarded(GuardFamily.Utility)]
sealed class AdTransition(IPageTransition internalTransition) : IPageTransition
{
    bool showTestAd;

    public IPageTransition InternalTransition => internalTransition;

    public IPageTransition ShowTestAd()
    {
        showTestAd = true;
        return this;
    }

    public async Task TransitionIn(IPageHandler? page)
    {
        if (page is not null && ScreenAds.IsDue(page.GetName(), true))
            await ScreenAds.Show(page.GetName(), true);
        else
            await internalTransition.TransitionIn(page);
    }

    public async Task TransitionOut(IPageHandler? outPage)
    {
        if (outPage is not null && ScreenAds.IsDue(outPage.GetName(), false))
            await ScreenAds.Show(outPage.GetName(), false);
        else if (showTestAd && ScreenAds.DrawTestAd())
            await ScreenAds.ShowTestAd();
        else
            await internalTransition.TransitionOut(outPage);
    }
}
