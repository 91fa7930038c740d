using Cellora.Ads;
using Cellora.Net;
using Cellora.Quests;
using Cellora.Store;

namespace Cellora.Flow;

// From the scene "play" to the title page. Each step stands alone: whichever fails, the page opens.
partial class Director
{
    public const string TitlePage = "IntroScene";

    /// <summary>The page that the boot opens. Tests and samples that open their own give none.</summary>
    public string? FirstPage { get; init; } = TitlePage;

    public Task Booted { get; private set; } = Task.CompletedTask;

    protected override void Init() => Booted = Boot();

    async Task Boot()
    {
        await StartPlatform();
        Attempt(() => ControlCenter.OnMessageArrived += OnPushMessageArrived);
        StartAfterAwake();
    }

    async Task StartPlatform()
    {
        if (!Platform.IsInitialized)
            await Platform.InitAsync();
    }

    void StartAfterAwake() => Attempt(
        static () => Scene.EnableAndroidEscapeEvent = true,
        QualitySettingHandler.Initialize,
        LowMemoryHandler.Initialize,
        ThemeSetting,
        SFXSetting,
        ConserveBatterySetting,
        static () => Wallet.ItemChangedCallback += OnChangedItem,
        ListenToAds,
        DataMigration.QuestMigration,
        ResetAdEveryDay,
        StartSeason,
        JxSoundHelper.StopAll,
        static () => BGMSetting(setAdVolume: true),
        OpenFirstPage);

    static void ListenToAds()
    {
        if (AdManager.Instance is not { } ads)
            return;
        ads.OnClosed += ClosedInterstitial;
        ads.OnClosed += OnCloseAd;
        ads.OnPrevShow += OnPrevShowAd;
    }

    static void StartSeason()
    {
        Seasons.Init();
        if (Seasons.IsEventSeason)
            Seasons.ApplyEvent();
    }

    void OpenFirstPage()
    {
        if (FirstPage is not null)
            SceneBridge.ChangeTo(FirstPage);
    }

    /// <summary>A step that fails is logged, and holds up none of the others.</summary>
    static void Attempt(params Action[] steps) => Array.ForEach(steps, EventExtension.Raise);
}
