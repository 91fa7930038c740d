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

    /// <summary>The lock of the sync that runs, if it has one.</summary>
    static ScreenMultiLock? held;

    /// <summary>
    /// The start holds the screen meanwhile. After a slow login, or at a later one, the player may be in the middle of something.
    /// </summary>
    [Guarded(Failure = SyncResult.Fail)]
    public static Task<SyncResult> SyncWithInitLoginResult(LoginResult result, LoginBridge.TYPE type) => SyncAfterLogin(
        result, type, nameof(SyncWithInitLoginResult), "Imprinta :: SyncWithInitLoginResult : invoke callback with",
        IsSyncInitialized || dataConflictResolver is { IsElsewhere: true } ? SyncQuietly : ProcessSuccessfulLogin);

    [Guarded(Failure = SyncResult.Fail)]
    public static Task<SyncResult> SyncWithSocialLoginResult(LoginResult result, LoginBridge.TYPE type) =>
        SyncAfterLogin(result, type, nameof(SyncWithSocialLoginResult), "Imprinta ::SyncWithSocialLoginResult");

    /// <summary>
    /// For each visit to the place where the player can be asked. Until the copies have been compared, and the player has decided,
    /// their progress stays on this device. After that only a failed upload is made up for.
    /// </summary>
    public static async Task CompareAgain()
    {
        var mayCompare = IsAllowedDataSync && TaloranHelper.IsReady && !IsSyncing;
        if (mayCompare && (Gate.IsTakenOver || (TaloranHelper.IsAccountOpen && !isAccountOffered)))
            await TaloranHelper.LogInAnew(); // which looks where the sync code leads, and ends in a sync
        else if (mayCompare && IsSyncInitialized && Gate.IsUndecided)
            await SyncAfterLogin(
                LoginResult.Success, TaloranHelper.LoggedInType, nameof(CompareAgain), $"Imprinta :: {nameof(CompareAgain)}",
                SyncQuietly);
        else
            SendWhatIsMissing();
    }

    public static void TellOfSync(SyncResult result, ResolveDataConflictResult choice)
    {
        if (result == SyncResult.Success)
            OnSuccessDataSync.Raise();
        OnCompleteDataSync.Raise(result, choice);
    }

    [NonTryCatchable]
    static async Task<SyncResult> SyncAfterLogin(
        LoginResult login, LoginBridge.TYPE type, string name, string logPrefix, Func<Task<Outcome?>>? sync = null)
    {
        if (!IsAllowedDataSync)
        {
            R7NLogger.Log(NotAllowedLog);
            TellOfSync(SyncResult.NotAllowed, ResolveDataConflictResult.None);
            return SyncResult.NotAllowed;
        }

        var (result, choice) = await ProcessLoginResult(login, type, logPrefix, sync ?? ProcessSuccessfulLogin);
        R7NLogger.Log($"Imprinta :: {name} end ?");
        IsSyncInitialized = true;
        if (result == SyncResult.Success)
            UseAlwaysSync = true;
        SendWhatIsMissing();
        TellOfSync(result, choice);
        return result;
    }

    [NonTryCatchable]
    static async Task<Outcome> ProcessLoginResult(
        LoginResult login, LoginBridge.TYPE type, string logPrefix, Func<Task<Outcome?>> sync)
    {
        switch (login)
        {
            case LoginResult.Success:
                var outcome = await syncs.Take(sync) ?? FailResult;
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
        var outcome = await HoldScreen(Sync);
        R7NLogger.Log("Imprinta :: Sync end ?");
        return outcome;
    }

    /// <summary>
    /// Nobody waits for this one: the screen is free until there is an answer, and the player may go elsewhere. There the device's copy
    /// may only go on, as many players close the game in a level; all else waits for the title page.
    /// </summary>
    /// <returns>Nothing after an exception.</returns>
    static async Task<Outcome?> SyncQuietly()
    {
        await WaitUntilReadyToResolveConflict();
        if (await LoadOwnCopy() is not { } answer)
            return FailResult;
        if (dataConflictResolver!.IsReadyToResolve)
            return await HoldScreen(() => BringTogether(answer));
        var changesNothingHere = !AwaitsServerCopy && (answer.result == ImprintaConstants.FirstSync || IsContinued(answer));
        return changesNothingHere ? await BringTogether(answer) : FailResult;
    }

    [NonTryCatchable]
    static async Task<Outcome> HoldScreen(Func<Task<Outcome>> sync)
    {
        held = new();
        try { return await sync(); }
        finally
        {
            held?.Dispose();
            held = null;
        }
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
        if (await LoadOwnCopy() is not { } answer)
            return IsUnavailable("ImprintaHelper :: Sync") ? UnavailableResult : FailResult;

        R7NLogger.Log($"ImprintaHelper :: LoadDataIfNotEqual. result : {answer.result} / reason : {answer.reason}");
        R7NLogger.Log($"local saved LastUpdatedAt : {LastUpdatedAt}");
        return await BringTogether(answer);
    }

    /// <summary>Makes one copy of the device's and the account's. Whatever fails leaves the gate closed for uploads.</summary>
    [NonTryCatchable]
    static async Task<Outcome> BringTogether(LoadDataResult answer)
    {
        Gate.Close();
        switch (answer.result)
        {
            case R7QXBackend.SuccessResult:
                return IsContinued(answer) ? await CatchUp(answer) : await HandleSyncConflictAsync(answer);
            case ImprintaConstants.FirstSync:
                return await ReplaceDataIfNotEqual(null, null) ? SuccessResult : FailResult;
            default:
                Assertion.Check(answer.result == ImprintaConstants.Failure, $"not supported sync result : {answer.result}");
                return FailResult;
        }
    }

    /// <summary>Nobody else has changed the server's copy, and the device has kept all that is there.</summary>
    static bool IsContinued(LoadDataResult answer) =>
        OwnCopies.Contains(answer.lastUpdatedAt)
        && GetAllClientDataObjects() is { } device && SnapshotsOf(answer)?.HasLevelsMissingIn(device) != true;

    static SnapshotSet? SnapshotsOf(LoadDataResult answer) =>
        answer.serverData is { } texts ? DeserializeWithDataObjects(texts) : null;

    /// <summary>
    /// The server may lack what was played offline, or have the wallet that we lost. And an upload of which we have heard nothing
    /// may still be on its way: it comes too late if a newer copy is there.
    /// </summary>
    [NonTryCatchable]
    static async Task<Outcome> CatchUp(LoadDataResult answer)
    {
        if (AwaitsServerCopy && !TakeBackWhatWasLost(SnapshotsOf(answer)))
            return FailResult;
        if (SerializeAllClientData() is { } own && OwnCopies.IsLatest(answer.lastUpdatedAt, own))
        {
            if (!answer.isEqual && await Register() is { } failure) // another game has taken that copy, and changed nothing
                return failure;
            SetInStep(answer.lastUpdatedAt, own, SnapshotsOf(answer));
            return SuccessResult;
        }
        return await ReplaceDataIfNotEqual(answer.lastUpdatedAt, SnapshotsOf(answer)) ? SuccessResult : FailResult;
    }

    static bool TakeBackWhatWasLost(SnapshotSet? server)
    {
        var lost = server?.Values.Where(static snapshot => dataConverters[snapshot.ConverterKey].AwaitsServerCopy);
        return lost != null && SaveToClient(
            new(lost.Select(static snapshot => dataConverters[snapshot.ConverterKey].Recover(snapshot))),
            StopAwaiting);
    }

    /// <summary>A server need not show a copy that has not changed. But this device may have lost some of it, so we have a look.</summary>
    static async Task<LoadDataResult?> LoadOwnCopy()
    {
        var (agreed, latest) = (LastUpdatedAt, OwnCopies.LatestStamp);
        var answer = await LoadOwnCopy(latest);
        if (answer is { isEqual: true, serverData: null } && (answer = await LoadOwnCopy(Unset)) != null)
            answer.isEqual |= answer.lastUpdatedAt == latest;

        // If an upload was answered meanwhile, this may tell of the copy before it.
        return LastUpdatedAt == agreed ? answer : await LoadOwnCopy();
    }

    static Task<LoadDataResult?> LoadOwnCopy(string? knownStamp) =>
        LoadDataIfNotEqual(TaloranHelper.UserId, TaloranHelper.AccessToken, knownStamp ?? LastUpdatedAt);

    static async Task<LoadDataResult?> LoadDataIfNotEqual(string? serverUserId, string? serverAccessToken, string lastUpdatedAt)
    {
        Assertion.Check(
            !string.IsNullOrEmpty(serverAccessToken), "ImprintaHelper.LoadDataIfNotEqual sessionKey is null or empty");
        Assertion.Check(lastUpdatedAt != "", "ImprintaHelper.LoadDataIfNotEqual lastUpdatedAt is null or empty");
        var request = new LoadDataIfNotEqualParam(DeviceId, lastUpdatedAt, GetAllDataKeyCounts());
        R7NLogger.Log($"------ Imprinta :: LoadDataIfNotEqualParam : deviceId : {DeviceId} / lastUpdatedAt : {lastUpdatedAt}"
            + $" / keyCounts : {request.keyCounts}");
        var answer = await ImprintaBackend.LoadDataIfNotEqual(serverUserId, serverAccessToken, request);
        if (answer is { isEqual: true })
            answer.lastUpdatedAt ??= lastUpdatedAt; // it need not come again
        return answer;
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
