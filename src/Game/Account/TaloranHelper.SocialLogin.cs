/*
 * Lets the player log in through a bridge, asks the server which account that social login leads
 * to, and acts on the answer. SocialLogin wraps TrySocialLogin, which turns refusals and
 * exceptions alike into an Outcome, and then updates the shared state and raises the event.
 * FindOwner links an unknown social login, accepts one that is already this account's, and hands
 * one of another account to HandleAccountConflict. The requests and log helpers at the end also
 * serve the start's login and the choice between two accounts.
 */
using Cellora.Net;

namespace Cellora.Account;

// Ties a social login to the account, at the player's wish.
partial class TaloranHelper
{
    const string SocialLoginLog = "TaloranHelper :: SocialLogin";
    const string ServiceUnavailableReason = "service unavailable";

    /// <summary>Raises <see cref="OnCompleteSocialLogin"/> once, with the same result.</summary>
    public static async Task<LoginResult> SocialLogin(LoginBridge.TYPE type)
    {
        (var result, OnCompleteSocialLoginFailReason) = await TrySocialLogin(type);
        // A success means that the social login leads to the account now in use, so both doubts
        // from the start's check are gone. After a failure the earlier type and doubts remain.
        // Listeners of the event already see the new values.
        if (result.IsSuccess())
            (LoggedInType, IsCodeElsewhere, hasNotLearnedOwner) = (type, false, false);
        OnCompleteSocialLogin.Raise(result, type);
        return result;
    }

    /// <summary>Not left to the guard: its empty answer would read as a success.</summary>
    static async Task<Outcome> TrySocialLogin(LoginBridge.TYPE type)
    {
        try
        {
            if (GetLoginBridge(type) is not { } bridge)
                return new(LoginResult.NotSupportedSocial, "Not Supported Social");
            // Maintenance on either server ends this before the player has to go through the
            // bridge's login.
            if (WebRequestHelper.IsServiceUnavailable(TaloranConfig.LoginUrl)
                || WebRequestHelper.IsServiceUnavailable(TaloranConfig.SocialUrl))
                return Failed(ServiceUnavailableReason, LoginResult.ServiceUnavailable);
            // Both the lookup and the link are sent with this token, so neither could work without
            // it.
            if (string.IsNullOrEmpty(AccessToken))
                return Failed("AccessToken is null");
            return await AttemptBridgeLogin(bridge)
                ? await FindOwner(bridge)
                : Failed("SocialLogin fail bridge login", LoginResult.NativeLoginFail);
        }
        catch (Exception exception)
        {
            R7NLogger.LogError(exception);
            return Failed(exception.Message);
        }
    }

    static Task<bool> AttemptBridgeLogin(LoginBridge bridge)
    {
        var answer = new TaskCompletionSource<bool>();
        // A second call of the callback is ignored, where SetResult would throw. The bridge has to
        // call back in the event of failure too, as nothing else ends this wait.
        bridge.Login(succeeded => answer.TrySetResult(succeeded));
        return answer.Task;
    }

    static async Task<Outcome> FindOwner(LoginBridge bridge)
    {
        const string log = "TaloranBase :: SocialLogin ::";
        R7NLogger.Log($"{log} getSocialParam : {bridge.Type} / {bridge.UniqueId}");
        var lookup = await GetSocialIdInfo(bridge);
        R7NLogger.Log($"{log} socialId : {bridge.UniqueId}");
        // Told apart from other failures, so that the caller learns of the maintenance.
        if (lookup.Error == ErrorCode.ServiceUnavailable)
            return Failed("SocialLogin GetSocialId service unavailable", LoginResult.ServiceUnavailable);
        if (lookup.Data is not { } owner) // only a success and the server's own refusal bring an answer
            return Failed("SocialLogin GetSocialId response is null");

        R7NLogger.Log($"{log} getSocialIdResponse result : {owner.result} / reason : {owner.reason}");
        R7NLogger.Log($"{log} getSocialIdResponse userId : {owner.userId}");
        // The order counts. An unknown social login comes first, as it needs no owner's id or
        // password. The empty ids must be caught before the comparison, or they would pass for
        // another account. With UserId A, an owner B is a conflict and an owner A is a success
        // with nothing left to do.
        return owner switch
        {
            { result: "not found" } => await LinkNewSocialId(bridge),
            { userId: null or "" } => Failed("linkedUserId is null"),
            { password: null or "" } => Failed("linkedPassword is null"),
            _ when owner.userId != UserId => await HandleAccountConflict(new(owner.userId, owner.password), bridge.Type),
            _ => new(LoginResult.Success),
        };
    }

