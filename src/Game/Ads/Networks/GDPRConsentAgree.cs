namespace Cellora.Ads;

/// <summary>
/// Passes the player's consent on to the networks. Agreeing to the terms never undoes a refusal of targeted ads.
/// </summary>
[Guarded(GuardFamily.Platform)]
static class GDPRConsentAgree
{
    /// <summary>The player has agreed, or has never been asked and need not be.</summary>
    public static bool AllowsTargeting =>
        Platform.IsTargetingAdsAgreed || !(Platform.IsNeedTargetingAdsAgree() || Platform.IsShownTargetingAdsAgreed);

    public static void Register() => Platform.OnChangeConsentAgree += OnChangeConsentAgree;

    static void OnChangeConsentAgree(Platform.CONSENT type, bool isAgree)
    {
        var agreed = isAgree && (type == Platform.CONSENT.Targeting_Ads_Agreed || AllowsTargeting);
        Set(AdNetwork.AppLovin, "HasUserConsent", agreed);
        if (NativeInterface.GetCurrentLocaleID() == "US")
        {
            // The US privacy choice sets the same two switches, and must not be undone here.
            agreed &= UmpPrivacySignal.UsOptOut != UsOptOutState.OptedOut;
            Set(AdNetwork.UnityAds, "privacy.consent", agreed);
            Set(AdNetwork.LiftoffMonetize, "CCPAStatus", agreed);
        }
        else
        {
            Set(AdNetwork.UnityAds, "gdpr.consent", agreed);
            Set(AdNetwork.LiftoffMonetize, "GDPRStatus", agreed, "1.0.0");
        }
    }

    /// <summary>One network that fails keeps no other from hearing.</summary>
    static void Set(AdNetwork network, string name, bool value, string? messageVersion = null) =>
        INetworkPrivacySwitches.Current?.Set(network, name, value, messageVersion);
}
