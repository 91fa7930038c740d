namespace Cellora.Ads;

/// <summary>
/// The ad network's library for consent. It knows where players must be asked, brings the forms, and writes the answers into
/// the <see cref="NativeDataStore"/>. Each step ends with the message of its error, or with none.
/// </summary>
interface IConsentSdk
{
    static IConsentSdk() => App.Resetting += () => Current = new PracticeConsent();

    /// <summary>Tests bring their own.</summary>
    static IConsentSdk Current { get; set; } = new PracticeConsent();

    ConsentStatus ConsentStatus { get; }

    bool ArePrivacyOptionsRequired { get; }

    bool CanRequestAds { get; }

    /// <summary>Finds out the three facts above.</summary>
    Task<string?> Update(bool isUnderAgeOfConsent);

    Task<string?> LoadForm();

    /// <summary>Shows the form that was loaded, and ends when the player has left it.</summary>
    Task<string?> ShowForm();

    Task<string?> ShowPrivacyOptionsForm();
}
