/*
 * Copies the records of the game's quests into one snapshot, and writes a snapshot back over them
 * in the order of the list.
 */
namespace Cellora.CloudSave;

[Guarded]
[SendInterface(typeof(DataConverterBase))]
sealed class QuestDataConverter : DataConverterBase
{
    public override string Key => SnapshotKeys.Quests;

    public override bool IsReadyToSync => true;

    static Data.Quest[] Quests => DataContainer.Data.quests;

    public override DataObjectBase? LoadFromClient(int index)
    {
        var data = new QuestData();
        foreach (var quest in Quests)
            data.AddQuestRecord(quest.record);
        return data;
    }

    public override DataObjectBase? LoadFromJsonStr(string jsonStr) => SimpleJsonConverter.Deserialize<QuestData>(jsonStr);

    /// <summary>Quests that only one of the two games knows are passed over.</summary>
    public override bool SaveToClient(DataObjectBase data)
    {
        // Matched by place, not by an id: 40 saved records against 42 quests leave the last two as
        // they are, and a quest inserted in the middle would shift all after it.
        foreach (var (saved, quest) in ((QuestData)data).records.Zip(Quests))
        {
            saved.CopyTo(quest.record);
            quest.SaveContext();
        }
        return true;
    }

    /// <summary>
    /// Keeps no old values, as the preferences are already put back when this runs.
    /// </summary>
    public override Action? PrepareUndo() => static () => Array.ForEach(Quests, static quest => quest.LoadContext());
}
