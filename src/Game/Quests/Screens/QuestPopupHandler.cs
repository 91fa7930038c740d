using Cellora.Shop;
using static Cellora.Quests.QuestBook;

namespace Cellora.Quests;

/// <summary>
/// The list of quests, as large as a page: rewards are collected here, and open quests lead to where they are done.
/// </summary>
[Guarded]
sealed partial class QuestPopupHandler : PopupHandler, IQuestRowHost
{
    public const string Name = "QuestPopup";

    /// <summary>The most from one row to the next.</summary>
    const float WidgetInterval = 192;

    readonly List<QuestWidgetHandler> widgets = [];

    /// <summary>The height of the list for which the rows were sized.</summary>
    float fittedHeight;

    QuestCompleteWidgetHandler[] CompleteWidgets => [.. widgets.OfType<QuestCompleteWidgetHandler>()];

    /// <summary>So that a whole number of rows fills the view.</summary>
    static float PitchFor(float height) => height / (MathF.Floor(height / WidgetInterval) + 1);

    protected override void OnCreated() =>
        Subscribe(() => BundleBuyPopupHandler.onPurchase += OnPurchase, () => BundleBuyPopupHandler.onPurchase -= OnPurchase);

    public override void OnWillEnter(object? param)
    {
        if (CrossPromotionManager.Instance is { Mode: CP_Mode.LINEUP } promotion)
            promotion.Hide();
        DoDataExchange();
    }

    public override void OnEscape() => OnClick_Form_back();

    [NonTryCatchable]
    protected override void OnFrame()
    {
        if (scroll.Height != fittedHeight)
            FitRows();
    }

    public void OnClickCompleteQuest(QuestCompleteWidgetHandler row) => Collect(QuestCompletePopupHandler.One, row.Quest);

    public void OnClickNonCompleteQuest(QuestNonCompleteWidgetHandler row) =>
        PopupManager.Show("QuestNonCompletePopup", row.Quest, goNow =>
        {
            if (goNow is true)
                QuestAction.Of(row.Quest)?.Go(Refresh);
        });

    void OnClick_Form_back() => BlockPopupTransition.PopupAnimation(Close);

    void OnClickGetAll() => Collect(QuestCompletePopupHandler.All, CompleteWidgets);

    void OnPurchase(bool isBought)
    {
        if (isBought)
            Refresh();
    }

    void Collect(string kind, object what) => PopupManager.Show("QuestCompletePopup", new[] { kind, what }, _ => Refresh());

    /// <summary>After a popup above. When all popups went at once, the list has gone too.</summary>
    void Refresh()
    {
        if (IsAlive(this) && IsActive)
            DoDataExchange();
    }

    void DoDataExchange()
    {
        QuestReporter.TouchQuest();
        QuestNotice.DropCompleted();
        var hasNews = Released.Any(static quest => IsRewardWaiting(quest) && !quest.record.isClearAnimation);
        badge.ShowFirstOffer();
        Preferences.InOneSave(CreateQuestList); // for a new player each row notes that its quest was seen
        FitRows();
        questCount.Text = new QuestProgress(Released.Count(static quest => quest.record.isClear), Released.Count()).ToString();
        getAll.Interactable = CompleteWidgets.Length > 0;
        if (hasNews)
            scroll.VerticalPart = 1;
    }

    void CreateQuestList()
    {
        widgets.ForEach(static widget => widget.Owner.DestroyNow());
        widgets.Clear();
        foreach (var quest in Released.OrderBy(static quest => (int)StageOf(quest)))
            if (CreateWidget(StageOf(quest)) is { } widget)
                AttachWidget(widget, quest);
    }

    static QuestWidgetHandler? CreateWidget(Stage stage) => stage switch
    {
        Stage.RewardWaits => Widget.Create<QuestCompleteWidgetHandler>(),
        Stage.Started => Widget.Create<QuestInProcessWidgetHandler>(),
        Stage.Finished => Widget.Create<QuestFinishWidgetHandler>(),
        _ => Widget.Create<QuestNonCompleteWidgetHandler>(),
    };

    void AttachWidget(QuestWidgetHandler widget, Data.Quest quest)
    {
        widget.Row.Name = FormattableString.Invariant($"{Array.IndexOf(DataContainer.Data.quests, quest):D3}.{widget.Row.Name}");
        widget.Row.ShowMotif(widgets.Count);
        widget.SetData(quest, this);
        scroll.Body.Add(widget.Row);
        widgets.Add(widget);
    }

    void FitRows()
    {
        fittedHeight = scroll.Height;
        foreach (var widget in widgets)
            widget.Row.Height = PitchFor(fittedHeight) - scroll.Body.Spacing;
    }
}
