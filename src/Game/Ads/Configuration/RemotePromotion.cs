namespace Cellora.Ads;

/// <summary>What the server wants changed about ads. A member that is 0 or missing leaves its setting as it is.</summary>
sealed class RemotePromotion
{
    public int interstitialTriggerLevel;
    public int rewardDailyLimit;
    public List<string>? interstitialBlockedCountries;
    public List<InterstitialZone>? interstitialZones;

    /// <summary>Goes before the list for all countries.</summary>
    public Dictionary<string, List<InterstitialZone>?>? interstitialZonesByCountry;

    public static void Log(string text) => R7NLogger.Log($"AdManager :: GetRemotePromotion :: {text}");

    public static void Warn(string text) => R7NLogger.LogWarning($"AdManager :: GetRemotePromotion :: {text}");

    public override string ToString() => Json.Write(this);
}
