/*
 * Passes the player's US privacy choice on to four networks once Register has subscribed to
 * UmpPrivacySignal, which reports a choice already known at once.
 */
namespace Cellora.Ads;

/// <summary>Passes the US privacy choice on to the networks.</summary>
[Guarded]
static class UsOptOutConsentAgree
{
    public static void Register() => UmpPrivacySignal.OnUsOptOutChanged += OnUsOptOutChanged;

    static void OnUsOptOutChanged(UsOptOutState state)
    {
        // Unknown is never reported, so false here means NotOptedOut. The first two switches take
        // the refusal itself, the last two its opposite: OptedOut sends true, true, false, false.
        var optedOut = state == UsOptOutState.OptedOut;
        Set(AdNetwork.AppLovin, "DoNotSell", optedOut, $"SetDoNotSell({optedOut})");
        Set(AdNetwork.Moloco, "DoNotSell", optedOut, $"SetDoNotSell({optedOut})");
        Set(AdNetwork.UnityAds, "privacy.consent", !optedOut, $"SetConsentMetaData(privacy.consent, {!optedOut})");
        Set(AdNetwork.LiftoffMonetize, "CCPAStatus", !optedOut, $"SetCCPAStatus({!optedOut})");
    }

    static void Set(AdNetwork network, string name, bool value, string call)
    {
        R7NLogger.Log($"{network}.{call}");
        INetworkPrivacySwitches.Current?.Set(network, name, value);
    }
}
