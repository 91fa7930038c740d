using Cellora.Account;
using static Cellora.CloudSave.ImprintaBackend;

namespace Cellora.CloudSave;

// What goes to the server: the snapshots that have changed, or the whole copy.
partial class ImprintaHelper
{
    const string UploadLog = "ImprintaHelper :: UploadClientDatasInternal";

    /// <summary>Or an older snapshot could overtake a newer one on the way.</summary>
    static readonly Turns uploads = new();

    /// <summary>This device's snapshots, as the server has them for certain.</summary>
    static Dictionary<string, string> onServer = [];

    /// <summary>This device's snapshots, as they were when it last found the server's copy to be the same progress.</summary>
    static Dictionary<string, string> agreed = [];

    /// <summary>
    /// That copy, as the other game had written it. A newer version lists more quests, for instance: in our words the same progress
    /// would get a new stamp, and the other game would hear of news that nobody has made.
    /// </summary>
    static Dictionary<string, string> othersWords = [];

    static bool AwaitsServerCopy => dataConverters.Values.Any(static converter => converter.AwaitsServerCopy);

    public static void UploadClientData(string dataConverterKey, int index = DataObjectBase.NoIndex) =>
        UploadClientData(new UploadClientDataParam(dataConverterKey, index));

    public static void UploadClientData(UploadClientDataParam param) => UploadClientDatas(param);

    /// <summary>
    /// Sends these snapshots in one request, if the player has a cloud save, and with them whatever else the server lacks.
    /// Returns at once; what does not arrive follows with the next upload, from the title page or with the next sync.
    /// </summary>
    public static void UploadClientDatas(params UploadClientDataParam[] paramArr)
    {
        uploads.Take(() => UploadClientDatasInternal(paramArr)).Forget();
        InvokeUploadClientData(paramArr);
    }

    /// <summary>Puts the device's whole copy in the place of one that the player can do without.</summary>
    /// <param name="serverStamp">Of that copy. If the server has another game's by now, it refuses.</param>
    /// <param name="server">That copy. What only a newer game knows of it stays, as the player can't see it here.</param>
    public static async Task<bool> ReplaceDataIfNotEqual(string? serverStamp, SnapshotSet? server)
    {
        const string name = "ImprintaHelper :: ReplaceDataIfNotEqual";
        R7NLogger.Log(name);
        StopAwaiting(); // or after a lost answer the device would take back what it has just sent, as if it had lost it
        if (SerializeAllClientData() is not { } clientData)
            return false;

        OwnCopies.Add(clientData);
        var whole = server is null ? clientData : clientData.Concat(PiecesOfNewerGame(server, clientData)).ToDictionary();
        var answer = await ImprintaBackend.ReplaceDataIfNotEqual(
            TaloranHelper.AccessToken, new(DeviceId, serverStamp ?? LastUpdatedAt, whole, OwnCopies.AllStamps));
        if (answer is null)
        {
            if (!IsUnavailable(name)) // a connection that breaks is no fault of the game
                R7NLogger.Log("ImprintaHelper.ReplaceDataIfNotEqual replaceDataResult is null");
            return false;
        }
        R7NLogger.Log($"{name} : replace response : {answer.result} / {answer.reason}");
        if (answer.IsAccepted)
            SetInStep(answer.lastUpdatedAt ?? serverStamp, clientData);
        return answer.IsAccepted;
    }

    /// <summary>Makes this the account's device. Others go on saving there only if a sync code leads to the account.</summary>
    public static Task<UpdateDeviceIdResult?> UpdateDeviceId() =>
        ImprintaBackend.UpdateDeviceId(TaloranHelper.AccessToken, new(DeviceId));

    static void SendWhatIsMissing() => uploads.Take(static () => UploadClientDatasInternal([])).Forget();

    /// <summary>
    /// Or the player's other computer would go on without what was won last, of which no screen has told us yet. No frame comes in
    /// which this could wait for an upload before it, but whichever arrives first, this one counts.
    /// </summary>
    static void SendBeforeTheEnd()
    {
        UploadClientDatasInternal([]).Forget();
        Preferences.Save(); // now, as a game that still waits for the server may be killed
    }

