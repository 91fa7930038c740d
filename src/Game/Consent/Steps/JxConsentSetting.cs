namespace Cellora.Consent;

/// <summary>Who asks the player, and where the documents stand that the questions refer to.</summary>
sealed record JxConsentSetting
{
    public string companyDisplayName = "";
    public string termsOfServiceURL = "";
    public string privacyPolicyURL = "";
    public string advertisingPartnersURL = "";
    public string emailAddressForCRM = "";
    public string termsOfServiceKRURL = "";
    public string privacyPolicyKRURL = "";

    /// <summary>A copy of what ships, or an empty one when that is missing or can't be read.</summary>
    public static JxConsentSetting Load() => Read() ?? new();

    public bool DidFillEverything() => !new[]
    {
        companyDisplayName, termsOfServiceURL, privacyPolicyURL, advertisingPartnersURL, emailAddressForCRM,
        termsOfServiceKRURL, privacyPolicyKRURL,
    }.Any(string.IsNullOrEmpty);

    [Guarded(GuardFamily.Platform)]
    static JxConsentSetting? Read() =>
        Resources.Text(nameof(JxConsentSetting)) is { } text ? Json.Read<JxConsentSetting>(text) : null;
}
