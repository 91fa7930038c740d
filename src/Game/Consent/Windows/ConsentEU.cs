/*
 * Adds an optional switch for ads to the required one for the terms; IsAgreed is not overridden,
 * so the start button ignores the ads switch.
 */
namespace Cellora.Consent;

/// <summary>The terms, and personalised ads as a free choice.</summary>
sealed class ConsentEU : TermsConsent
{
    readonly HexSwitch targetingAdsToggle = new("ads");

    /// <summary>
    /// Reached only after the terms are agreed to; a switch left off stores false.
    /// </summary>
    protected override void KeepOptionalAnswers() => Platform.IsTargetingAdsAgreed = targetingAdsToggle.IsOn;

    protected override PopupFrame Layout() => new("Welcome")
    {
        Body =
        {
            Words("ReadPrivacy"),
            Question("AgreeTerms", TermsOfServiceToggle),
            Question("AgreeAds", targetingAdsToggle),
            StartButton,
        },
    };
}
