using Cellora.Account;
using static Cellora.CloudSave.ImprintaBackend;
using Outcome = (Cellora.CloudSave.SyncResult Result, Cellora.CloudSave.ResolveDataConflictResult Choice);

namespace Cellora.CloudSave;

// The sync that follows a login. Its inner steps are not guarded: the guard's empty outcome would read as a success.
partial class ImprintaHelper
{
    static readonly Outcome FailResult = (SyncResult.Fail, ResolveDataConflictResult.None);
    static readonly Outcome SuccessResult = (SyncResult.Success, ResolveDataConflictResult.None);
    static readonly Outcome UnavailableResult = (SyncResult.ServiceUnavailable, ResolveDataConflictResult.None);

    /// <summary>Two at once would lock each other's popups, and ask the player twice.</summary>
    static readonly Turns syncs = new();

    [Guarded(Failure = SyncResult.Fail)]
    public static Task<SyncResult> SyncWithInitLoginResult(LoginResult result, LoginBridge.TYPE type) => SyncAfterLogin(
        result, type, nameof(SyncWithInitLoginResult), "Imprinta :: SyncWithInitLoginResult : invoke callback with");

    [Guarded(Failure = SyncResult.Fail)]
    public static Task<SyncResult> SyncWithSocialLoginResult(LoginResult result, LoginBridge.TYPE type) =>
        SyncAfterLogin(result, type, nameof(SyncWithSocialLoginResult), "Imprinta ::SyncWithSocialLoginResult");

    /// <summary>For when the player can be asked again. Until they have decided, their progress stays on this device.</summary>
    public static async Task SyncAgainIfConflictIsOpen()
    {
        if (IsConflictOpen && IsSyncInitialized && IsAllowedDataSync && TaloranHelper.IsReady && !syncs.IsTaken)
            await SyncWithInitLoginResult(LoginResult.Success, TaloranHelper.LoggedInType);
    }

    public static void TellOfSync(SyncResult result, ResolveDataConflictResult choice)
    {
        if (result == SyncResult.Success)
            OnSuccessDataSync.Raise();
        OnCompleteDataSync.Raise(result, choice);
    }

    [NonTryCatchable]
    static async Task<SyncResult> SyncAfterLogin(LoginResult login, LoginBridge.TYPE type, string name, string logPrefix)
    {
        if (!IsAllowedDataSync)
        {
            R7NLogger.Log(NotAllowedLog);
            TellOfSync(SyncResult.NotAllowed, ResolveDataConflictResult.None);
            return SyncResult.NotAllowed;
        }

        var (result, choice) = await ProcessLoginResult(login, type, logPrefix);
        R7NLogger.Log($"Imprinta :: {name} end ?");
        IsSyncInitialized = true;
        if (result == SyncResult.Success)
            UseAlwaysSync = true;
        TellOfSync(result, choice);
        return result;
    }

    [NonTryCatchable]
    static async Task<Outcome> ProcessLoginResult(LoginResult login, LoginBridge.TYPE type, string logPrefix)
    {
        switch (login)
        {
            case LoginResult.Success:
                var outcome = await syncs.Take(ProcessSuccessfulLogin) ?? FailResult;
                R7NLogger.Log($"{logPrefix} : {outcome.Result}, {type}");
                return outcome;
            case LoginResult.SuccessWithResolveDuplicateLogin:
                return (SyncResult.Success, ProcessResolveDuplicateLoginResult());
            default:
                R7NLogger.Log($"ImprintaHelper :: Login callback result is .. {login}");
                return login == LoginResult.ServiceUnavailable ? UnavailableResult : FailResult;
        }
    }

    /// <returns>Nothing after an exception.</returns>
    static async Task<Outcome?> ProcessSuccessfulLogin()
    {
        using var held = new ScreenMultiLock();
        var outcome = await Sync();
        R7NLogger.Log("Imprinta :: Sync end ?");
        return outcome;
    }

