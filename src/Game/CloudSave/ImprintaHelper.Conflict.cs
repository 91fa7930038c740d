using System.Diagnostics.CodeAnalysis;
using Cellora.Account;
using static Cellora.CloudSave.ImprintaBackend;
using Outcome = (Cellora.CloudSave.SyncResult Result, Cellora.CloudSave.ResolveDataConflictResult Choice);

namespace Cellora.CloudSave;

// The server's copy is not the one that this device last agreed with. One of the two has to go.
partial class ImprintaHelper
{
    [NonTryCatchable]
    static async Task<Outcome> HandleSyncConflictAsync(LoadDataResult answer)
    {
        IsConflictOpen = true; // first: the server may register us even if we never hear of it
        var registration = await UpdateDeviceId();
        if (registration is null && IsUnavailable("Imprinta :: UpdateDeviceId"))
            return UnavailableResult;
        if (registration is null)
        {
            R7NLogger.Log("Imprinta :: UpdateDeviceId fail !! response is null");
            return FailResult;
        }
        if (!R7QXBackend.IsSuccess(registration))
        {
            R7NLogger.Log(
                $"Imprinta :: UpdateDeviceId fail !! : result : {registration.result} / reason : {registration.reason}");
            return FailResult;
        }

        var (serverData, clientData) = (DeserializeWithDataObjects(answer.serverData), GetAllClientDataObjects());
        return IsThere(serverData, "Imprinta :: Sync :: serverDatas is null !!")
            && IsThere(clientData, "Imprinta :: Sync :: clientDatas is null !!")
            && IsThere(dataConflictResolver, "Imprinta :: Sync :: dataconflictResolver is null !!")
            && await WaitUntilReadyToResolveConflict()
                ? await ResolveConflict(answer.lastUpdatedAt, clientData, serverData)
                : FailResult;
    }

    [NonTryCatchable]
    static async Task<Outcome> ResolveConflict(string? serverStamp, SnapshotSet clientData, SnapshotSet serverData)
    {
        if (IsEqual(clientData, serverData))
            return await KeepClientCopy();
        if (IsUnavailable("Imprinta :: ResolveConflict", ". The choice popup is not shown"))
            return UnavailableResult;

        var choice = await AskWithoutLock(serverStamp, clientData, serverData);
        return choice switch
        {
            ResolveDataConflictResult.SelectClient => await KeepClientCopy(),
            ResolveDataConflictResult.SelectServer when TakeServerCopy(serverData, serverStamp) => (SyncResult.Success, choice),
            _ => (SyncResult.Fail, choice),
        };
    }

    [NonTryCatchable]
    static async Task<ResolveDataConflictResult> AskWithoutLock(
        string? serverStamp, SnapshotSet clientData, SnapshotSet serverData)
    {
        var wasLocked = ScreenMultiLock.IsLock;
        if (wasLocked)
            ScreenMultiLock.Unlock();
        try
        {
            return await dataConflictResolver!.Execute(LastUpdatedAt, clientData, serverStamp, serverData);
        }
        finally
        {
            if (wasLocked)
                ScreenMultiLock.Lock();
        }
    }

    [NonTryCatchable]
    static async Task<Outcome> KeepClientCopy()
    {
        var result = await ReplaceDataIfNotEqual(ignoreReadyToSync: false) ? SyncResult.Success
            : TaloranHelper.IsServiceUnavailable ? SyncResult.ServiceUnavailable
            : SyncResult.Fail;
        return (result, ResolveDataConflictResult.SelectClient);
    }

    static async Task<bool> WaitUntilReadyToResolveConflict()
    {
        const string name = "Imprinta :: WaitUntilReadyToResolveConflict";
        R7NLogger.Log(name);
        var resolver = dataConflictResolver;
        return IsThere(resolver, "ImprintaHelper.WaitUntilReadyToResolveConflict dataConflictResolver is null")
            && await PatientWait.Until(() => resolver.IsReadyToResolve, name, "Imprinta :: WaitUnitlReadyToResolve");
    }

    static bool IsThere([NotNullWhen(true)] object? thing, string complaint)
    {
        Assertion.Check(thing != null, complaint);
        return thing != null;
    }
}
