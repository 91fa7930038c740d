/*
 * Joins the services to the rest of the game, in steps that override those of FolderSetup. Event
 * handlers are attached in AssembliesLoaded, messaging and support start in BeforeFirstScene, and
 * bundles, the update check and the watchdog follow in AfterFirstScene.
 */
using Cellora.Account;
using Cellora.Ads;
using Cellora.Analytics;
using Cellora.Net;

namespace Cellora.Services;

sealed class ServicesSetup : FolderSetup
{
    public override void Register() => RemoteLogSender.Initialize();

    public override void AssembliesLoaded()
    {
        BoardEvents.ItemUsed += GameStatsReporter.ReportUseItem;
        BoardEvents.Retried += GameStatsReporter.ReportPuzzleRetry;
        UmpHelper.OnChangeConsent += FirebaseInitializer.OnChangeConsent;
        FirebaseInitializer.OnMessageReceived += ControlCenter.OnFIRMessageReceived;
        CrashlyticsInitializer.AddReporter(new MobileCrashReporter());
        // Help hands a fact on only once its BeforeSceneLoad has made an instance.
        SupportFacts.Found += Help.SetCustomMetaData;
    }

    public override void BeforeFirstScene()
    {
        FirebaseInitializer.BeforeSceneLoad();
        Help.BeforeSceneLoad();
        DeepLinkReceiver.CallIfActivated(null); // whoever followed a broken link is told now, though nothing may ask for it
    }

    public override void AfterFirstScene()
    {
        PrepareBundles();
        PrepareUpdateCheck();
        // Must come before SendStacktrace, which asks the started watchdog for the last run's
        // report and would get an empty text without one.
        Watchdog.Start();
        Scenes.Keep(new SceneObject(nameof(SendStacktrace)) { new SendStacktrace() });
    }

    static void PrepareBundles()
    {
        // A folder that is null or empty leaves the current cloud service as it is.
        if (PlatformContext.ConfigurationTable.cloud_folder is { Length: > 0 } folder)
            ICloudService.Current = new FolderCloud(folder);
        (AssetBundleHelper.Storage, AssetBundleHelper.Database) = (new FirebaseStorage(), new FirebaseDatabase());
    }

    /// <summary>It asks outside services, so it runs only when the consents are known.</summary>
    static void PrepareUpdateCheck()
    {
        StoreUpdateChecker.StoreVersionGetter = new GooglePlayStoreVersionGetter();
        StoreUpdateChecker.VersionSuggestionsGetter = new R7NServerVersionSuggestionsGetter();
        StoreUpdateChecker.SystemUpdatePopupHandler = new GoogleSystemUpdatePopupHandler();
        if (R7NServerVersionSuggestionsGetter.IsConfigured)
            Platform.InitBAAS += () => StoreUpdateChecker.InitializeAsync().Forget();
        else
            StoreUpdateChecker.GoWithoutCheck();
    }
}
