namespace Cellora.Consent;

/// <summary>The terms alone: for where no law wants more, or the ad service asks the rest.</summary>
sealed class ConsentWorld : TermsConsent
{
    protected override PopupFrame Layout() => new("Welcome")
    {
        Body = { Words("ReadPrivacy"), Question("AgreeTerms", TermsOfServiceToggle), StartButton },
    };
}
