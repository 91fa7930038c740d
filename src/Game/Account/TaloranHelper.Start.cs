/*
 * Brings the device's account online, or creates one if nothing is stored. Init and InitAsync
 * differ only in what Run waits for; Run then checks consent and network, and LogIn goes by the
 * stored credentials. Each branch reports through EndRun, which sets the state, IsInitFinished and
 * the reason before it raises OnCompleteInit. ManualInitAsync resets the state for another run,
 * and WaitReady is where others wait for the result. Methods that return a bool to the run say
 * whether it goes on; on false they have dealt with its end themselves.
 */
using Cellora.Analytics;
using Cellora.Net;

namespace Cellora.Account;

// The login at each start. However a run goes, it ends in EndRun, unless the account is gone and the game quits.
partial class TaloranHelper
{
    const string UserProperty = "TaloranId";

    /// <summary>
    /// An empty address does not count as lacking consent. It is computed at each read, so terms
    /// that are confirmed during a wait take effect at the next check.
    /// </summary>
    static bool LacksConsent => TaloranConfig.LoginUrl is { Length: > 0 } address && !Addresses.MayNamePlayer(address);

    /// <summary>
    /// The wait is already under way when Run receives it, and Run shows TryConnect while it lasts.
    /// </summary>
    public static void Init() => Run(WaitForFirstPictureAndTerms()).Forget();

    public static Task InitAsync() => Run(Task.CompletedTask);

    /// <summary>Tries again after a run that failed.</summary>
    /// <returns>False when that is not the case.</returns>
    public static async Task<bool> ManualInitAsync()
    {
        // A run under way must not get a second one beside it. Whoever wants to log in again from
        // Connected has to set Disconnected first, as RenewLogin does.
        if (CurrentState is LoginState.Connected or LoginState.TryConnect or LoginState.SessionExpired)
        {
            var already = CurrentState == LoginState.SessionExpired ? "" : "already ";
            R7NLogger.LogWarning($"TaloranHelper :: ManualInitAsync : {already}{CurrentState}");
            return false;
        }

        // Run does not reset this itself. Left true, it would let WaitReady through on the result
        // of the run before.
        IsInitFinished = false;
        CurrentState = LoginState.TryConnect;
        await InitAsync();
        // True says only that a run took place. Whether it connected is to be read from the state.
        return true;
    }

    /// <summary>Waits for the login, and repeats one that met a maintenance which is over by now.</summary>
    /// <returns>Whether the account is connected.</returns>
    [Guarded(GuardFamily.Platform)]
    public static async Task<bool> WaitReady()
    {
        // Asked again after each wait: whoever woke up first may have begun a new run.
        while (!IsInitFinished)
            await Frames.Until(static () => IsInitFinished);
        // A conflict from the player's own social login comes when the run has long finished, so
        // the loop above does not cover it.
        if (CurrentState == LoginState.DuplicateLogin)
        {
            R7NLogger.Log("TaloranHelper :: more wait WaitReady because DuplicateLogin");
            await Frames.Until(static () => CurrentState != LoginState.DuplicateLogin);
        }

        var isConnected = CurrentState == LoginState.Connected || await RetryInitAfterServiceUnavailable();
        R7NLogger.Log($"TaloranHelper :: {(isConnected ? "success" : "fail")} end WaitReady : CurrentState == {CurrentState}");
        return isConnected;
    }

    [Guarded(GuardFamily.Platform)]
    public static async Task<bool> RetryInitAfterServiceUnavailable()
    {
        // Goes on only if maintenance was what ended the login, it is over now, and nobody else
        // has begun a run meanwhile, which would show as TryConnect.
        if (!IsInitFailedByServiceUnavailable || IsServiceUnavailable || CurrentState != LoginState.Disconnected)
            return false;

        R7NLogger.Log("TaloranHelper :: WaitReady : retry init after service unavailable");
        await ManualInitAsync();
        var isConnected = CurrentState == LoginState.Connected;
        R7NLogger.Log($"TaloranHelper :: retry init after service unavailable : connected : {isConnected}");
        return isConnected;
    }

    /// <summary>Lets analytics and support know whose game this is.</summary>
    public static void SetUserPropertyWhenCompleteInit(LoginResult result, LoginBridge.TYPE kind)
    {
        const string notSet = "TaloranHelper :: could not set userId to user property. because";
        // After a failure a known id goes to support alone, under a key of its own. Analytics gets
        // the id only after a success.
        if (!result.IsSuccess())
        {
            R7NLogger.Log($"{notSet} login result : {result} / bridge : {kind}");
            if (UserId is not { } failedId)
                return;
            R7NLogger.Log("$TaloranHelper :: but have a UserId");
            SupportFacts.Tell(TALORAN_FAIL_USER_ID_KEY, failedId);
        }
        else if (UserId is { } userId)
        {
            FirebaseInitializer.SetUserPropertyWithInitSafety(TALORAN_USER_ID_KEY, userId);
            SupportFacts.Tell(TALORAN_USER_ID_KEY, userId);
        }
        else
        {
            R7NLogger.Log($"{notSet} userId is null");
            Assertion.Check(false, "TaloranHelper : userId is null");
        }
    }

