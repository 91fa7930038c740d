namespace Cellora.CloudSave;

/// <summary>Makes one kind of snapshot out of the game's data, and writes it back. The sync knows the game only so.</summary>
abstract class DataConverterBase
{
    /// <summary>Begins the keys of its snapshots, so it holds no "@".</summary>
    public abstract string Key { get; }

    public abstract bool IsReadyToSync { get; }

    /// <summary>The device has lost these data and begun anew. It gets them back from the server's copy.</summary>
    public virtual bool AwaitsServerCopy
    {
        get => false;
        set { }
    }

    public abstract DataObjectBase? LoadFromClient(int index);

    /// <summary>What was lost, as the server still has it, together with what the player has gained since.</summary>
    public virtual DataObjectBase Recover(DataObjectBase lost) => lost;

    /// <summary>Before a copy is written, with all of that copy.</summary>
    public virtual void ClearDataBeforeSaveToClient(SnapshotSet serverDataObjects) { }

    /// <returns>False undoes the writing of the whole copy.</returns>
    public abstract bool SaveToClient(DataObjectBase data);

    public abstract DataObjectBase? LoadFromJsonStr(string jsonStr);

    public virtual int[] GetAllClientDataIndices() => [DataObjectBase.NoIndex];

    /// <summary>
    /// Asked before a copy is written. If that fails, the preferences are put back first, and then the answer runs to put back
    /// what is held in memory.
    /// </summary>
    public virtual Action? PrepareUndo() => null;

    [Guarded(GuardFamily.Platform)]
    public DataObjectBase? LoadFromClientWithSetAdditionalInfo(int index) => ApplyKeyAndIndexToData(LoadFromClient(index), index);

    [Guarded(GuardFamily.Platform)]
    public DataObjectBase? LoadFromJsonStrWithSetAdditionalInfo(string jsonStr, int index)
    {
        Missing.Check(jsonStr, nameof(DataConverterBase));
        return ApplyKeyAndIndexToData(LoadFromJsonStr(jsonStr), index);
    }

    DataObjectBase? ApplyKeyAndIndexToData(DataObjectBase? data, int index)
    {
        if (data is not null)
            (data.Key, data.Index, data.ConverterKey) = (DataObjectBase.KeyOf(Key, index), index, Key);
        return data;
    }
}
