using Cellora.Account;
using Cellora.Ads;
using Cellora.CloudSave;
using Cellora.Shop;
using Cellora.Store;

namespace Cellora.Flow;

/// <summary>The title page: the way to every mode and menu, and the place where news, gifts and offers find the player.</summary>
[Guarded]
sealed partial class IntroSceneHandler : PageHandler
{
    const float CheckDelay = 1;
    const float PromotionDelay = 0.1f;
    const float BadgeSeconds = 1;

    float checkBadgeTick;

    /// <summary>The day of which the daily badge tells.</summary>
    DateTime shownDay;

    static IntroSceneHandler() => App.Resetting += static () => (Instance, IsDaily) = (null, false);

    /// <summary>There from its first visit on.</summary>
    public static IntroSceneHandler? Instance { get; private set; }

    /// <summary>The player comes back from a daily puzzle, so their menu opens again.</summary>
    public static bool IsDaily { get; set; }

    static Data.Root Catalogue => DataContainer.Data;

    List<JxThemeBase> ThemeObjects => Owner.FindAllBelow<JxThemeBase>();

    protected override void OnCreated() => Instance ??= this;

    /// <summary>The loading screen still covers the page: any later, a quick player's first click would meet it.</summary>
    protected override void OnStarted() => SettleHeap();

    protected override void OnEnabled()
    {
        SubscribeUntilDisabled(
            () => BlockBannerAnchor.OnBannerChanged += SetPlayPosition,
            () => BlockBannerAnchor.OnBannerChanged -= SetPlayPosition);
        SubscribeUntilDisabled(
            () => CoinUIControl.OnCloseStorePopup += InvalidateSummerBadges,
            () => CoinUIControl.OnCloseStorePopup -= InvalidateSummerBadges);
        SubscribeUntilDisabled(
            () => Wallet.ItemChangedCallback += OnChangedItem,
            () => Wallet.ItemChangedCallback -= OnChangedItem);
        SubscribeUntilDisabled(
            () => Director.OnBulkGainCompleted += SetUIAndData,
            () => Director.OnBulkGainCompleted -= SetUIAndData);
        SubscribeUntilDisabled(
            () => ImprintaHelper.OnCompleteDataSync += OnDataSync, () => ImprintaHelper.OnCompleteDataSync -= OnDataSync);
    }

    /// <summary>The player sees the popups in the order in which they are queued here.</summary>
    /// <param name="opensDaily">True for whoever was on the way to the daily puzzles.</param>
    public override void OnWillEnter(object? opensDaily)
    {
        DoDataExchange();
        if (opensDaily is true)
            OnClickDaily();
        OnInitSocial();
        RegisterThemeObjects();
        InvalidateABText();
        PastVersionNotices.ShowReconnectNotice();
        PastVersionNotices.ShowMultiPlayEndNoticePopup();
        OfferCoinsForHints();
        OfferWeekendBundle();
        Director.CheckIsClearBefore();
        TellSeasonNews();
        TitleQuests.ReportSignIns();
        RunAdsWithoutInterstitials();
        TaloranHelper.TryAgain().Forget();

        Run(CoCheckMessage());
        Run(CoRetryCrossPromoShow());
        Later(PromotionDelay, LoadPromotion);
        Later(CheckDelay, TitleQuests.CheckPurchaseQuestClear);
        Later(CheckDelay, TitleQuests.CheckQuest);
    }

    public override void OnDidLeave()
    {
        CrossPromotionManager.Instance?.Hide();
        UnregisterThemeObjects();
        StopRoutines();
    }

    /// <summary>While the player looks at the page a sale may end, and a new day bring new puzzles.</summary>
    [NonTryCatchable]
    protected override void OnFrame()
    {
        checkBadgeTick += Clock.Delta;
        if (checkBadgeTick <= BadgeSeconds)
            return;
        checkBadgeTick -= BadgeSeconds;
        InvalidateSummerBadges();
        if (shownDay != Clock.Now.Date)
            SetSubBtn();
    }

    void DoDataExchange()
    {
        Scene.TransitionName = "HexagonSpotlight";
        Scene.ClearHistory();
        TitleVisit.Welcome();
        SetUIAndData();
        if (IsDaily)
            PopupManager.Queue(DailyPopup);
        IsDaily = false;
        StoreUpdateCheck().Forget();
    }

    void OnChangedItem(InventoryItem item, int count)
    {
        if (!Director.IsBulkGaining)
            SetUIAndData();
    }

    void RegisterThemeObjects() => ThemeObjects.ForEach(static themed => JxTheme.Instance.Register(themed));

    void UnregisterThemeObjects() => ThemeObjects.ForEach(static themed => JxTheme.Instance.Unregister(themed));

    /// <summary>
    /// What the start has loaded stays for good, and takes two collections to reach the old generation. Left to itself, the
    /// collector would do that in the middle of the first change of page.
    /// </summary>
    static void SettleHeap()
    {
        GC.Collect(1);
        GC.Collect(1);
    }

    /// <summary>After a memory warning. Whoever has no ads gets none by it.</summary>
    static void RunAdsWithoutInterstitials()
    {
        if (!LowMemoryHandler.SetProhib)
            return;
        LowMemoryHandler.SetProhib = false;
        if (AdManager.Instance is not { Running: true } ads)
            return;
        ads.Stop();
        ads.Run(AdManagerMode.Banner | AdManagerMode.Video);
    }
}
