using System.Globalization;

namespace Cellora.CloudSave;

// Between the game's data, snapshots and their texts. A set comes whole or not at all.
partial class ImprintaHelper
{
    public static SnapshotSet? GetAllClientDataObjects() =>
        new(dataConverters.Values.SelectMany(static kind => kind.GetAllClientDataIndices().Select(index => Take(kind, index))));

    public static Dictionary<string, string>? SerializeAllClientData() => GetAllClientDataObjects()?.ToTexts();

    public static int GetAllDataKeyCounts() => dataConverters.Values.Sum(static kind => kind.GetAllClientDataIndices().Length);

    /// <summary>Nothing for a key that is not ours: a newer game may have stored it.</summary>
    public static DataObjectBase? ConvertJsonDataToDataObject(string dataKey, string jsonStr)
    {
        Assertion.Check(!string.IsNullOrEmpty(dataKey), "ImprintaHelper.ConvertJsonDataToDataObject dataKey is null or empty");
        Assertion.Check(!string.IsNullOrEmpty(jsonStr), "ImprintaHelper.ConvertJsonDataToDataObject jsonStr is null or empty");
        var parts = dataKey.Split(DataObjectBase.IndexMark);
        if (!dataConverters.TryGetValue(parts[0], out var converter))
            return null;
        var index = DataObjectBase.NoIndex;
        if (parts.Length == 1 || int.TryParse(parts[1], CultureInfo.InvariantCulture, out index))
            return converter.LoadFromJsonStrWithSetAdditionalInfo(jsonStr, index);

        Assertion.Check(false, $"ImprintaHelper.ConvertJsonDataToDataObject exception {dataKey} has no index");
        R7NLogger.LogWarning($"ImprintaHelper : ConvertJsonDataToDataObject exception {dataKey} has no index");
        return null;
    }

    public static SnapshotSet? DeserializeWithDataObjects(Dictionary<string, string>? jsonDatas)
    {
        Assertion.Check(jsonDatas != null, "ImprintaHelper.ConvertJsonDataToDataObject jsonDatas is null");
        return jsonDatas?.Select(static entry => ConvertJsonDataToDataObject(entry.Key, entry.Value)) is { } snapshots
            ? new(snapshots.OfType<DataObjectBase>())
            : null;
    }

    public static bool SaveExternalDataToClient(Dictionary<string, string>? requestedData) =>
        requestedData != null && SaveToClient(DeserializeWithDataObjects(requestedData));

    /// <summary>Writes all of it, or leaves the device as it was, whatever fails and whenever the game is stopped.</summary>
    /// <param name="afterWriting">What it stores reaches the disk together with the copy.</param>
    public static bool SaveToClient(SnapshotSet? dataObjects, Action? afterWriting = null)
    {
        if (dataObjects is null)
        {
            R7NLogger.Log("SaveToClient :: dataObjects is null");
            return false;
        }
        var undo = dataConverters.Values.Select(static kind => kind.PrepareUndo()).ToList();
        if (Preferences.AllOrNothing(() => Write(dataObjects, afterWriting)))
            return true;
        undo.ForEach(static step => step.Raise());
        return false;
    }

    static bool Write(SnapshotSet dataObjects, Action? afterWriting)
    {
        foreach (var converter in dataConverters.Values)
            converter.ClearDataBeforeSaveToClient(dataObjects);
        if (!dataObjects.Values.All(static snapshot => dataConverters[snapshot.ConverterKey].SaveToClient(snapshot)))
            return false;
        afterWriting?.Invoke();
        return true;
    }

    static bool TakeServerCopy(SnapshotSet copy, string? stamp)
    {
        var givenUp = UnconfirmedUploads;
        return SaveToClient(copy, () => Agree(stamp, givenUp));
    }

    /// <summary>Both sides have the same copy now.</summary>
    /// <param name="settledUploads">Those that had been asked for when that copy was made.</param>
    [NonTryCatchable]
    static void Agree(string? stamp, int settledUploads)
    {
        UnconfirmedUploads -= settledUploads;
        if (stamp != null)
            LastUpdatedAt = stamp;
        foreach (var converter in dataConverters.Values)
            converter.AwaitsServerCopy = false;
        IsConflictOpen = false;
    }

    [NonTryCatchable]
    static DataObjectBase Take(DataConverterBase converter, int index) => converter.LoadFromClientWithSetAdditionalInfo(index)
        ?? throw new InvalidDataException($"The snapshot {DataObjectBase.KeyOf(converter.Key, index)} can't be made.");
}
