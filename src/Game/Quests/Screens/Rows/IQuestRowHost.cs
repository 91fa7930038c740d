namespace Cellora.Quests;

/// <summary>The list, as its rows see it.</summary>
interface IQuestRowHost
{
    void OnClickCompleteQuest(QuestCompleteWidgetHandler row);

    void OnClickNonCompleteQuest(QuestNonCompleteWidgetHandler row);
}
