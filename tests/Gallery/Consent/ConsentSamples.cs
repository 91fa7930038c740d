/*
 * Opens the consent windows, the tracking explanation and the legal pages one at a time. Most
 * windows go through Show, which needs an existing JxConsentBehaviour instance.
 */
using Cellora.Consent;

namespace Cellora.Gallery;

static class ConsentSamples
{
    [Sample]
    static void TermsNotice() => JxConsentHelper.BeginWithSystemAlert(null);

    [Sample]
    static void ConsentWorld() => Show(WindowType.ConsentWorld);

    /// <summary>
    /// This window is opened with the current screen orientation instead of a window type.
    /// </summary>
    [Sample]
    static void ConsentEU() => JxConsentBehaviour.Instance!.ShowTOSEU(new ScreenOrientationProvider().GetOrientation());

    [Sample]
    static void ConsentKR() => Show(WindowType.ConsentKR);

    [Sample]
    static void ConsentTargetingAds() => Show(WindowType.TargetingAds);

    [Sample]
    static void TrackingExplanation() => ATTPromptManager.Show(null);

    [Sample]
    static void PrivacyPolicy() => Device.OpenAddress(PrivacyPolicyNotice.PolicyUrl);

    /// <summary>
    /// The address comes from the loaded consent settings, not from a constant.
    /// </summary>
    [Sample]
    static void TermsOfService() => Device.OpenAddress(JxConsentSetting.Load().termsOfServiceURL);

    static void Show(WindowType type) => JxConsentBehaviour.Instance!.ShowWindow(type);
}