    static async Task<Outcome> LinkNewSocialId(LoginBridge bridge)
    {
        R7NLogger.Log($"{SocialLoginLog} : result is not found");
        R7NLogger.Log(
            $"{SocialLoginLog} : LinkSocialId param : socialType : {bridge.Type} / socialId : {bridge.UniqueId} / previousId : ");
        // There is no previous owner to name here, unlike in KeepClientAccount.
        var link = await LinkSocialId(bridge, previousId: "");
        LogResponse($"{SocialLoginLog} : LinkSocialId Response", link.Data);
        if (!link.HasError())
            return new(LoginResult.Success);
        R7NLogger.Log($"{SocialLoginLog} : LinkSocialId fail. {link}");
        return Failed($"SocialLogin LinkSocialId fail. {link}");
    }

    static async Task<Outcome> HandleAccountConflict(LoginInfo linked, LoginBridge.TYPE type)
    {
        R7NLogger.Log($"TaloranHelper :: social linked userId : {linked.userId} / local saved userId : {UserId}");
        R7NLogger.Log($"TaloranHelper :: login with social linked id and pw. id : {linked.userId}");
        // This login only fetches the other account's token. The device's own AccessToken stays in
        // use until TakeServerAccount swaps it.
        var login = await TaloranBackend.Login(new(linked.userId, linked.password));
        LogResponse($"{SocialLoginLog} : Login Response", login.Data);
        if (login.HasError())
            return Failed($"SocialLogin Login fail. {login}");

        var isResolved = await ResolveDuplicateLoginConflict(linked, login.Data!.accessToken, type);
        // Needed whether or not the conflict was resolved: the state is still DuplicateLogin, and
        // WaitReady waits for its end. Without a resolution the device goes on with its own
        // account.
        MoveTo(LoginState.Connected);
        return isResolved ? new(LoginResult.SuccessWithResolveDuplicateLogin) : Failed("ResolveDuplicateLogin fail");
    }

    static Task<Result<TaloranBackend.GetSocialIdResponse>> GetSocialIdInfo(LoginBridge bridge) =>
        TaloranBackend.GetSocialId(AccessToken, new(bridge.Type.ToString(), bridge.UniqueId, bridge.Proof));

    static Task<Result<R7QXResponse>> LinkSocialId(LoginBridge bridge, string previousId) =>
        TaloranBackend.LinkSocialId(AccessToken, new(bridge.Type.ToString(), bridge.UniqueId, previousId, bridge.Proof));

    /// <summary>
    /// The reason goes to the log here, so callers need not write it themselves.
    /// </summary>
    static Outcome Failed(string reason, LoginResult result = LoginResult.R7NLoginFail)
    {
        R7NLogger.Log($"{SocialLoginLog} : {reason}");
        return new(result, reason);
    }

    /// <summary>
    /// Called before the check for errors, because a refusal by the server can bring an answer
    /// worth logging as well.
    /// </summary>
    static void LogResponse(string name, R7QXResponse? response)
    {
        if (response != null)
            R7NLogger.Log($"{name} : {response.result} / {response.reason}");
    }

    /// <summary>
    /// SocialLogin takes it apart by position, so the order of the two matters. The null of a
    /// success clears the last fail reason.
    /// </summary>
    readonly record struct Outcome(LoginResult Result, string? FailReason = null);
}
