using Cellora.Net;

namespace Cellora.Account;

/// <summary>
/// The player's account: every installation gets an anonymous one, which a social login can take to other devices. This part
/// holds its state. Whoever calls a backend service first asks <see cref="IsReady"/>, or awaits <see cref="WaitReady"/>.
/// </summary>
static partial class TaloranHelper
{
    public const string TALORAN_USER_ID_KEY = "taloran_user_id";
    public const string TALORAN_FAIL_USER_ID_KEY = "taloran_fail_user_id";

    const string InfoKey = "TALORAN_LOGIN_INFO";
    const string LoggedInTypeKey = "TALORAN_LOGGEDIN_TYPE";

    static LoginState currentState = LoginState.TryConnect;
    static LoginInfo? info;

    static TaloranHelper() => App.Resetting += Forget;

    public static event Action? OnBeforeInit;

    /// <summary>With the social login that the run began with. It may come before the first scene has had a frame.</summary>
    public static event Action<LoginResult, LoginBridge.TYPE>? OnCompleteInit;
    public static event Action<LoginResult, LoginBridge.TYPE>? OnCompleteSocialLogin;
    public static event Action? OnCompleteSocialLogout;

    /// <summary>Comes once, while <see cref="CurrentState"/> is still the state before.</summary>
    public static event Action? OnSessionExpired;

    public static string? OnCompleteInitFailReason { get; private set; }

    public static string? OnCompleteSocialLoginFailReason { get; private set; }

    /// <summary>Never stored: every start logs in again.</summary>
    public static string? AccessToken { get; set; }

    public static bool IsInitFinished { get; set; }

    public static bool IsInitFailedByServiceUnavailable { get; set; }

    /// <summary>As of the last login.</summary>
    public static BanRestriction[] BanInfos { get; set; } = [];

    public static LoginState CurrentState
    {
        get => currentState;
        set
        {
            if (value == LoginState.SessionExpired && currentState != value)
                OnSessionExpired.Raise();
            currentState = value;
        }
    }

    /// <summary>
    /// Nothing before the account is made, and while its stored credentials can't be read. Setting nothing keeps them.
    /// </summary>
    public static LoginInfo? Info
    {
        get => TryLoadInfo(out _) ? info : null;
        set
        {
            if (value != null)
                CredentialStore.Set(InfoKey, value);
            info = value;
        }
    }

    public static string? UserId => Info?.userId;

    public static LoginBridge.TYPE LoggedInType
    {
        get => (LoginBridge.TYPE)Preferences.GetInt(ServerKeys.Of(LoggedInTypeKey));
        set
        {
            R7NLogger.Log($"------------------- TaloranHelper :: set LoggedInType : {value}");
            Preferences.Set(ServerKeys.Of(LoggedInTypeKey), (int)value);
            Preferences.Save();
        }
    }

    public static bool IsReady => currentState == LoginState.Connected && !string.IsNullOrEmpty(AccessToken);

    public static string IsReadyFalseReason => currentState != LoginState.Connected
        ? $"CurrentState ( {currentState} ) is not connected"
        : string.IsNullOrEmpty(AccessToken) ? "AccessToken is null or empty" : "";

    public static bool IsSocialLoggedIn => LoggedInType != LoginBridge.TYPE.NONE;

    public static bool IsReadyToSocialLogin => IsReady && !IsSocialLoggedIn;

    /// <summary>From anything at all; <see cref="FindBan"/> asks for one thing.</summary>
    public static bool IsBanned => BanInfos.Length > 0;

    public static bool IsServiceUnavailable => WebRequestHelper.IsServiceUnavailable();

    public static DateTime? ServiceUnavailableUntilUtc => WebRequestHelper.GetServiceUnavailableUntilUtc();

    public static bool IsDisconnectedByServiceUnavailable => IsServiceUnavailable || IsInitFailedByServiceUnavailable;

    /// <param name="reason">One of the constants of <see cref="BanRestriction"/>.</param>
    public static BanRestriction? FindBan(string reason) => Array.Find(BanInfos, ban => ban.Reason == reason);

    /// <summary>For every backend client, when <see cref="ResponseMessages.IsSessionExpired"/> says so of an answer.</summary>
    public static void SetSessionExpire()
    {
        R7NLogger.Log("--------------------------------- call SetSessionExpire !!");
        CurrentState = LoginState.SessionExpired;
    }

    /// <summary>Makes another account this device's, and tells everybody as after a social login.</summary>
    public static void Replace(LoginInfo account, string accessToken)
    {
        (Info, AccessToken) = (account, accessToken);
        OnCompleteSocialLogin.Raise(LoginResult.Success, LoggedInType);
    }

    /// <summary>A flow that was under way when the session expired must not bring it back to life.</summary>
    static void MoveTo(LoginState state)
    {
        if (currentState != LoginState.SessionExpired)
            currentState = state;
    }

    /// <summary>True also when there is no account yet. False means that there may be one.</summary>
    static bool TryLoadInfo(out IOException? trouble)
    {
        trouble = null;
        try
        {
            info ??= CredentialStore.Get<LoginInfo>(InfoKey);
        }
        catch (IOException exception)
        {
            trouble = exception;
        }
        return trouble == null;
    }

    static void Forget()
    {
        (OnBeforeInit, OnCompleteInit, OnSessionExpired) = (null, null, null);
        (OnCompleteSocialLogin, OnCompleteSocialLogout, OnCompleteResolveDuplicateLogin) = (null, null, null);
        (OnCompleteInitFailReason, OnCompleteSocialLoginFailReason, OnCompleteResolveDuplicateLoginFailReason) =
            (null, null, null);
        (currentState, IsInitFinished, IsInitFailedByServiceUnavailable) = (LoginState.TryConnect, false, false);
        (info, AccessToken, BanInfos, IsAccountLost) = (null, null, [], false);
        (attempt, nextAttempt) = (null, 0);
        (ServerInfo, ServerAccessToken, duplicateLoginResolver, IsCodeElsewhere) = (null, null, null, false);
        hasNotLearnedOwner = false;
        loginBridges.Clear();
    }

    /// <summary>What logs an account in.</summary>
    public sealed class LoginInfo(string userId, string password)
    {
        public readonly string userId = userId;
        public readonly string password = password;
    }
}
