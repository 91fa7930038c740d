using System.Globalization;

namespace Cellora;

// What the player has agreed to.
partial class Platform
{
    const string TARGETING_ADS_AGREED_TIME_KEY = "targeting_ads_agreed_time";

    /// <summary>The names are the keys under which the answers are stored.</summary>
    public enum CONSENT
    {
        TOS_Agreed,
        Targeting_Ads_Agreed,
    }

    /// <summary>Raised for every answer, also an unchanged one, and at each start for the stored ones.</summary>
    public static event Action<CONSENT, bool>? OnChangeConsentAgree;

    /// <summary>The answer to the system's own question about tracking. It is passed on, not stored.</summary>
    public static event Action<bool>? ATTAgree;

    public static bool IsTOSAgreed
    {
        get => GetConsentAgree(CONSENT.TOS_Agreed);
        set => SetConsentAgree(CONSENT.TOS_Agreed, value);
    }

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
        Log.Info($"{type}: {isAgree}");
        foreach (var handler in Delegate.EnumerateInvocationList(OnChangeConsentAgree))
            SafeCallback(handler, type, isAgree);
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
    /// code it is about this device.
    /// </summary>
    public static bool IsNeedTargetingAdsAgree(string? cc = null) => (cc ?? NativeInterface.GetCurrentLocaleID()) is
        "BE" or "FR" or "IT" or "LU" or "NL" or "DE" or "DK" or "IE" or "GB" or "GR" or "PT" or "ES" or "AT" or "FI" or "SE" or "HU" or
        "CY" or "CZ" or "EE" or "LV" or "LT" or "MT" or "PL" or "SK" or "SI" or "BG" or "RO" or "HR";

    static async Task InitConsentAsync(IProgress<float> progress)
    {
        await TellConsent(CONSENT.TOS_Agreed, new PartOfProgress(progress, 0, 2));
        if (IsNeedTargetingAdsAgree())
            await TellConsent(CONSENT.Targeting_Ads_Agreed, new PartOfProgress(progress, 1, 2));
    }

    static Task TellConsent(CONSENT type, IProgress<float> progress)
    {
        var isAgreed = GetConsentAgree(type);
        var steps = new List<StartStep>();
        foreach (var handler in Delegate.EnumerateInvocationList(OnChangeConsentAgree))
            steps.Add(new(StartStep.NameOf(handler), () => handler(type, isAgreed)));
        return AsyncUtility.RunActions(type.ToString(), steps, progress);
    }

    static void KeepAgreedTime(bool isAgree)
    {
        if (!isAgree)
            Preferences.Delete(TARGETING_ADS_AGREED_TIME_KEY);
        else if (!Preferences.Has(TARGETING_ADS_AGREED_TIME_KEY))
            Preferences.Set(TARGETING_ADS_AGREED_TIME_KEY, Clock.Now.ToString(CultureInfo.InvariantCulture));
    }
}
