using Cellora.CloudSave;
using Cellora.Store;

namespace Cellora.Quests;

sealed class QuestsSetup : FolderSetup
{
    public override void Register() => SeasonEventAdapter.Initialize();

    public override void AddTemplates()
    {
        ScreenTemplates.Add<QuestNoticeOverlayHandler>();
        ScreenTemplates.Add<QuestPopupHandler>();
        ScreenTemplates.Add<QuestCompletePopupHandler>();
        ScreenTemplates.Add<QuestNonCompletePopupHandler>();
        ScreenTemplates.Add<DailyPuzzlePopupHandler>();
        ScreenTemplates.Add<DailyClearPopupHandler>();
        ScreenTemplates.Add<DailyAssertPopupHandler>();
        ScreenTemplates.Add<DailyUnLockPackagePopupHandler>();
        ScreenTemplates.Add<NewsPopupHandler>();
        ScreenTemplates.Add<NewIAPPopupHandler>();
        ScreenTemplates.Add<XMasIAPPopupHandler>();
        QuestWidgetHandler.AddTemplate<QuestCompleteWidgetHandler>();
        QuestWidgetHandler.AddTemplate<QuestInProcessWidgetHandler>();
        QuestWidgetHandler.AddTemplate<QuestNonCompleteWidgetHandler>();
        QuestWidgetHandler.AddTemplate<QuestFinishWidgetHandler>();
    }

    public override void AssembliesLoaded()
    {
        ISeason.Link.Connect(new SeasonEventAdapter());
        BoardEvents.Moved += QuestReporter.Move;
        Wallet.LoadingDoneCallback += PayOwed;
        ImprintaHelper.OnCompleteDataSync += static (_, choice) =>
        {
            if (choice == ResolveDataConflictResult.SelectServer)
                QuestReporter.RaiseChanged();
        };
    }

    /// <summary>
    /// At the start only. When the cloud save loads the wallet again, the gift still has its popup, and coins that came in between would
    /// pass for a part of the server's copy.
    /// </summary>
    static void PayOwed()
    {
        Wallet.LoadingDoneCallback -= PayOwed;
        DailyReward.PayOwed();
    }
}
