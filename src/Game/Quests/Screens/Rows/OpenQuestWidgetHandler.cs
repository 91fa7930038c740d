namespace Cellora.Quests;

/// <summary>The row of a quest that still wants something of the player. It reacts as a whole.</summary>
abstract partial class OpenQuestWidgetHandler : QuestWidgetHandler
{
    /// <summary>Shows what all such rows have.</summary>
    /// <param name="text">The line below the title.</param>
    protected void Show(string? text)
    {
        (title.Text, desc.Text) = (Quest.title, text ?? "");
        newIcon.Active = QuestBook.IsNew(Quest);
    }

    protected void MarkSeen(string writer)
    {
        if (Quest.record.isNew)
            Quest.SaveMarked(writer, static record => record.isNew = false);
        newIcon.Active = false;
    }

    protected abstract void OnClick_Self();
}
