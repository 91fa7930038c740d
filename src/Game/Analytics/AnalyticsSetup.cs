/*
 * Connects analytics to the stages of the game's start. AssembliesLoaded registers the action
 * events and the hook for critical logs, BeforeFirstScene adds the senders and binds the events,
 * and AfterFirstScene starts the backup handling and the performance log.
 */
namespace Cellora.Analytics;

sealed class AnalyticsSetup : FolderSetup
{
    public override void AddTemplates() => Templates.Add(AppsFlyerObjectScript.ObjectName, AppsFlyerObjectScript.Build);

    public override void AssembliesLoaded()
    {
        // Nothing here searches for such classes, so a new counter has to be entered in this list.
        ActionEventBase[] counters =
        [
            new ClearLevelCV30Event(), new ContinueCV30Event(), new GainCoinPriceCV30Event(), new InterstitialCV30Event(),
            new PlayTimeCV30Event(), new PurchaseCV30Event(), new SessionCV30Event(), new UseCoinPriceCV30Event(),
            new VideoCV30Event(),
            new FirstDayPlayTimeEvent(), new ClearLevelEvent(), new Coins500PurchaseEvent(), new ContinueEvent(),
            new GainCoinPriceEvent(), new InterstitialEvent(), new NewHardLevelBundlePurchaseEvent(), new PlayTimeEvent(),
            new PremiumPassPurchaseEvent(), new PurchaseEvent(), new SessionEvent(), new StarterBundlePurchaseEvent(),
            new UseCoinPriceEvent(), new UseItemEvent(), new VideoEvent(),
        ];
        Array.ForEach(counters, ActionEventManager.SetActionEvent);
        ActionEventManager.SetActionEventConfigHelper(new FirebaseActionEventConfigHelper());
        BootTimeLogger.RegisterEvent();
        R7NLogger.SendCriticalLog = FastlogLight.SendCriticalLog;
    }

    public override void BeforeFirstScene()
    {
        // The senders come before BindEvents, which subscribes the handlers that set user
        // properties: a property set while no sender is there is stored, but told to nobody.
        AnalyticsHelper.AddSender(new AnalyticsAppsflyerSender());
        AnalyticsHelper.AddSender(new AnalyticsSkerrySender());
        AnalyticsHelper.AddSender(new AnalyticsFirebaseSender());
        AnalyticsHelper.BindEvents();
        ActionEventManager.BeforeSceneLoad();
    }

    public override void AfterFirstScene()
    {
        BackupHandler.AfterSceneLoad();
        PerformanceInfoLogger.Initialize();
    }
}
