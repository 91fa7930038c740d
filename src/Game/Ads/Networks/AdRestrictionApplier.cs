/*
 * Turns each age check's result into one privacy switch for each of four networks, sent through
 * INetworkPrivacySwitches.
 */
using Cellora.Consent;

namespace Cellora.Ads;

/// <summary>Tells the networks, after each age check, whether this player may be targeted.</summary>
static class AdRestrictionApplier
{
    /// <summary>
    /// Call once: a second subscription would set each switch twice per check.
    /// </summary>
    public static void Register() => Controllers.OnAgeChecked += Apply;

    static void Apply(AgeCheckResult result)
    {
        Apply(result, AdNetwork.AudienceNetwork, "MixedAudience", "AudienceNetwork");
        Apply(result, AdNetwork.Moloco, "AgeRestrictedUser", "Moloco");
        Apply(result, AdNetwork.UnityAds, "user.nonbehavioral", "UnityAds");
        Apply(result, AdNetwork.LiftoffMonetize, "COPPAStatus", "Vungle", "Vungle COPPA");
    }

    static void Apply(AgeCheckResult result, AdNetwork network, string name, string tag, string? failureTag = null)
    {
        var restrict = result.IsRestricted(Restrictions.TargetedAds);
        R7NLogger.Log($"[{tag}] OnAgeChecked received; RestrictTargeting={restrict}, IsMinor={result.IsMinor}");
        // Caught per network, so a failure at Moloco still lets UnityAds and LiftoffMonetize be
        // told.
        try
        {
            // True restricts, unlike the consent switches, where true agrees. False is sent too,
            // so a later check can lift a restriction.
            INetworkPrivacySwitches.Current?.Set(network, name, restrict);
        }
        catch (Exception failure)
        {
            R7NLogger.LogError($"[{failureTag ?? tag}] Apply failed: {failure.Message}");
        }
    }
}
