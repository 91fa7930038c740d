namespace Cellora.Ads;

/// <summary>Practice ads use no data, so there is nothing to consent to and no form.</summary>
sealed class PracticeConsent : IConsentSdk
{
    const string NoForm = "Practice ads need no consent.";

    public ConsentStatus ConsentStatus => ConsentStatus.NotRequired;

    public bool ArePrivacyOptionsRequired => false;

    public bool CanRequestAds => true;

    public Task<string?> Update(bool isUnderAgeOfConsent) => Task.FromResult<string?>(null);

    public Task<string?> LoadForm() => Task.FromResult<string?>(NoForm);

    public Task<string?> ShowForm() => Task.FromResult<string?>(NoForm);

    public Task<string?> ShowPrivacyOptionsForm() => Task.FromResult<string?>(NoForm);
}
