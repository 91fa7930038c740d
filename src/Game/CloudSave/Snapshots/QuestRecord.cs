namespace Cellora.CloudSave;

/// <summary>One quest in a <see cref="QuestData"/>.</summary>
sealed class QuestRecord
{
    public bool isClear;
    public bool isRecive;
    public bool isClearAnimation;
    public bool isNew;

    public void SetByRecord(Data.Quest.Record record) =>
        (isClear, isRecive, isClearAnimation, isNew) = (record.isClear, record.isRecive, record.isClearAnimation, record.isNew);

    public void CopyTo(Data.Quest.Record record)
    {
        (record.isClear, record.isRecive, record.isClearAnimation) = (isClear, isRecive, isClearAnimation);
        record.isNew &= isNew; // or an older game's copy would mark what the player has long known
    }
}