    [NonTryCatchable]
    static async Task<Outcome> Sync()
    {
        R7NLogger.Log("ImprintaHelper :: Sync");
        if (!await WaitUntilReadyToSync())
        {
            R7NLogger.Log("ImprintaHelper :: Sync Fail. IsReady is false");
            return FailResult;
        }
        if (await LoadDataIfNotEqual(TaloranHelper.UserId, TaloranHelper.AccessToken, LastUpdatedAt) is not { } answer)
            return IsUnavailable("ImprintaHelper :: Sync") ? UnavailableResult : FailResult;

        R7NLogger.Log($"ImprintaHelper :: LoadDataIfNotEqual. result : {answer.result} / reason : {answer.reason}");
        R7NLogger.Log($"local saved LastUpdatedAt : {LastUpdatedAt}");
        switch (answer.result)
        {
            case R7QXBackend.SuccessResult:
                return answer.isEqual ? await CatchUp(answer) : await HandleSyncConflictAsync(answer);
            case ImprintaConstants.FirstSync:
                return await ReplaceDataIfNotEqual(ignoreReadyToSync: false) ? SuccessResult : FailResult;
            default:
                Assertion.Check(answer.result == ImprintaConstants.Failure, $"not supported sync result : {answer.result}");
                return FailResult;
        }
    }

    /// <summary>Nobody else has touched the server's copy. It may lack what was played offline, or have what we lost.</summary>
    [NonTryCatchable]
    static async Task<Outcome> CatchUp(LoadDataResult answer)
    {
        if (AwaitsServerCopy && !TakeBackWhatWasLost(answer))
            return FailResult;
        if (UnconfirmedUploads > 0 || IsDeviceAheadOf(answer))
            return await ReplaceDataIfNotEqual(ignoreReadyToSync: true) ? SuccessResult : FailResult;
        Agree(null, 0);
        return SuccessResult;
    }

    /// <summary>Not every change asks for an upload, and a game may be closed between the two.</summary>
    static bool IsDeviceAheadOf(LoadDataResult answer) =>
        answer.serverData != null && DeserializeWithDataObjects(answer.serverData) is { } copy
        && GetAllClientDataObjects()?.IsAheadOf(copy) == true;

    static bool TakeBackWhatWasLost(LoadDataResult answer) =>
        DeserializeWithDataObjects(answer.serverData) is { } copy
        && SaveToClient(
            new(copy.Values.Where(static snapshot => dataConverters[snapshot.ConverterKey].AwaitsServerCopy)),
            static () => Agree(null, 0));

    static Task<LoadDataResult?> LoadDataIfNotEqual(string? serverUserId, string? serverAccessToken, string lastUpdatedAt)
    {
        Assertion.Check(
            !string.IsNullOrEmpty(serverAccessToken), "ImprintaHelper.LoadDataIfNotEqual sessionKey is null or empty");
        Assertion.Check(lastUpdatedAt != "", "ImprintaHelper.LoadDataIfNotEqual lastUpdatedAt is null or empty");
        var request = new LoadDataIfNotEqualParam(DeviceId, lastUpdatedAt, GetAllDataKeyCounts());
        R7NLogger.Log($"------ Imprinta :: LoadDataIfNotEqualParam : deviceId : {DeviceId} / lastUpdatedAt : {lastUpdatedAt}"
            + $" / keyCounts : {request.keyCounts}");
        return ImprintaBackend.LoadDataIfNotEqual(serverUserId, serverAccessToken, request);
    }

    /// <summary>The screen is locked meanwhile, and a silent server's time-out may follow: no time is lost here.</summary>
    static Task<bool> WaitUntilReadyToSync()
    {
        const string name = "Imprinta :: WaitUntilReadyToSync";
        R7NLogger.Log(name);
        return PatientWait.Until(static () => IsReadyToSync, name, "Imprinta :: WaitUnitlReadyToSync",
            isWorthALook: static () => TaloranHelper.IsReady && dataConverters.Values.All(static kind => kind.IsReadyToSync));
    }

    static bool IsUnavailable(string step, string consequence = "")
    {
        if (!TaloranHelper.IsServiceUnavailable)
            return false;
        R7NLogger.Log($"{step} : service unavailable{consequence}");
        return true;
    }
}
