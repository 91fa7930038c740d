namespace Cellora.CloudSave;

/// <summary>The records of all quests, in the catalogue's order.</summary>
sealed class QuestData : DataObjectBase
{
    public List<QuestRecord> records = [];

    public void AddQuestRecord(Data.Quest.Record record)
    {
        records.Add(new());
        records[^1].SetByRecord(record);
    }

    public override string? ToJsonStr() => SimpleJsonConverter.Serialize(this);

    public override bool IsAheadOf(DataObjectBase other) => other is QuestData theirs
        && records.Zip(theirs.records.Concat(new QuestRecord?[records.Count])) // an older game lists fewer
            .Any(static quest => quest is ({ isClear: true }, not { isClear: true }) or ({ isRecive: true }, not { isRecive: true }));
}
