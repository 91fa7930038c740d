namespace Cellora;

/// <summary>Shows an ad in place of a popup's animation when one is due.</summary>
[Guarded(GuardFamily.Utility)]
sealed class AdAnimation : IGlobalPopupAnimation
{
    /// <summary>The zone of the next ad: the manager asks with the name, and then animates without it.</summary>
    static string? lastPopupName;

    bool showTestAd;

    static AdAnimation() => App.Resetting += () => lastPopupName = null;

    public IGlobalPopupAnimation ShowTestAd()
    {
        showTestAd = true;
        return this;
    }

    public bool CanAnimateIn(string popupName) => CanShowAd(popupName, true);

    public bool CanAnimateOut(string popupName) => CanShowAd(popupName, false);

    public async Task AnimationIn()
    {
        Debugger.Verbose("MirrinPromotion.AdAnimation.AnimationIn START");
        await ShowAd(true);
    }

    public async Task AnimationOut()
    {
        Debugger.Verbose("MirrinPromotion.AdAnimation.AnimationOut START");
        await ShowAd(false);
    }

    bool CanShowAd(string popupName, bool isEnter)
    {
        lastPopupName = popupName;
        return !ScreenAds.IsRich && (ScreenAds.IsDue(popupName, isEnter) || showTestAd && ScreenAds.DrawTestAd());
    }

    async Task ShowAd(bool isEnter)
    {
        if (lastPopupName is not null)
            await ScreenAds.Show(lastPopupName, isEnter);
        if (showTestAd)
            await ScreenAds.ShowTestAd();
    }
}
