using System.Globalization;

namespace Cellora;

// What the player has agreed to.
partial class Platform
{
    const string TARGETING_ADS_AGREED_TIME_KEY = "targeting_ads_agreed_time";

    static readonly string[] oldAgreements = Enum.GetNames<CONSENT_DEPRECATED>();

    /// <summary>The names are the keys under which the answers are stored.</summary>
    public enum CONSENT
    {
        TOS_Agreed,
        Targeting_Ads_Agreed,
    }

    /// <summary>How early versions stored the agreement to the terms: as the number 1 under one of these names.</summary>
    public enum CONSENT_DEPRECATED
    {
        GDPR_Agreed,
        Jx_TermsAgree,
    }

    /// <summary>Raised for every answer, also an unchanged one, and at each start for the stored ones.</summary>
    public static event Action<CONSENT, bool>? OnChangeConsentAgree;

    /// <summary>The answer to the system's own question about tracking. It is passed on, not stored.</summary>
    public static event Action<bool>? ATTAgree;

    public static bool IsTOSAgreed
    {
        get
        {
            TakeOverOldAgreement();
            return GetConsentAgree(CONSENT.TOS_Agreed);
        }
        set => SetConsentAgree(CONSENT.TOS_Agreed, value);
    }

    /// <summary>
    /// The law keeps the question about the terms from this player, who gets the same services without it. Not stored: each start
    /// learns anew who plays.
    /// </summary>
    public static bool IsTOSSpared { get; set; }

    public static bool IsTOSSettled => IsTOSSpared || IsTOSAgreed;

    public static bool IsTargetingAdsAgreed
    {
        get => GetConsentAgree(CONSENT.Targeting_Ads_Agreed);
        set => SetConsentAgree(CONSENT.Targeting_Ads_Agreed, value);
    }

    /// <summary>The player has made this choice, whichever.</summary>
    public static bool IsShownTargetingAdsAgreed => Preferences.Has(nameof(CONSENT.Targeting_Ads_Agreed));

    public static bool GetConsentAgree(CONSENT type) => Preferences.GetText(type.ToString()) == "yes";

    public static void SetConsentAgree(CONSENT type, bool isAgree)
    {
        Preferences.Set(type.ToString(), isAgree ? "yes" : "no");
        if (type == CONSENT.Targeting_Ads_Agreed)
            KeepAgreedTime(isAgree);
        Preferences.Save();
        Log.Info($"Corvane.GDPR.Promotion.GDPRAgreeAdvertisement::GDPRAgree : {isAgree}");
        InvokeOnChangeConsentAgree(type, isAgree);
    }

    public static void InvokeOnChangeConsentAgree(CONSENT type, bool isAgree)
    {
        foreach (var handler in Delegate.EnumerateInvocationList(OnChangeConsentAgree))
            SafeCallback(handler, type, isAgree);
    }

    public static Task InvokeOnChangeConsentAgreeAsync(CONSENT type, bool isAgree, IProgress<float> progress)
    {
        var steps = new List<StartStep>();
        foreach (var handler in Delegate.EnumerateInvocationList(OnChangeConsentAgree))
            steps.Add(new(StartStep.NameOf(handler), () => handler(type, isAgree)));
        return AsyncUtility.RunActions("Platform.InvokeOnChangeConsentAgreeAsync", steps, progress);
    }

    public static void SetATTAgree(bool isAgree)
    {
        Log.Info($"Corvane.Promotion.ATTAgree : {isAgree}");
        foreach (var handler in Delegate.EnumerateInvocationList(ATTAgree))
            SafeCallback(handler, isAgree);
    }

    /// <summary>When targeted ads were first agreed to; empty when they are not.</summary>
    public static string GetTargetingAdsAgreedTime() => Preferences.GetText(TARGETING_ADS_AGREED_TIME_KEY);

    /// <summary>
    /// In the European Union and the United Kingdom personal data may be used only with the player's consent. Without a country
    /// code it is about this device. Whoever is known only by a language, or not at all, may live there and is asked too.
    /// </summary>
    public static bool IsNeedTargetingAdsAgree(string? cc = null) => (cc ?? NativeInterface.GetCurrentLocaleID()) is
        not [>= 'A' and <= 'Z', >= 'A' and <= 'Z'] or "ZZ" or
        "BE" or "FR" or "IT" or "LU" or "NL" or "DE" or "DK" or "IE" or "GB" or "GR" or "PT" or "ES" or "AT" or "FI" or "SE" or
        "HU" or "CY" or "CZ" or "EE" or "LV" or "LT" or "MT" or "PL" or "SK" or "SI" or "BG" or "RO" or "HR";

    /// <summary>The same countries, asked for by another name.</summary>
    public static bool IsEU(string? cc = null) => IsNeedTargetingAdsAgree(cc);

    /// <summary>Tells everybody at the start what the player has answered before.</summary>
    public static async Task InitConsentAsync(IProgress<float> progress)
    {
        LogConsents();
        await InvokeOnChangeConsentAgreeAsync(CONSENT.TOS_Agreed, IsTOSAgreed, new PartOfProgress(progress, 0, 2));
        if (IsNeedTargetingAdsAgree())
            await InvokeOnChangeConsentAgreeAsync(
                CONSENT.Targeting_Ads_Agreed, IsTargetingAdsAgreed, new PartOfProgress(progress, 1, 2));
    }

    /// <summary>The same within one frame.</summary>
    public static void InitConsent()
    {
        LogConsents();
        InvokeOnChangeConsentAgree(CONSENT.TOS_Agreed, IsTOSAgreed);
        if (IsNeedTargetingAdsAgree())
            InvokeOnChangeConsentAgree(CONSENT.Targeting_Ads_Agreed, IsTargetingAdsAgreed);
    }

    static void LogConsents()
    {
        Log.Info($"Corvane.GDPR.Promotion.GDPRAgreeAdvertisement::IsTOSAgreed: {IsTOSAgreed}");
        if (IsNeedTargetingAdsAgree())
            Log.Info($"Corvane.GDPR.Promotion.GDPRAgreeAdvertisement::IsTargetingAdsAgreed: {IsTargetingAdsAgreed}");
    }

    static void KeepAgreedTime(bool isAgree)
    {
        if (!isAgree)
            Preferences.Delete(TARGETING_ADS_AGREED_TIME_KEY);
        else if (!Preferences.Has(TARGETING_ADS_AGREED_TIME_KEY))
            Preferences.Set(TARGETING_ADS_AGREED_TIME_KEY, Clock.Now.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>Only once, and never over a newer answer: an old agreement that stayed would undo every withdrawal.</summary>
    static void TakeOverOldAgreement()
    {
        foreach (var key in oldAgreements)
        {
            if (!Preferences.Has(key))
                continue;
            if (Preferences.GetInt(key) == 1 && !Preferences.Has(nameof(CONSENT.TOS_Agreed)))
                Preferences.Set(nameof(CONSENT.TOS_Agreed), "yes");
            Preferences.Delete(key);
            Preferences.Save();
        }
    }
}
