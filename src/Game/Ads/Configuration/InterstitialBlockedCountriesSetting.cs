/*
 * Holds the countries that get no interstitial: the server's list once one is stored, and until
 * then the one that ApplyConfiguration took from the configuration.
 */
namespace Cellora.Ads;

[Guarded(GuardFamily.Platform)]
sealed class InterstitialBlockedCountriesSetting
{
    const string InterstitialBlockedCountriesKey = "admanager_interstitial_blocked_countries";

    List<string> adConfigInterstitialBlockedCountries = [];

    /// <summary>None when what is stored is no list.</summary>
    public List<string>? Value
    {
        // The presence of the key decides, not its content. A stored empty list therefore still
        // goes before the configuration's, and text that is no list gives null instead of falling
        // back.
        get => Preferences.Has(InterstitialBlockedCountriesKey)
            ? Json.Read<List<string>>(Preferences.GetText(InterstitialBlockedCountriesKey))
            : adConfigInterstitialBlockedCountries;
        set => Saved.Set(InterstitialBlockedCountriesKey, Json.Write(value));
    }

    public void ApplyConfiguration(AdConfiguration configuration) =>
        adConfigInterstitialBlockedCountries = configuration.InterstitialBlockedCountries;

    /// <summary>An empty list frees all countries, whatever the configuration says.</summary>
    public bool ApplyRemote(RemotePromotion remote)
    {
        if (remote.interstitialBlockedCountries is { } countries)
        {
            RemotePromotion.Log($"Blocked Countries Changed: {string.Join(",", countries)}");
            Value = countries;
        }
        else
            RemotePromotion.Log($"Blocked Countries not Changed: {string.Join(",", Value ?? [])}");
        // No change counts as success too, so the handlers after this one still run.
        return true;
    }
}