    static async Task<bool> UploadClientDatasInternal(UploadClientDataParam[] paramArr)
    {
        R7NLogger.Log(UploadLog);
        return MayUpload() && SerializeAllClientData() is { } copy && await Send(ChooseSnapshots(copy, paramArr), copy);
    }

    /// <summary>Those that are named, and whatever else the server is not known to have.</summary>
    [NonTryCatchable]
    static Dictionary<string, string> ChooseSnapshots(Dictionary<string, string> copy, UploadClientDataParam[] paramArr)
    {
        var named = paramArr.Select(static param =>
        {
            R7NLogger.Log($"ImprintaHelper :: converter_key : {param.dataConverterKey} / idx : {param.index}");
            return DataObjectBase.KeyOf(param.dataConverterKey, param.index);
        }).ToList();
        var missing = copy.Keys.Where(key => copy[key] != onServer.GetValueOrDefault(key));
        return named.Concat(missing.Except(named)).ToDictionary(static key => key, key =>
            copy[key] == agreed.GetValueOrDefault(key) ? othersWords.GetValueOrDefault(key, copy[key]) : copy[key]);
    }

    /// <param name="copy">What the server has when they have arrived.</param>
    static async Task<bool> Send(Dictionary<string, string> snapshots, Dictionary<string, string> copy)
    {
        if (snapshots.Count == 0)
            return true;
        foreach (var key in snapshots.Keys)
            onServer.Remove(key); // until there is an answer, it may have these or those before
        var stamp = OwnCopies.Add(copy);
        var answer = await UpdateData(
            TaloranHelper.AccessToken, new(DeviceId, snapshots, LastUpdatedAt, OwnCopies.AllStamps));
        if (Gate.IsUndecided || stamp != OwnCopies.LatestStamp) // a sync knows more by now
            return false;
        if (!HandleUpdateDataResponse(answer))
            return false;
        OwnCopies.Agree(answer!.lastUpdatedAt ?? stamp, copy); // an older server makes the stamp
        foreach (var key in snapshots.Keys)
            onServer[key] = copy[key];
        return true;
    }

    static bool MayUpload()
    {
        if (!IsSyncInitialized || !IsReadyToSync)
            R7NLogger.Log($"{UploadLog} : not ready : {IsSyncInitialized} / {IsReadyToSync}");
        else if (!IsAllowedDataSync)
            R7NLogger.Log(NotAllowedLog);
        else if (!Gate.MayUpload(TaloranHelper.UserId))
            R7NLogger.Log($"{UploadLog} : held back until the next sync");
        else
            return true;
        return false;
    }

    static bool HandleUpdateDataResponse(UpdateDataResult? answer)
    {
        if (answer is null)
        {
            R7NLogger.LogWarning("ImprintaHelper.UploadClientDataInternal result is null");
            return false;
        }
        R7NLogger.Log($"{UploadLog} : UpdateData response : {answer.result} / {answer.reason}");
        if (answer.result == ImprintaConstants.Failure)
            Refuse(ImprintaConstants.ReasonStrToUploadFailReason(answer.reason));
        return R7QXBackend.IsSuccess(answer);
    }

    /// <summary>The player hears of a takeover once: from then on nothing is sent.</summary>
    static void Refuse(UploadFailReason reason)
    {
        if (reason == UploadFailReason.SessionExpired)
        {
            Gate.SetTakenOver();
            Alerts.Show(
                "Going on in your other copy",
                "Your other copy of Cellora saves your progress now. What you play here meanwhile stays on this computer.\n\n"
                + "The next time you come to the title page, it asks which progress to keep, where the two differ.").Forget();
        }
        OnFailUploadData.Raise(reason);
    }

    static void InvokeUploadClientData(UploadClientDataParam[] paramArr)
    {
        if (ImprintaExtern.OnUploadClientData is not { } listeners)
            return;
        var snapshots = paramArr.Select(static param =>
            dataConverters.GetValueOrDefault(param.dataConverterKey)?.LoadFromClientWithSetAdditionalInfo(param.index));
        listeners.Raise(new SnapshotSet(snapshots.OfType<DataObjectBase>()).ToTexts());
    }
}
