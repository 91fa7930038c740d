namespace Cellora.Account;

// The end of the start's login on a device with a social login: another device may have taken it to another account meanwhile.
partial class TaloranHelper
{
    static bool hasNotLearnedOwner;

    /// <summary>The social login leads to another account, and the player has not chosen between the two.</summary>
    public static bool IsCodeElsewhere { get; private set; }

    /// <summary>The latest login has not settled whether this is the account to which the social login leads.</summary>
    public static bool IsAccountOpen => IsSocialLoggedIn && (IsCodeElsewhere || hasNotLearnedOwner);

    static async Task HandleSocialLogin(LoginBridge.TYPE kind)
    {
        R7NLogger.Log($"already social login ({kind}). but need check conflict. try GetSocialId");
        if (GetLoginBridge(kind) is not { } bridge)
        {
            R7NLogger.Log($"TaloranHelper :: InitAsync :: not supported social type : {kind}");
            await FinishInitWithSocialLogout(null);
            return;
        }

        R7NLogger.Log($"------------ Taloran :: type : {bridge.Type} / social id : {bridge.UniqueId}");
        var lookup = await GetSocialIdInfo(bridge);
        hasNotLearnedOwner = lookup.Data is null;
        if (lookup is not { Error: ErrorCode.None, Data: { } owner })
        {
            // A proof is kept for one server. Without it this one will never say more, and there is no code to show.
            if (lookup.Data is { result: "not found" } || bridge.Proof is null)
                await FinishInitWithSocialLogout(bridge);
            else // another login asks again
                EndRun(LoginResult.Success, kind);
            return;
        }

        R7NLogger.Log($"------------ Taloran :: result : {owner.result} / reason {owner.reason}");
        var isOther = owner.userId != UserId;
        var isResolved = isOther && await HandleDuplicateLogin(new(owner.userId ?? "", owner.password ?? ""), kind);

        // Undecided, the device goes on with its own account. It keeps the code, or the next start could not ask again.
        IsCodeElsewhere = isOther && !isResolved;
        EndRun(isResolved ? LoginResult.SuccessWithResolveDuplicateLogin : LoginResult.Success, kind);
    }

    static async Task<bool> HandleDuplicateLogin(LoginInfo linked, LoginBridge.TYPE kind)
    {
        R7NLogger.Log("Conflict !! (Duplicate Login)");
        R7NLogger.Log($"local userId : {UserId}");
        R7NLogger.Log($"server userId : {linked.userId}");
        R7NLogger.Log("try Login by server userId");
        R7NLogger.Log($"TaloranHelper :: InitAsync :: try login by social linked info : {linked.userId}");
        var login = await TaloranBackend.Login(new(linked.userId, linked.password));
        LogResponse("TaloranHelper :: InitAsync :: login response", login.Data);
        if (login.HasError())
            return false;

        R7NLogger.Log("get server userId's info. try resolve conflict");
        return await ResolveDuplicateLoginConflict(linked, login.Data!.accessToken, kind);
    }

    /// <summary>The device goes on with its anonymous account. The server keeps the link.</summary>
    static async Task FinishInitWithSocialLogout(LoginBridge? bridge)
    {
        if (CurrentState == LoginState.SessionExpired) // the token was refused, which says nothing against the social login
        {
            DealWithRequestError("session expired", LoggedInType);
            return;
        }

        R7NLogger.Log("TaloranHelper :: InitAsync :: FinishInitWithSocialLogout");
        Assertion.Check(bridge != null, "TaloranHelper.FinishInitWithSocialLogout bridge instance is null");
        if (bridge != null)
            await LogOutOf(bridge);
        LoggedInType = LoginBridge.TYPE.NONE;
        EndRun(LoginResult.Success, LoginBridge.TYPE.NONE);
    }
}
