/*
 * Connects the ad code to the program at three stages of its start: the popup template, the
 * consent, then the ad back-ends.
 */
namespace Cellora.Ads;

sealed class AdsSetup : FolderSetup
{
    public override void AddTemplates() => Templates.Add(PrivacyPolicyPopup.ResourcePath, PrivacyPolicyPopup.Make);

    public override void AssembliesLoaded()
    {
        IInterstitials.Link.Connect(new ScreenInterstitials());
        var consent = new AdMobUmpConsent();
        // UmpHelper gets the consent object before its loading starts.
        UmpHelper.SetUmpConsent(consent);
        consent.Load();
    }

    public override void BeforeFirstScene()
    {
        AdMobMediationHelper.Register();
        AdMobBannerImpl.Register();
        AdMobInterstitialImpl.Register();
        // Video.Create returns null until a handler such as this one is registered.
        AdMobVideoImpl.Register();

        GDPRConsentAgree.Register();
        UsOptOutConsentAgree.Register();
        AdRestrictionApplier.Register();
        AdSettingSender.EnableLimitedDataUse();
        FacebookInitializer.EnableLimitedDataUse().Forget();
    }
}