    /// <summary>
    /// Nobody needs an answer before the first picture. The platform starts after the question about the terms: whoever has not
    /// confirmed them by then plays this run offline.
    /// </summary>
    static async Task WaitForFirstPictureAndTerms()
    {
        await Frames.Next(2);
        await NetRequest.Transport.WarmUp();
        // Whoever has agreed already doesn't wait. Run reads LacksConsent again afterwards, so an
        // answer given during this wait counts.
        if (LacksConsent)
            await Frames.Until(static () => Platform.IsTOSSettled || Platform.IsInitialized);
    }

    static async Task Run(Task start)
    {
        OnBeforeInit.Raise();
        // Read once, so that the run keeps to the type it began with, even if LoggedInType changes
        // during the wait.
        var kind = LoggedInType;
        CurrentState = LoginState.TryConnect;
        await start;
        try
        {
            // Checked before the first request of the run, so that without consent none is sent.
            // It ends as a missing network would and leaves the knowledge about maintenance alone.
            if (LacksConsent)
                EndRun(LoginResult.NetworkError, kind, "The terms are not agreed to");
            else if (await CheckNetworkConnectivity(kind))
                await LogIn(kind);
        }
        catch (Exception exception) // screens wait for the end of the run, some of them locked
        {
            R7NLogger.LogError(exception);
            DealWithRequestError(exception.Message, kind);
        }
    }

    static async Task<bool> CheckNetworkConnectivity(LoginBridge.TYPE kind)
    {
        var probe = await TaloranBackend.CheckNetwork();
        if (probe.Error == ErrorCode.ServiceUnavailable)
        {
            R7NLogger.Log("TaloranHelper :: InitAsync :: Server is unavailable");
            DealWithServiceUnavailable(kind);
            return false;
        }

        R7NLogger.Log($"TaloranHelper :: InitAsync :: device online : {Device.IsOnline} / service answered : {probe.Data}");
        // Both are needed: the service has answered and the device counts as online. Otherwise the
        // run ends offline, with the stored login untouched.
        if (probe.Data && Device.IsOnline)
            return true;
        R7NLogger.Log("TaloranHelper :: InitAsync :: Network is not connected");
        EndRun(LoginResult.NetworkError, kind, "Network is not connected");
        return false;
    }

    static async Task LogIn(LoginBridge.TYPE kind)
    {
        // Four cases in this order: damaged credentials mean a lost account, other trouble keeps
        // the game offline, a stored account logs in, and only an absence without trouble creates
        // a new one.
        if (!TryLoadInfo(out var trouble) && CredentialStore.IsDamage(trouble!))
            await HandleLostAccount($"Login fail. {trouble!.Message}", kind);
        else if (trouble != null) // the file may be readable again at the next start, and then a new account would be one too many
        {
            R7NLogger.LogWarning($"The game stays offline, because its account can't be read: {trouble.Message}");
            DealWithRequestError("Login fail. unreadable credentials", kind);
        }
        else if (info != null)
            await HandleExistingAccount(info, kind);
        else
            await HandleFirstLogin(kind);
    }

    /// <param name="makeRoom">Runs once there is an account to store.</param>
    /// <returns>Whether there is one.</returns>
    static async Task<bool> HandleFirstLogin(LoginBridge.TYPE kind, Action? makeRoom = null)
    {
        R7NLogger.Log("First Login. try CreateId");
        var created = await TaloranBackend.CreateId();
        // An answer without error still needs all three values. With an id but an empty password,
        // for instance, it becomes a ServerError and takes the same way as any other failure, so
        // that half an account is never stored.
        if (!created.HasError() && created.Data is not { userId.Length: > 0, password.Length: > 0, accessToken.Length: > 0 })
        {
            Assertion.Check(
                created.Data?.userId?.Length > 0, "TaloranHelper.InitAsync :: CreateId success but userId is null or empty");
            created = new(ErrorCode.ServerError, "incomplete account", null);
        }
        if (created.HasError())
        {
            // Maintenance is no failure of the creation itself and is not reported to analytics.
            if (created.Error != ErrorCode.ServiceUnavailable)
                AnalyticsHelper.LogEvent("TaloranCreateIdFail", created.Error.ToString(), created.Message ?? "", kind.ToString());
            DealWithFailure("CreateId", created, kind);
            return false;
        }

        // The place matters. Before CreateId, a failure would cost the old login. After the
        // assignment below, ForgetLogin would wipe the new account.
        makeRoom?.Invoke();
        var account = new LoginInfo(created.Data!.userId!, created.Data.password!);
        (Info, AccessToken) = (account, created.Data.accessToken);
        R7NLogger.Log($"Success CreateId : {account.userId}");
        AnalyticsHelper.SetUserProperty(UserProperty, account.userId);
        // A social login was remembered without an account on the device. It is logged out, as
        // nothing links it to the account just created.
        if (kind != LoginBridge.TYPE.NONE)
        {
            R7NLogger.Log("you are old login-base user. will logout");
            await SocialLogout();
        }
        EndRun(LoginResult.Success, kind);
        return true;
    }

