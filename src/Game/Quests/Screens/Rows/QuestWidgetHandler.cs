/*
 * Base of the list's rows: AddTemplate registers how a row is built, and SetData later binds it to
 * a quest and its host.
 */
namespace Cellora.Quests;

/// <summary>A row of the list. It shows one quest, until the list is built anew.</summary>
abstract class QuestWidgetHandler : Component
{
    protected const float PictureSize = 80;

    public Data.Quest Quest { get; private set; } = null!;

    public ListRow Row { get; private set; } = null!;

    protected IQuestRowHost Host { get; private set; } = null!;

    public static void AddTemplate<T>() where T : QuestWidgetHandler, new() =>
        Templates.Add(Widget.TemplateOf(typeof(T)), static () =>
        {
            var handler = new T();
            handler.Row = handler.Layout();
            // Makes the row the handler's Owner, which the list destroys when it rebuilds.
            handler.Row.Add(handler);
            return handler.Row;
        });

    [Guarded]
    public void SetData(Data.Quest quest, IQuestRowHost host)
    {
        (Quest, Host) = (quest, host);
        // Must follow the assignment, since the overrides read Quest.
        DoDataExchange();
    }

    /// <summary>
    /// Runs before SetData, when Quest and Host are still null, so it must not read them.
    /// </summary>
    protected abstract ListRow Layout();

    protected abstract void DoDataExchange();
}
