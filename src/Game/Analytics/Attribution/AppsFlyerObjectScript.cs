namespace Cellora.Analytics;

/// <summary>Starts the attribution service, and notes in the profile where the player came from.</summary>
[Guarded]
sealed class AppsFlyerObjectScript : CustomAppsFlyerObjectScript
{
    public const string ObjectName = "AppsFlyerObject";

    /// <summary>Opens our account with the service: never write it to a log.</summary>
    public string DevKey { get; set; } = "";

    public string AppID { get; set; } = "";

    /// <summary>Only in the Windows store.</summary>
    public string UWPAppID { get; set; } = "";

    /// <summary>For a template to set, like <see cref="IsDebug"/>: the manager leaves both alone.</summary>
    public string MacOSAppID { get; set; } = "";

    public bool IsDebug { get; set; }

    public bool GetConversionData { get; set; }

    public static SceneObject Build() => new(ObjectName) { new AppsFlyerObjectScript() };

    /// <summary>What the answer doesn't mention stays as it was.</summary>
    public override void OnConversionDataSuccess(string conversionData)
    {
        base.OnConversionDataSuccess(conversionData);
        var data = Json.Read<Dictionary<string, object?>>(conversionData) ?? [];
        Profile.Campaign = TextOf("campaign") ?? Profile.Campaign;
        Profile.AFSiteID = TextOf("af_siteid") ?? Profile.AFSiteID;
        Profile.MediaSource = TextOf("media_source") ?? Profile.MediaSource;
        Profile.AFKeywords = TextOf("af_keywords") ?? Profile.AFKeywords;

        string? TextOf(string key) => data.TryGetValue(key, out var value) ? AnalyticsUtils.TextOf(value) : null;
    }

    protected override void OnStarted()
    {
        var service = IAttribution.Current;
        R7NLogger.Log($"AppsFlyerObjectScript.Start appID: {AppID}, getConversionData: {GetConversionData}");
        service.Init(DevKey, AppID, GetConversionData ? this : null);
        AppsFlyerManager.InvokeOnAfterInitialize();
        service.EnableConsentDataCollection();
        service.StartTracking();
        AnalyticsHelper.SetUserProperty("af_id", service.DeviceId);
        R7NLogger.Log($"AppsFlyerId : {service.DeviceId}");
    }
}
