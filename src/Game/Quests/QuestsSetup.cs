namespace Cellora.Quests;

sealed class QuestsSetup : FolderSetup
{
    public override void Register() => SeasonEventAdapter.Initialize();

    public override void AddTemplates()
    {
        ScreenTemplates.Add<QuestNoticeOverlayHandler>();
    }

    public override void AssembliesLoaded()
    {
        ISeason.Link.Connect(new SeasonEventAdapter());
        BoardEvents.Moved += QuestReporter.Move;
    }
}
