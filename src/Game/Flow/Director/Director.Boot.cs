using Cellora.Ads;
using Cellora.Analytics;
using Cellora.Net;
using Cellora.Quests;
using Cellora.Shop;
using Cellora.Store;

namespace Cellora.Flow;

// From the scene "play" to the title page. Each step stands alone: whichever fails, the page opens.
partial class Director
{
    public const string SceneName = "play";
    public const string TitlePage = "IntroScene";
    const float BannerCheckSeconds = 2.5f;

    /// <summary>The page that the boot opens. Tests and samples that open their own give none.</summary>
    public string? FirstPage { get; init; } = TitlePage;

    public Task Booted { get; private set; } = Task.CompletedTask;

    protected override void Init() => Booted = Boot();

    async Task Boot()
    {
        Attempt(
            ScreenRoots.Open,
            SaveMarker.Check,
            static () => LevelSetRoot.Instance.SetDataset(),
            static () => FirebaseInitializer.OnTokenReceived += OnTokenReceived,
            static () => RuntimeAdConfig.EnableInterstitialVariantForCountry(""),
            () => Subscribe(App.Quitting, static _ => BlockAlarm.RegisterAlarm()));
        await StartPlatform();
        Gauge?.Report(1);
        Attempt(
            static () => ControlCenter.OnMessageArrived += OnPushMessageArrived,
            FacebookInitializer.Initialize,
            static () => RunAdManagerAsync().Forget());
        StartAfterAwake();
    }

    async Task StartPlatform()
    {
        if (BootWaits.BeforePlatform is > 0 and var wait)
            await Frames.Delay(wait);
        if (!Platform.IsInitialized)
            await Platform.InitAsync(Gauge);
    }

    /// <summary>The page comes last, so that it finds season, quests and settings as they will stay.</summary>
    void StartAfterAwake() => Attempt(
        static () => Scene.EnableAndroidEscapeEvent = true,
        QualitySettingHandler.Initialize,
        LowMemoryHandler.Initialize,
        BlockAlarm.ClearLegacyLocalComeback,
        ThemeSetting,
        SFXSetting,
        ConserveBatterySetting,
        static () => Wallet.ItemChangedCallback += OnChangedItem,
        ListenToAds,
        DataMigration.QuestMigration,
        ResetAdEveryDay,
        () => Run(CoCheckFirebaseInit(static () => FirebaseInitializer.SetUserPropertyWithInitSafety("push_off", "0"))),
        AdsVolume.Initialize,
        () => BannerAnchorBridge.CheckChangingAnchor(this, BannerCheckSeconds),
        static () => LoadPromotion(null),
        StartSeason,
        JxSoundHelper.StopAll,
        static () => BGMSetting(setAdVolume: true),
        OpenFirstPage,
        static () => LoadingHandler.LogLoadTime("OUT"));

    static void StartSeason()
    {
        Seasons.Init();
        if (Seasons.IsEventSeason)
            Seasons.ApplyEvent();
    }

    /// <summary>A transition locks the page while it opens: only a slow gauge hides that.</summary>
    void OpenFirstPage()
    {
        if (FirstPage is null)
            return;
        if (BootWaits.GaugeFill > 0)
            SceneBridge.ChangeToPageAsync(FirstPage).Forget();
        else
            PageManager.ChangeImmediate(FirstPage);
    }

    /// <summary>A step that fails is logged, and holds up none of the others.</summary>
    static void Attempt(params Action[] steps) => Array.ForEach(steps, EventExtension.Raise);
}
