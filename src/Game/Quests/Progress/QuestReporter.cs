using Cellora.Flow;
using Cellora.Store;

namespace Cellora.Quests;

/// <summary>
/// Whoever sees the player do something tells it here, and the quests that it completes are stored and announced. Progress itself
/// stands in the player's records.
/// </summary>
[Guarded]
static class QuestReporter
{
    static QuestReporter() => App.Resetting += static () => OnChangeQuest = null;

    /// <summary>A quest was completed.</summary>
    public static event Action? OnChangeQuest;

    static Data.Root Catalogue => DataContainer.Data;

    public static void Tutorial() => CompleteOpen(First(QuestMethod.Tutorial), nameof(Tutorial));

    public static void TouchQuest() => CompleteOpen(First(QuestMethod.TouchQuest), nameof(TouchQuest));

    public static void FiveStar() => CompleteOpen(First(QuestMethod.FiveStar), nameof(FiveStar));

    public static void FirstRotate() => CompleteOpen(First(QuestMethod.FirstRotate), nameof(FirstRotate));

    public static void FirstDaily() => CompleteOpen(First(QuestMethod.FirstDaily), nameof(FirstDaily));

    public static void PurchaseHint() => CompleteOpen(FirstPurchase(ItemIds.Hint), nameof(PurchaseHint));

    public static void PurchaseAdfree() => CompleteOpen(FirstPurchase(ItemIds.AdFree), "PurchaseaAdfree");

    public static void VisitLeaderBoardOrAchievement() => ReportCommonQuest(true, QuestMethod.Leaderboard, false);

    public static void SigninPlatform()
    {
        var isFirst = NoteFirst("prevsign");
        Director.SignPlatform |= isFirst;
        ReportCommonQuest(true, QuestMethod.SigninPlatform, isFirst);
    }

    public static void SigninFacebook()
    {
        var isFirst = NoteFirst("prevfacebooksign");
        Director.SignFacebook |= isFirst;
        ReportCommonQuest(true, QuestMethod.SigninFacebook, isFirst);
    }

    /// <summary>Completes the first quest of a kind, whatever its target.</summary>
    /// <param name="condition">Without it nothing happens.</param>
    /// <param name="method">One of <see cref="QuestMethod"/>.</param>
    /// <param name="checkAgain">A quest that is complete already offers its reward anew.</param>
    public static void ReportCommonQuest(bool condition, string method, bool checkAgain)
    {
        ColoredDebugger.Log($"call quest reporter {method}//{condition}", DebugColor.Cyan);
        if (!condition || First(method) is not { } quest || quest.record.isClear && !checkAgain)
            return;
        if (checkAgain)
            quest.record.isRecive = false;
        Complete(quest, nameof(TouchQuest));
    }

    public static void Quest() => CompleteCounted(QuestMethod.Quest, nameof(Quest));

    public static void Crown() => CompleteCounted(QuestMethod.Crown, nameof(Crown));

    public static void Move() => CompleteCounted(QuestMethod.Move, nameof(Move));

    public static void DailyClear() => CompleteCounted(QuestMethod.DailyClear, nameof(DailyClear));

    /// <summary>After a level, like <see cref="Turn"/> and <see cref="Clear"/>: its record has to be up to date.</summary>
    public static void Time()
    {
        foreach (var quest in OfCurrentPackage(QuestMethod.Time).Where(static quest => !quest.record.isClear))
        {
            var target = new QuestTarget(quest);
            var cleared = Catalogue.currentPackage!.levels.TakeWhile(static level => level.record.isClear);
            if (cleared.Count(level => level.record.playTime <= target.Seconds) >= target.LevelCount)
                Complete(quest, nameof(Time));
        }
    }

    public static void Turn()
    {
        if (OfCurrentLevel(QuestMethod.Turn) is { } quest
            && Catalogue.currentLevel!.record.moveCount <= new QuestTarget(quest).Moves)
            CompleteOpen(quest, nameof(Turn));
    }

    public static void Clear() => CompleteOpen(OfCurrentLevel(QuestMethod.Clear), nameof(Clear));

    /// <summary>The current package was completed. The caller's word is taken for it.</summary>
    public static void PackageClear() =>
        CompleteOpen(OfCurrentPackage(QuestMethod.PackageClear).FirstOrDefault(), nameof(PackageClear));

    /// <summary>Such as "3/10"; nothing for a quest whose target makes no sense.</summary>
    public static string? QuestSuccessRate(Data.Quest quest) => QuestProgress.Of(quest).ToString();

    /// <summary>For whoever changes a quest's record elsewhere.</summary>
    public static void RaiseChanged() => OnChangeQuest.Raise();

    [NonTryCatchable]
    static void CompleteCounted(string method, string report)
    {
        // Read once: quests that this very report completes count from the next one on.
        var count = QuestProgress.Counter(method);
        foreach (var quest in QuestBook.OfKind(method))
            if (!quest.record.isClear && count >= new QuestTarget(quest).Count)
                Complete(quest, report);
    }

    static void CompleteOpen(Data.Quest? quest, string report)
    {
        if (quest is { record.isClear: false })
            Complete(quest, report);
    }

    static void Complete(Data.Quest quest, string report)
    {
        quest.SaveMarked($"{nameof(QuestReporter)}.{report}", static record => record.isClear = true);
        QuestNotice.Completed(quest);
        RaiseChanged();
        if (report != nameof(Quest))
            Quest();
    }

    /// <summary>True only the first time that it is asked for this key.</summary>
    static bool NoteFirst(string key)
    {
        if (Preferences.GetInt(key) != 0)
            return false;
        Saved.Set(key, 1);
        return true;
    }

    static Data.Quest? First(string method) => QuestBook.OfKind(method).FirstOrDefault();

    static Data.Quest? FirstPurchase(string item) =>
        QuestBook.OfKind(QuestMethod.Purchase).FirstOrDefault(quest => quest.cleartarget == item);

    [NonTryCatchable]
    static IEnumerable<Data.Quest> OfCurrentPackage(string method) =>
        QuestBook.OfKind(method).Where(static quest => new QuestTarget(quest).PackageName == Catalogue.currentPackage?.name);

    static Data.Quest? OfCurrentLevel(string method) =>
        OfCurrentPackage(method).FirstOrDefault(static quest => new QuestTarget(quest).LevelIndex == Catalogue.currentLevel?.num);
}
