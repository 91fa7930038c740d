namespace Cellora.Ads;

/// <summary>Which network serves which ads, from the resource "adconfig" of the store that the game is built for.</summary>
[Guarded(GuardFamily.Platform)]
sealed partial class AdConfiguration
{
    public const int ADMANAGER_VERSION = 3;

    public string? Mediation { get; private set; } = "";

    public string? MediationKey { get; private set; } = "";

    public AdSize BannerSize { get; private set; }

    /// <summary>As they stand in the file.</summary>
    public List<Order> Orders { get; } = [];

    public int? RewardDailyLimit { get; private set; }

    public List<string> InterstitialBlockedCountries { get; private set; } = [];

    /// <summary>None when the file is missing or unusable. Unusable zones only mean that no interstitial is due.</summary>
    public static AdConfiguration? GetConfig()
    {
        var name = $"adconfig.{PlatformContext.StoreType.ToLabel()}";
        var json = Resources.Has(name) ? Resources.Text(name) : null;
        var config = LoadFromJson(json);
        if (json == null)
            R7NLogger.LogWarning($"adconfig not found - {name}");
        else if (config is null or { isReadInPart: true })
            Log.Warning($"adconfig is damaged - {name}"); // the platform's log is silent in a player's game
        Assertion.Check(config != null, "Configurtaion is null");
        config?.UpdateZoneList();
        return config;
    }

    /// <param name="networkFilter">None for all networks.</param>
    public List<Order> GetOrdersByFilter(AdManager.AdType typeFilter, string? networkFilter) =>
        Orders.FindAll(order => order.AdType == typeFilter && (networkFilter == null || order.AdNetwork == networkFilter));

    /// <summary>"success", or the first thing that is wrong.</summary>
    public string Validate()
    {
        if (ZoneList == null)
            return "Error: zoneList is null";
        var mediation = Mediation?.ToLowerInvariant();
        return Orders.Find(order => order.AdType != AdManager.AdType.NONE && order.AdNetwork != mediation) is { } stray
            ? $"Error: Order AdType:{stray.AdType}, Network:{stray.AdNetwork}, Mediation:{mediation} " +
                "order's network must be equal to mediation!"
            : "success";
    }

    public bool GetVersionChanged() => Preferences.GetText("CurrentVersion", "1.0.0") != NativeInterface.GetBundleVersion();
}
