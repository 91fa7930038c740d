/*
 * Compares the clear mark of quests of several kinds with the records they depend on, and changes
 * those that disagree, in either direction. QuestMigration runs one step per kind; each hands
 * Repair its quests and a test of whether the goal is met. The done key is stored after the last
 * step, so a run that breaks off before it is not marked as done.
 */
namespace Cellora.Quests;

/// <summary>
/// Version 1.0.5 left quests that disagree with the player's other records. This puts them right, once and quietly.
/// </summary>
[Guarded]
static class DataMigration
{
    const string FaultyVersion = "1.0.5";
    const string DoneKey = "QuestMigration" + FaultyVersion;

    static Data.Root Catalogue => DataContainer.Data;

    /// <summary>Has to run before the title page stores the running version.</summary>
    public static void QuestMigration()
    {
        if (Preferences.Has(DoneKey) || Catalogue.options.record.currentVersion != FaultyVersion)
            return;
        QuestClearMigration();
        QuestPackageClearMigration();
        QuestFiveStarMigration();
        QuestCommonMigration(QuestMethod.Move, Catalogue.userdata.record.allMoveCount);
        QuestCommonMigration(QuestMethod.Crown, Catalogue.PackageClearCount());
        // Comes last because the steps before it change which quests are clear. The count is read
        // before this step's own repairs.
        QuestCommonMigration(QuestMethod.Quest, Catalogue.QuestClearCount());
        Saved.Set(DoneKey, "true");
    }

    static void QuestClearMigration() => Repair(
        QuestBook.OfKind(QuestMethod.Clear),
        static target => target.Package.levels[target.LevelIndex].record.isClear,
        nameof(QuestClearMigration));

    static void QuestPackageClearMigration() => Repair(
        QuestBook.OfKind(QuestMethod.PackageClear),
        static target => target.Package.record.isClear,
        nameof(QuestPackageClearMigration));

    /// <summary>
    /// Only the first quest of this kind, the same one that QuestReporter completes.
    /// </summary>
    static void QuestFiveStarMigration() => Repair(
        QuestBook.OfKind(QuestMethod.FiveStar).Take(1),
        static _ => Catalogue.tutorialdata.record.isOpendReview,
        nameof(QuestFiveStarMigration));

    /// <summary>
    /// Reaching the target is enough: with a target of 50, a count of 50 completes the quest and 49
    /// reopens it.
    /// </summary>
    static void QuestCommonMigration(string questName, int questCount) =>
        Repair(QuestBook.OfKind(questName), target => target.Count <= questCount, nameof(QuestCommonMigration));

    [NonTryCatchable]
    static void Repair(IEnumerable<Data.Quest> quests, Func<QuestTarget, bool> isMet, string step)
    {
        foreach (var quest in quests)
            if (isMet(new(quest)) != quest.record.isClear)
                quest.SaveMarked($"{nameof(DataMigration)}.{step}", quest.record.isClear ? Reopen : Complete);
    }

    static void Complete(Data.Quest.Record record) => record.isClear = true;

    /// <summary>
    /// The reward mark goes too; otherwise the quest, once completed again, would not count as
    /// waiting for its reward.
    /// </summary>
    static void Reopen(Data.Quest.Record record) => record.isClear = record.isRecive = record.isClearAnimation = false;
}
