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

        return IsThere(dataConflictResolver, "Imprinta :: Sync :: dataconflictResolver is null !!")
            && await WaitUntilReadyToResolveConflict()
            && IsThere(DeserializeWithDataObjects(answer.serverData), "Imprinta :: Sync :: serverDatas is null !!", out var server)
            && IsThere(GetAllClientDataObjects(), "Imprinta :: Sync :: clientDatas is null !!", out var client)
                ? await ResolveConflict(answer.lastUpdatedAt, client, server)
                : FailResult;
    }

    [NonTryCatchable]
    static async Task<Outcome> ResolveConflict(string? serverStamp, SnapshotSet clientData, SnapshotSet serverData)
    {
        if (!IsEqual(clientData, serverData))
        {
            if (IsUnavailable("Imprinta :: ResolveConflict", ". The choice popup is not shown"))
                return UnavailableResult;
            var choice = await AskWithoutLock(serverStamp, clientData, serverData);
            if (choice == ResolveDataConflictResult.SelectServer && TakeServerCopy(serverData, serverStamp))
                return (SyncResult.Success, choice);
            if (choice != ResolveDataConflictResult.SelectClient)
                return (SyncResult.Fail, choice);
        }
        return await KeepClientCopy(serverStamp);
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

    /// <summary>The player may have thought for long, and another game may have saved meanwhile. Then they are asked about that.</summary>
    [NonTryCatchable]
    static async Task<Outcome> KeepClientCopy(string? givenUpStamp)
    {
        var current = await LoadOwnCopy(givenUpStamp);
        if (current is { result: R7QXBackend.SuccessResult, isEqual: false })
            return await HandleSyncConflictAsync(current);
        if (current != null)
            Gate.LetDeviceWin(TaloranHelper.UserId);
        var result = current != null && await SendWholeCopy() ? SyncResult.Success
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

    static bool IsThere<T>([NotNullWhen(true)] T? found, string complaint, [NotNullWhen(true)] out T? thing) where T : class =>
        IsThere(thing = found, complaint);

    static bool IsThere([NotNullWhen(true)] object? thing, string complaint)
    {
        Assertion.Check(thing != null, complaint);
        return thing != null;
    }
}
