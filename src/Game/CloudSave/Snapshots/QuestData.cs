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

    /// <summary>An older game's list is shorter. Of a newer one's only those quests count that this game can show.</summary>
    public override bool IsAheadOf(DataObjectBase other) => other is QuestData theirs
        && records.Take(DataContainer.Data.quests.Length).Zip(theirs.records.Concat(new QuestRecord?[records.Count]))
            .Any(static quest => quest is ({ isClear: true }, not { isClear: true }) or ({ isRecive: true }, not { isRecive: true }));
}
