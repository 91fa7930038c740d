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
        QuestCommonMigration(QuestMethod.Quest, Catalogue.QuestClearCount());
        Preferences.Set(DoneKey, "true");
        Preferences.Save();
    }

    public static void QuestClearMigration() => Repair(
        All(QuestMethod.Clear),
        static target => target.Package.levels[target.LevelIndex].record.isClear,
        nameof(QuestClearMigration));

    public static void QuestPackageClearMigration() =>
        Repair(All(QuestMethod.PackageClear), static target => target.Package.record.isClear, nameof(QuestPackageClearMigration));

    public static void QuestFiveStarMigration() => Repair(
        All(QuestMethod.FiveStar).Take(1),
        static _ => Catalogue.tutorialdata.record.isOpendReview,
        nameof(QuestFiveStarMigration));

    public static void QuestCommonMigration(string questName, int questCount) =>
        Repair(All(questName), target => target.Count <= questCount, nameof(QuestCommonMigration));

    [NonTryCatchable]
    static IEnumerable<Data.Quest> All(string method) => Catalogue.quests.Where(quest => quest.successmethod == method);

    [NonTryCatchable]
    static void Repair(IEnumerable<Data.Quest> quests, Func<QuestTarget, bool> isMet, string step)
    {
        foreach (var quest in quests)
            if (isMet(new(quest)) != quest.record.isClear)
                quest.SaveMarked($"{nameof(DataMigration)}.{step}", quest.record.isClear ? Reopen : Complete);
    }

    static void Complete(Data.Quest.Record record) => record.isClear = true;

    static void Reopen(Data.Quest.Record record) => record.isClear = record.isRecive = record.isClearAnimation = false;
}
