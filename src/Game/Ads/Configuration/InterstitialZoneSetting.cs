/*
 * Turns a message of the server into one of three outcomes for the zones: untouched for null, back
 * to the game's own for an empty list, replaced for a filled one. The configuration and the
 * country are asked for only while a message is applied, so they are those of that moment.
 */
namespace Cellora.Ads;

/// <summary>Picks the server's zones for this country, and hands them to the configuration.</summary>
[Guarded(GuardFamily.Platform)]
sealed class InterstitialZoneSetting(Func<AdConfiguration?> getConfiguration, Func<string> getCurrentCountry)
{
    public bool ApplyRemote(RemotePromotion remote)
    {
        if (GetRemoteInterstitialZones(remote) is { } zones)
            return ApplyRemote(zones);
        RemotePromotion.Log("Interstitial Zones not Changed by Remote Config");
        return true;
    }

    bool ApplyRemote(List<InterstitialZone> zones)
    {
        // Without a configuration nothing is stored either, so these zones are lost unless the
        // server's message is applied again.
        if (getConfiguration() is not { } configuration)
            RemotePromotion.Warn("Interstitial Zones skipped because Config is null");
        else if (!configuration.ApplyRemoteZones(zones))
            RemotePromotion.Warn("Interstitial Zones failed to apply");
        else
        {
            RemotePromotion.Log($"Interstitial Zones Changed by Remote Config: {zones.Count}");
            return true;
        }
        return false;
    }

    /// <summary>None to leave the zones as they are; an empty list to go back to the game's own.</summary>
    List<InterstitialZone>? GetRemoteInterstitialZones(RemotePromotion remote)
    {
        if (remote.interstitialZonesByCountry is not { } byCountry)
            return remote.interstitialZones;

        var country = getCurrentCountry();
        // Case doesn't matter, so the key "de" fits the country "DE". An empty key is passed over,
        // or it would match a country that is empty.
        if (byCountry.Keys.FirstOrDefault(key => key != "" && key.Equals(country, StringComparison.OrdinalIgnoreCase)) is { } own)
        {
            RemotePromotion.Log($"Interstitial Zones selected by country: {country}");
            // Looked up by the key as the server wrote it, not by the country, whose case may
            // differ. A country listed with null gets the game's own zones, not the list for all
            // countries.
            return byCountry[own] ?? [];
        }
        if (remote.interstitialZones == null)
            RemotePromotion.Log($"Interstitial Zones fallback to local config for country: {country}");
        // Once there is a table by country, a missing list means empty and not null, so zones
        // stored from an earlier message are dropped.
        return remote.interstitialZones ?? [];
    }
}
