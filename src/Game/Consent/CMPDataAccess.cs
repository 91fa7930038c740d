/*
 * Reads the consent form's stored values straight from the device's native store, one key per
 * getter, and caches nothing, so each call sees what is stored at that moment. Number getters pass
 * their own fallback, and list getters share Text. IsAgreed and IsAgreedReadFromPurposeConsent
 * draw yes-or-no answers from these lists, and GetHumanReadableTCString gathers the values into
 * one text.
 */
using System.Globalization;

namespace Cellora.Consent;

/// <summary>
/// What the ad service's consent form has stored, under the keys of the advertisers' standard (TCF 2). Lists are texts of "0" and
/// "1", with one character for each purpose, vendor or feature.
/// </summary>
[Guarded]
static class CMPDataAccess
{
    /// <summary>
    /// The fallback -1 tells a value that was never stored from a stored 0.
    /// </summary>
    public static int GetCmpSdkID() => NativeDataStore.GetInt("IABTCF_CmpSdkID", -1);
    public static int GetCmpSdkVersion() => NativeDataStore.GetInt("IABTCF_CmpSdkVersion", -1);
    public static int GetPolicyVersion() => NativeDataStore.GetInt("IABTCF_PolicyVersion", -1);
    /// <summary>
    /// Has three outcomes: 1 when GDPR applies, 0 when it does not, and -1 while nothing is stored.
    /// Testing only for "not 0" would take the last for a yes.
    /// </summary>
    public static int GetGDPRApplicability() => NativeDataStore.GetInt("IABTCF_gdprApplies", -1);
    public static string GetPublisherCC() => NativeDataStore.GetString("IABTCF_PublisherCC", "AA");
    /// <summary>
    /// The fallback here is 0, so a missing value looks the same as a stored 0.
    /// </summary>
    public static int GetPurposeOneTreatment() => NativeDataStore.GetInt("IABTCF_PurposeOneTreatment", 0);
    public static int GetUseNonStandardTexts() => NativeDataStore.GetInt("IABTCF_UseNonStandardTexts", 0);
    public static string GetTCString() => Text("IABTCF_TCString");
    /// <summary>
    /// IsAgreed looks only at the length of this list: "00" passes although it holds no consent,
    /// and "1" does not.
    /// </summary>
    public static string GetVendorConsents() => Text("IABTCF_VendorConsents");
    public static string GetVendorLegitimateInterests() => Text("IABTCF_VendorLegitimateInterests");
    /// <summary>
    /// Purpose n stands at index n - 1, so "1010" means consent to purposes 1 and 3.
    /// </summary>
    public static string GetPurposeConsents() => Text("IABTCF_PurposeConsents");
    public static string GetPurposeLegitimateInterests() => Text("IABTCF_PurposeLegitimateInterests");
    public static string GetSpecialFeaturesOptIns() => Text("IABTCF_SpecialFeaturesOptIns");
    /// <summary>
    /// The purpose's number is part of the key, so 3 reads IABTCF_PublisherRestrictions3. Invariant
    /// formatting keeps the player's culture out of the key.
    /// </summary>
    public static string GetPublisherRestrictions(int id) =>
        Text(FormattableString.Invariant($"IABTCF_PublisherRestrictions{id}"));
    public static string GetPublisherConsent() => Text("IABTCF_PublisherConsent");
    public static string GetPublisherLegitimateInterests() => Text("IABTCF_PublisherLegitimateInterests");
    public static string GetPublisherCustomPurposesConsents() => Text("IABTCF_PublisherCustomPurposesConsents");

    public static string GetPublisherCustomPurposesLegitimateInterests() =>
        Text("IABTCF_PublisherCustomPurposesLegitimateInterests");

    /// <summary>The form has written a list of vendors, whatever is in it.</summary>
    public static bool IsAgreed() => GetVendorConsents().Length > 1;

    /// <summary>The player has agreed to the first purpose, on which all others rest: storing things on the device.</summary>
    public static bool IsAgreedReadFromPurposeConsent() => GetPurposeConsents().StartsWith('1');

    /// <summary>
    /// Restrictions are read for id 0 only, so those of other purposes do not show. Line endings
    /// are made the same whatever the source was saved with, and the blank last line leaves the
    /// text ending in a newline.
    /// </summary>
    public static string GetHumanReadableTCString() => string.Create(CultureInfo.InvariantCulture, $"""
        IABTCF_CmpSdkID: {GetCmpSdkID()}
        IABTCF_CmpSdkVersion: {GetCmpSdkVersion()}
        IABTCF_PolicyVersion: {GetPolicyVersion()}
        IABTCF_gdprApplies: {GetGDPRApplicability()}
        IABTCF_PublisherCC: {GetPublisherCC()}
        IABTCF_PurposeOneTreatment: {GetPurposeOneTreatment()}
        IABTCF_UseNonStandardTexts: {GetUseNonStandardTexts()}
        IABTCF_TCString: {GetTCString()}
        IABTCF_VendorConsents: {GetVendorConsents()}
        IABTCF_VendorLegitimateInterests: {GetVendorLegitimateInterests()}
        IABTCF_PurposeConsents: {GetPurposeConsents()}
        IABTCF_PurposeLegitimateInterests: {GetPurposeLegitimateInterests()}
        IABTCF_SpecialFeaturesOptIns: {GetSpecialFeaturesOptIns()}
        IABTCF_PublisherRestrictions: {GetPublisherRestrictions(0)}
        IABTCF_PublisherConsent: {GetPublisherConsent()}
        IABTCF_PublisherLegitimateInterests: {GetPublisherLegitimateInterests()}
        IABTCF_PublisherCustomPurposesConsents: {GetPublisherCustomPurposesConsents()}
        IABTCF_PublisherCustomPurposesLegitimateInterests: {GetPublisherCustomPurposesLegitimateInterests()}

        """).ReplaceLineEndings("\n");

    /// <summary>
    /// A missing key reads as empty text, which both agreement checks take as a no.
    /// </summary>
    static string Text(string key) => NativeDataStore.GetString(key, "");
}
