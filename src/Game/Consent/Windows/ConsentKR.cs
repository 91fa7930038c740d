namespace Cellora.Consent;

/// <summary>Korea wants a yes to the terms and another to the privacy policy. Personalised ads are a free choice.</summary>
sealed class ConsentKR : TermsConsent
{
    readonly HexSwitch privacyPolicyToggle = new("privacy");
    readonly HexSwitch targetingAdsToggle = new("ads");

    protected override bool IsAgreed => base.IsAgreed && privacyPolicyToggle.IsOn;

    protected override void KeepOptionalAnswers() => Platform.IsTargetingAdsAgreed = targetingAdsToggle.IsOn;

    protected override PopupFrame Layout() => new("Welcome")
    {
        Body =
        {
            Question("AgreeTermsKR", TermsOfServiceToggle),
            Question("AgreePrivacyKR", privacyPolicyToggle),
            Question("AgreeAds", targetingAdsToggle),
            StartButton,
        },
    };
}
