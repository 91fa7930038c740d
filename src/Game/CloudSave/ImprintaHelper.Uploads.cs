using Cellora.Account;
using static Cellora.CloudSave.ImprintaBackend;

namespace Cellora.CloudSave;

// What goes to the server: the snapshots that have changed, or the whole copy.
partial class ImprintaHelper
{
    const string UploadLog = "ImprintaHelper :: UploadClientDatasInternal";

    /// <summary>In place of a snapshot that the server may have got, while the answer was lost.</summary>
    const string Unheard = "";

    /// <summary>Or an older snapshot could overtake a newer one on the way.</summary>
    static readonly Turns uploads = new();

    /// <summary>The account's copy, as far as the server's answers tell.</summary>
    static Dictionary<string, string> onServer = [];

    /// <summary>An upload has failed or was held back, and none has made up for it.</summary>
    static bool isBehind;

    /// <summary>The game closes: whatever the server says now comes too late.</summary>
    static bool isEnding;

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

    /// <summary>Puts the device's whole copy in the place of the server's, if the gate is open.</summary>
    public static async Task<bool> ReplaceDataIfNotEqual(bool ignoreReadyToSync)
    {
        const string name = "ImprintaHelper :: ReplaceDataIfNotEqual";
        R7NLogger.Log(name);
        if (!ignoreReadyToSync && !await WaitUntilReadyToSync())
        {
            R7NLogger.Log($"{name} Fail. IsReady is false");
            return false;
        }
        if (!Gate.MayReplace(TaloranHelper.UserId) || SerializeAllClientData() is not { } clientData)
            return false;

        UnansweredCopies.Add(clientData);
        var answer =
            await ImprintaBackend.ReplaceDataIfNotEqual(TaloranHelper.AccessToken, new(DeviceId, LastUpdatedAt, clientData));
        if (answer is null)
        {
            if (!IsUnavailable(name)) // a connection that breaks is no fault of the game
                R7NLogger.Log("ImprintaHelper.ReplaceDataIfNotEqual replaceDataResult is null");
            return false;
        }
        R7NLogger.Log($"{name} : replace response : {answer.result} / {answer.reason}");
        if (answer.result == ImprintaConstants.NoNeedForDataSync)
            R7NLogger.Log($"ImprintaHelper :: {answer.result} , {answer.reason}");
        if (!answer.IsAccepted)
            return false;
        Agree(R7QXBackend.IsSuccess(answer) ? answer.lastUpdatedAt : null);
        SetInStep(clientData);
        return true;
    }

    /// <summary>For a copy that the player can do without.</summary>
    static Task<bool> SendWholeCopy()
    {
        Agree(null); // or after a lost answer the device would take back what it has just sent, as if it had lost it
        Gate.LetDeviceWin(TaloranHelper.UserId);

        // The account gets ready only after the choice between two accounts, of which this may be a part.
        return ReplaceDataIfNotEqual(ignoreReadyToSync: TaloranHelper.CurrentState == LoginState.DuplicateLogin);
    }

    /// <summary>Makes this the device whose uploads the server takes.</summary>
    public static Task<UpdateDeviceIdResult?> UpdateDeviceId() =>
        ImprintaBackend.UpdateDeviceId(TaloranHelper.AccessToken, new(DeviceId));

    /// <summary>After the upload that may still be on its way, as that can fail too.</summary>
    static void SendWhatIsMissing() =>
        uploads.Take(static () => isBehind ? UploadClientDatasInternal([]) : Task.FromResult(true)).Forget();

    /// <summary>
    /// Or the player's other computer would go on without what was won last, of which no screen has told us yet. Nobody will
    /// hear the answer, and no frame comes in which an upload could wait for the one before it.
    /// </summary>
    static void SendBeforeTheEnd()
    {
        if (uploads.IsTaken) // either may arrive first, and of both in part the server would make a copy that nobody has ever had
            onServer = onServer.Keys.ToDictionary(static key => key, static _ => Unheard);
        isEnding = true;
        UploadClientDatasInternal([]).Forget();
        Preferences.Save(); // now, as a game that still waits for the server may be killed
    }

    static async Task<bool> UploadClientDatasInternal(UploadClientDataParam[] paramArr)
    {
        R7NLogger.Log(UploadLog);
        isBehind = !(MayUpload() && SerializeAllClientData() is { } copy && await Send(ChooseSnapshots(copy, paramArr), copy));
        return !isBehind;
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
        return named.Concat(missing.Except(named)).ToDictionary(static key => key, key => copy[key]);
    }

    /// <param name="copy">What the server has when they have arrived.</param>
    static async Task<bool> Send(Dictionary<string, string> snapshots, Dictionary<string, string> copy)
    {
        if (snapshots.Count == 0)
            return true;
        UnansweredCopies.Add(copy);
        var (account, stamp) = (TaloranHelper.UserId, LastUpdatedAt);
        var answer = await SendInto(stamp, snapshots);
        if ((account, stamp) != (TaloranHelper.UserId, LastUpdatedAt) || Gate.IsUndecided) // a sync knows more by now
            return false;
        var isThere = HandleUpdateDataResponse(answer);
        foreach (var (key, text) in snapshots)
            onServer[key] = isThere ? text : Unheard;
        if (isThere)
            AgreedCopy = AgreementOn(copy);
        return isThere;
    }

    /// <summary>
    /// The server takes them into the copy with that stamp only. But if an answer was lost, the stamp may have changed by our own
    /// doing: then we have a look, or, as the game closes, name none.
    /// </summary>
    static async Task<UpdateDataResult?> SendInto(string stamp, Dictionary<string, string> snapshots)
    {
        var isOpen = onServer.ContainsValue(Unheard);
        var answer = await Update(isOpen && isEnding ? null : stamp);
        if (!isOpen || answer is not { result: ImprintaConstants.Failure })
            return answer;
        if (await LoadOwnCopy() is not { } current || Gate.IsUndecided) // neither tells of another game
            return null;
        return IsOwnDoing(current) ? await Update(current.lastUpdatedAt) : answer;

        Task<UpdateDataResult?> Update(string? into) =>
            UpdateData(TaloranHelper.AccessToken, new(DeviceId, snapshots, into));
    }

    static bool MayUpload()
    {
        if (!IsSyncInitialized || !IsReadyToSync)
            R7NLogger.Log($"{UploadLog} : not ready : {IsSyncInitialized} / {IsReadyToSync}");
        else if (!IsAllowedDataSync)
            R7NLogger.Log(NotAllowedLog);
        else if (!Gate.MayUpdate(TaloranHelper.UserId))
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
        if (answer is not { result: R7QXBackend.SuccessResult, lastUpdatedAt: { } stamp })
            return false;
        LastUpdatedAt = stamp;
        return true;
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
