using static System.FormattableString;

namespace Cellora.Analytics;

/// <summary>
/// The module of the attribution service. It starts the service if the consent is there at the start of the game, and stops it
/// when any consent is withdrawn. Either holds for the rest of the run.
/// </summary>
[Guarded(GuardFamily.Platform)]
[SendInterface(typeof(IModuleContext))]
sealed class AppsFlyerManager : IModuleContext
{
    const string NoCampaign = "none";

    static readonly int[] retentionDays = [1, 2, 3, 7, 14, 28];

    SceneObject? appsFlyerObject;

    static AppsFlyerManager() => App.Resetting += () =>
        (Instance, OnAfterInitialize, CampaignName, PurchaseID, PurchaseItem) = (null, null, NoCampaign, "", "");

    public AppsFlyerManager()
    {
        OnAfterInitialize += LogAFRetentionEvent;
        Platform.OnChangeConsentAgree += (_, agreed) => Instance?.TrackingONOFF(turnOff: !agreed);
        FirebaseInitializer.OnTokenReceived += (_, token) => IAttribution.Current.SetUninstallToken(token);
    }

    /// <summary>The service knows the game, and is about to begin its tracking.</summary>
    public static event Action? OnAfterInitialize;

    /// <summary>None in a run that began without consent.</summary>
    public static AppsFlyerManager? Instance { get; private set; }

    public static string CampaignName { get; set; } = NoCampaign;

    public static string PurchaseID { get; set; } = "";

    public static string PurchaseItem { get; set; } = "";

    public bool IsInitialized => appsFlyerObject != null;

    public static string GetAppId(ConfigurationTable defaultTable) =>
        defaultTable.storeType is StoreType.AppleStore or StoreType.WindowsStore ? defaultTable.storekey : defaultTable.bundle;

    public static void InvokeOnAfterInitialize() => OnAfterInitialize.Raise();

    public void Initialize() => StartAsync().Forget();

    public void TrackingONOFF(bool turnOff)
    {
        if (turnOff)
        {
            R7NLogger.Log("AppsFlyer off");
            IAttribution.Current.StopTracking();
            return;
        }
        if (!IsInitialized)
            Initialize();
        R7NLogger.Log("AppsFlyer on");
    }

    async Task StartAsync()
    {
        await Frames.Next(); // the platform's own module comes after this one
        R7NLogger.Log("r7nplatform.appsflyer :: AppsFlyerManager Start Start");
        if (Platform.IsTOSAgreed && !IsInitialized)
            InitializeInternal();
        R7NLogger.Log("r7nplatform.appsflyer :: AppsFlyerManager Start End");
    }

    void InitializeInternal()
    {
        R7NLogger.Log("AppsFlyer::Initialize()");
        Instance = this;
        appsFlyerObject = CreateAppsFlyerObject();
    }

    static SceneObject? CreateAppsFlyerObject()
    {
        R7NLogger.Log("AppsFlyer::CreateAppsFlyerObject()");
        if (!Templates.Has(AppsFlyerObjectScript.ObjectName))
        {
            R7NLogger.LogWarning(
                $"The template {AppsFlyerObjectScript.ObjectName} is missing: the attribution service is not started.");
            return null;
        }
        var made = Templates.Make(AppsFlyerObjectScript.ObjectName)!;
        var (script, table) = (made.FindComponent<AppsFlyerObjectScript>()!, PlatformContext.ConfigurationTable);
        (script.DevKey, script.AppID, script.GetConversionData) = (table.appsflyer_appid, GetAppId(table), true);
        if (ApplicationUtil.IsRuntimeWindowsStore)
            script.UWPAppID = script.AppID;
        return Scenes.Keep(made);
    }

    /// <summary>Sent at every start on such a day: the services count players, not events.</summary>
    static void LogAFRetentionEvent()
    {
        var days = ActionEventBase.SinceInstallTime().Days;
        R7NLogger.Log(Invariant($"AnalyticsHelper dx sent{days}"));
        if (!retentionDays.Contains(days))
            return;
        var name = Invariant($"d{days}");
        AnalyticsHelper.LogEvent($"af_{name}", ANALYTICS_TYPE.APPSFLYER, new Dictionary<string, string> { [$"af_{name}"] = "1" });
        AnalyticsHelper.LogEvent(name, "1");
    }
}
