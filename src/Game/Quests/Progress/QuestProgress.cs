namespace Cellora.Quests;

/// <summary>How far a quest has come. The count may lie above the target.</summary>
readonly record struct QuestProgress(int Done, int Target)
{
    public static QuestProgress Of(Data.Quest quest)
    {
        var progress = Measure(quest);
        return quest.record.isClear ? progress with { Done = progress.Target } : progress;
    }

    /// <summary>Where the player stands in what quests of this kind count. Other kinds have no counter.</summary>
    public static int? Counter(string method) => method switch
    {
        QuestMethod.DailyClear => DataContainer.Data.userdata.record.dailyClearCount,
        QuestMethod.Quest => DataContainer.Data.QuestClearCount(),
        QuestMethod.Crown => DataContainer.Data.PackageClearCount(),
        QuestMethod.Move => DataContainer.Data.userdata.record.allMoveCount,
        _ => null,
    };

    public override string ToString() => FormattableString.Invariant($"{Done}/{Target}");

    static QuestProgress Measure(Data.Quest quest)
    {
        var target = new QuestTarget(quest);
        return quest.successmethod switch
        {
            QuestMethod.Time =>
                new(target.Package.levels.Count(level => level.record.playTime <= target.Seconds), target.LevelCount),
            QuestMethod.PackageClear => new(target.Package.ClearCount(-1), target.Package.levels.Length),
            var method when Counter(method) is { } count => new(count, target.Count),
            _ => new(0, 1),
        };
    }
}
