/*
 * Finds the list of zones in force and answers which zone fits a screen that is entered or left.
 * UpdateZoneList tries its sources in turn and stops at the first whose text UseZones can parse;
 * ZoneList is replaced, and the updaters told, only then. Two copies live in Preferences, the
 * server's written by ApplyRemoteZones and the game's own by UpdateZoneListByResource. Lookups
 * read nothing but ZoneList, so no zone matches until one of the sources has been taken.
 */
namespace Cellora.Ads;

// Where interstitials may come. The server's list goes before the copy of the last start, and that before the shipped one.
partial class AdConfiguration
{
    /// <summary>The name of the shipped list, and the key of its copy.</summary>
    public const string INTERSTITIAL_ZONE_KEY = "InterstitialZone";

    public const string INTERSTITIAL_ZONE_REMOTE_KEY = "InterstitialZoneRemote";

    /// <summary>
    /// A reset puts an empty list in place, so updaters that joined before it are no longer told
    /// and have to join the new one.
    /// </summary>
    static AdConfiguration() => App.Resetting += () => ZoneUpdaters = new();

    public static ZoneUpdaterList ZoneUpdaters { get; private set; } = new();

    /// <summary>None while no list could be read.</summary>
    public List<InterstitialZone>? ZoneList { get; private set; }

    public bool IsMatchCondition(string zoneName, bool isEnter) => FindZone(zoneName, isEnter) != null;

    public InterstitialZone? GetZoneByCondition(string zone, bool isEnter)
    {
        R7NLogger.Log($"Configuration.GetZoneByCondition {zone}, {(isEnter ? "IN" : "OUT")}");
        return FindZone(zone, isEnter);
    }

    /// <summary>
    /// After a change of version the game's own copy is passed over, so that the list shipped with
    /// the new version is read and overwrites it. The server's copy is tried even then.
    /// </summary>
    public bool UpdateZoneList() =>
        UpdateZoneListByRemote()
        || (Preferences.Has(INTERSTITIAL_ZONE_KEY) && !Profile.IsVersionChanged && UpdateZoneListByPrefs(INTERSTITIAL_ZONE_KEY))
        || UpdateZoneListByResource();

    /// <summary>The zones stay in force at later starts too. An empty list goes back to the game's own.</summary>
    public bool ApplyRemoteZones(List<InterstitialZone> zones)
    {
        if (zones.Count == 0)
        {
            // The stored copy has to go first, or UpdateZoneList would find it and bring the same
            // zones back.
            ForgetRemoteZones();
            return UpdateZoneList();
        }
        var json = Json.Write(zones);
        // Reading back the text just written proves it before it is stored. If that fails, the
        // zones in force and the stored copy both stay.
        if (!UseZones(json))
            return false;
        Saved.Set(INTERSTITIAL_ZONE_REMOTE_KEY, json);
        return true;
    }

    /// <summary>
    /// Of two zones with the same name and side, the one earlier in the list wins.
    /// </summary>
    InterstitialZone? FindZone(string name, bool isEnter) =>
        ZoneList?.Find(zone => zone.IsStatusMatch(name, isEnter ? InterstitialZone.WHEN.IN : InterstitialZone.WHEN.OUT));

    bool UpdateZoneListByRemote()
    {
        if (!Preferences.Has(INTERSTITIAL_ZONE_REMOTE_KEY))
            return false;
        if (UpdateZoneListByPrefs(INTERSTITIAL_ZONE_REMOTE_KEY))
            return true;
        // A copy that can't be read is dropped, so later starts don't try it again.
        ForgetRemoteZones();
        return false;
    }

    bool UpdateZoneListByPrefs(string key) => UseZones(Preferences.GetText(key));

    bool UpdateZoneListByResource()
    {
        if (ZoneResourceNames().FirstOrDefault(Resources.Has) is not { } name)
        {
            Assertion.Check(false, "Configuration :: UpdateZoneListByResource : InterstitialZone is null");
            return false;
        }
        if (Resources.Text(name) is { } json && UseZones(json))
        {
            // The copy goes under the plain key, whichever of the names it was read from, because
            // that is the key UpdateZoneList looks for.
            Preferences.Set(INTERSTITIAL_ZONE_KEY, json);
            return true;
        }
        Log.Warning($"zone list is damaged - {name}");
        Assertion.Check(false, "Configuration.LoadZoneList zonelist Load done and empty!!");
        return false;
    }

    bool UseZones(string json)
    {
        if (LoadZoneListByJson(json) is not { } zones)
            return false;
        // The list must be in place before the updaters run, since they work from the zones.
        ZoneList = zones;
        ZoneUpdaters.UpdateZones();
        return true;
    }

    static void ForgetRemoteZones()
    {
        Preferences.Delete(INTERSTITIAL_ZONE_REMOTE_KEY);
        Preferences.Save();
    }

    static string[] ZoneResourceNames()
    {
        if (!RuntimeAdConfig.IsInterstitialVariantEnabled)
            return [INTERSTITIAL_ZONE_KEY];
        var country = NativeInterface.GetCurrentLocaleID();
        if (string.IsNullOrEmpty(country))
            R7NLogger.LogWarning("Configuration :: GetVariantSuffix : userLocale is null or empty");
        var ofCountry = INTERSTITIAL_ZONE_KEY + Suffix(country);
        // From the most special name to the plain one, as the first that exists is taken. An empty
        // part drops out with its underscore: without a country, variant "B" gives
        // "InterstitialZone_B" and then the plain name.
        return [ofCountry + Suffix(RuntimeAdConfig.InterstitialTestVariant), ofCountry, INTERSTITIAL_ZONE_KEY];
    }

    static string Suffix(string? text) => string.IsNullOrEmpty(text) ? "" : $"_{text}";
}
