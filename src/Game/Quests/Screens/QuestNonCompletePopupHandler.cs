namespace Cellora.Quests;

/// <summary>Tells what a quest asks and what it pays. Its parameter is the quest; it closes with true for "go now".</summary>
[Guarded]
sealed partial class QuestNonCompletePopupHandler : PopupHandler
{
    public override void OnWillEnter(object? param)
    {
        var quest = (Data.Quest)param!;
        var action = QuestAction.Of(quest);
        (frame.Title, description.Text) = (quest.title, Describe(quest));
        (btnOk.Active, btnGoNow.Active) = (action is null, action is not null);
        btnGoNow.Locked = lockedHint.Active = action is { IsLocked: true };
        btnGoNow.Interactable = !btnGoNow.Locked;
    }

    public override void OnEscape() => Close(false);

    void OnClickGoNow() => Close(true);

    static string Describe(Data.Quest quest)
    {
        var prefix = quest.desc.Split(' ')[0] == "Hidden" ? "Clear " : "";
        return FormattableString.Invariant($"{prefix}{quest.desc} and get {QuestReward.CoinsEach} Coins!");
    }
}
