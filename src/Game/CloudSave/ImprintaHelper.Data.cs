using System.Globalization;
using Cellora.Account;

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
        if (jsonDatas is null)
            return null;
        var snapshots = jsonDatas.Where(static entry => IsOurs(entry.Key))
            .Select(static entry => ConvertJsonDataToDataObject(entry.Key, entry.Value)).ToList();
        return new(snapshots.OfType<DataObjectBase>()) { IsIncomplete = snapshots.Contains(null), Words = jsonDatas };
    }

    public static bool SaveExternalDataToClient(Dictionary<string, string>? requestedData) =>
        requestedData != null && SaveToClient(DeserializeWithDataObjects(requestedData));

    /// <summary>Writes all of it, or leaves the device as it was, whatever fails and whenever the game is stopped.</summary>
    /// <param name="afterWriting">What it stores reaches the disk together with the copy.</param>
    public static bool SaveToClient(SnapshotSet? dataObjects, Action? afterWriting = null)
    {
        if (dataObjects is not { IsIncomplete: false })
        {
            R7NLogger.Log($"SaveToClient :: dataObjects is {(dataObjects is null ? "null" : "incomplete")}");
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

    /// <summary>Nothing has changed here since.</summary>
    static bool IsOnDevice(Dictionary<string, string> copy) =>
        SerializeAllClientData() is { } own && own.All(entry => copy.GetValueOrDefault(entry.Key) == entry.Value);

    static bool TakeServerCopy(SnapshotSet copy, string? stamp)
    {
        var isTaken = SaveToClient(copy, () =>
        {
            LastUpdatedAt = stamp ?? LastUpdatedAt;
            StopAwaiting();
        });
        if (isTaken) // a package that this copy lacks has stayed on the device, and is still to be sent
            SetInStep(stamp, (SerializeAllClientData() ?? []).Where(entry => copy.ContainsKey(entry.Key)).ToDictionary(), copy);
        return isTaken;
    }

    /// <summary>From now on the server gets what changes.</summary>
    /// <param name="copy">The device's: in the server's words, much would seem to have changed.</param>
    /// <param name="server">The same progress, perhaps in another game's words.</param>
    [NonTryCatchable]
    static void SetInStep(string? stamp, Dictionary<string, string> copy, SnapshotSet? server = null)
    {
        OwnCopies.Agree(stamp ?? LastUpdatedAt, copy);
        Gate.SetInStep(TaloranHelper.UserId);
        (onServer, agreed, othersWords) = (new(copy), copy, server != null && HoldsAllOfDevice(server) ? server.Words : []);
    }

    /// <summary>An older game's copy says nothing of what only a newer one has, and that has stayed on the device.</summary>
    static bool HoldsAllOfDevice(SnapshotSet server) =>
        GetAllClientDataObjects() is { } device && !device.IsAheadOf(server);

    /// <summary>Such as a package that came with an update. Without what can't be read, or the copy would never be whole again.</summary>
    static IEnumerable<KeyValuePair<string, string>> PiecesOfNewerGame(SnapshotSet server, Dictionary<string, string> own) =>
        server.Words.Where(piece => !own.ContainsKey(piece.Key) && (server.ContainsKey(piece.Key) || !IsOurs(piece.Key)));

    /// <summary>The device has what the player wants to keep of the server's copy.</summary>
    [NonTryCatchable]
    static void StopAwaiting()
    {
        foreach (var converter in dataConverters.Values)
            converter.AwaitsServerCopy = false;
    }

    static bool IsOurs(string dataKey) => dataConverters.ContainsKey(dataKey.Split(DataObjectBase.IndexMark)[0]);

    [NonTryCatchable]
    static DataObjectBase Take(DataConverterBase converter, int index) => converter.LoadFromClientWithSetAdditionalInfo(index)
        ?? throw new InvalidDataException($"The snapshot {DataObjectBase.KeyOf(converter.Key, index)} can't be made.");
}