    static async Task HandleExistingAccount(LoginInfo account, LoginBridge.TYPE kind)
    {
        R7NLogger.Log($"try Login by local userId : {account.userId}");
        AnalyticsHelper.SetUserProperty(UserProperty, account.userId);
        // On false AttemptLogin has already dealt with the end, so a further EndRun here would
        // report the run twice.
        if (!await AttemptLogin(account, kind))
            return;

        if (kind != LoginBridge.TYPE.NONE)
        {
            // Ends the run itself, once it is known where the social login leads.
            await HandleSocialLogin(kind);
            return;
        }
        R7NLogger.Log("Login Success !!");
        EndRun(LoginResult.Success, kind);
    }

    /// <returns>False when the run is over.</returns>
    static async Task<bool> AttemptLogin(LoginInfo account, LoginBridge.TYPE kind)
    {
        const string noToken = "Login fail. empty AccessToken";
        var login = await TaloranBackend.Login(new(account.userId, account.password));
        // Has to come before the next check, which would match this answer too. The result
        // "deleted" goes to HandleDeletedAccount, another word means a lost account, and a
        // ServerError without a word is an ordinary failure that leaves the account alone.
        if (login is { Error: ErrorCode.ServerError, Data.result: "deleted" })
        {
            await HandleDeletedAccount();
            return false;
        }
        if (login is { Error: ErrorCode.ServerError, Data.result: not null }) // its own word, and no gateway's on the way
        {
            await HandleLostAccount($"Login fail. Backend.Login error:{login.Error} message:{login.Message}", kind);
            return false;
        }
        if (login.HasError())
        {
            DealWithFailure("Login", login, kind);
            return false;
        }

        AccessToken = login.Data!.accessToken;
        // The requests that follow are sent with this token, so a login without one counts as
        // failed.
        if (string.IsNullOrEmpty(AccessToken))
        {
            R7NLogger.LogWarning(noToken);
            DealWithRequestError(noToken, kind);
            return false;
        }

        // Replaced as a whole at each login, so that a ban which the server no longer names
        // disappears. A missing list counts as empty.
        BanInfos = Array.ConvertAll(login.Data.ban_infos ?? [], BanInfoMapper.ToDomain);
        // Bans with other restrictions do not stop the login.
        if (FindBan(BanRestriction.Login) == null)
            return true;
        await HandleLoginBan();
        return false;
    }

    static void DealWithFailure(string operation, Result failure, LoginBridge.TYPE kind)
    {
        // Kept apart because RetryInitAfterServiceUnavailable repeats only a login that
        // maintenance has stopped.
        if (failure.Error == ErrorCode.ServiceUnavailable)
            DealWithServiceUnavailable(kind);
        else
            DealWithRequestError($"{operation} fail. Backend.{operation} error:{failure.Error} message:{failure.Message}", kind);
    }

    static void DealWithServiceUnavailable(LoginBridge.TYPE kind)
    {
        R7NLogger.Log($"Taloran Init ServiceUnavailable. type : {kind}");
        EndRun(LoginResult.ServiceUnavailable, kind, ServiceUnavailableReason);
    }

    static void DealWithRequestError(string reason, LoginBridge.TYPE kind)
    {
        R7NLogger.Log($"Taloran Init Fail. type : {kind} / reason : {reason}");
        EndRun(LoginResult.R7NLoginFail, kind, reason);
    }

    static void EndRun(LoginResult result, LoginBridge.TYPE kind, string? failReason = null)
    {
        // The session may expire while the run is still waiting for an answer. Its success is then
        // turned into a failure, or the state would become Connected with a refused token.
        if (result.IsSuccess() && CurrentState == LoginState.SessionExpired)
            (result, failReason) = (LoginResult.R7NLoginFail, "session expired");

        // The state comes before IsInitFinished, for whoever waits for the latter reads the state
        // next.
        MoveTo(result.IsSuccess() ? LoginState.Connected : LoginState.Disconnected);
        (IsInitFinished, OnCompleteInitFailReason) = (true, failReason);
        // After a ServiceUnavailable, a run that ends in NetworkError leaves this true, and
        // WaitReady may still retry. A success or another failure sets it to false.
        if (result != LoginResult.NetworkError) // without a network we have learned nothing about the maintenance
            IsInitFailedByServiceUnavailable = result == LoginResult.ServiceUnavailable;
        // Comes last, so that listeners find the state, the reason and the flags of this run.
        OnCompleteInit.Raise(result, kind);
    }
}
