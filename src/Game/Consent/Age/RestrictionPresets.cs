/*
 * Combines restriction flags into a preset for each law, and maps a country code to a preset and
 * an age limit. PlatformSignalChecker looks up the current locale here; for a country without an
 * entry, a supervised answer is recorded as unknown.
 */
namespace Cellora.Consent;

/// <summary>The laws on minors, and the countries in which they hold.</summary>
static class RestrictionPresets
{
    public const Restrictions Coppa = Restrictions.TargetedAds | Restrictions.UmpPopup;
    public const Restrictions Louisiana = Restrictions.ConsentPopup;
    public const Restrictions Texas = Restrictions.ConsentPopup | Restrictions.AttPrompt;
    public const Restrictions BrazilEca = Restrictions.TargetedAds | Restrictions.Chat | Restrictions.Purchases
        | Restrictions.DynamicMerchandising | Restrictions.AttPrompt;

    /// <summary>
    /// Keys are compared without regard to case, so "br" finds the entry for "BR".
    /// </summary>
    public static IReadOnlyDictionary<string, StoreApiLaw> StoreApiRegulations { get; } =
        new Dictionary<string, StoreApiLaw>(StringComparer.OrdinalIgnoreCase)
        {
            ["BR"] = new(BrazilEca, 18),
            ["US"] = new(Texas, 18),
        };
}
